using Brimvale.Engine;

namespace Brimvale.Tests;

internal static class OpenGame
{
    /// <summary>From the start page into the kingdom, until everything is shown and can be touched.</summary>
    /// <param name="isNew">The player is led through the first steps, as everybody is at first.</param>
    public static void Enter(this GameHost game, bool isNew = false)
    {
        game.WaitUntil(() => StartPage.Current != null, "the start page is there");
        Preferences.Set(StartPage.HasSeenIntro, "1");
        game.Wait(1);
        if (Preferences.GetInt(StartPage.AcceptPrivacy) != 1) game.Tap("PrivacyPanel/Content/Buttons/Confirm");
        game.WaitUntil(() => UI.HasLoadedCompletely, "the game is open");
        if (isNew || Tutorial.HasReached(WorldData.TurorialState.BuyNextTarget)) return;
        Tutorial.SetTutorialState(WorldData.TurorialState.NextTargetPurchased);
        game.Wait(0.5);
    }

    /// <summary>Opens the chest that lies there, and takes what is in it.</summary>
    public static void TakeChest(this GameHost game)
    {
        game.Tap("PopupChest/Open");
        game.Wait(1);
        game.Tap("PopupChest/Collect");
        game.Wait(1);
    }
}
