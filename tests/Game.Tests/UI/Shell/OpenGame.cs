namespace Brimvale.Tests;

internal static class OpenGame
{
    /// <summary>From the start page into the kingdom, until everything is shown and can be touched.</summary>
    public static void Enter(this GameHost game)
    {
        game.Wait(1);
        game.Tap("PrivacyPanel/Content/Buttons/Confirm");
        game.WaitUntil(() => UI.HasLoadedCompletely, "the game is open");
    }
}
