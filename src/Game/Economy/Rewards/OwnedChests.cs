namespace Brimvale;

/// <summary>Chests that are the player's already, because he paid for them or found them. They wait in the save until he opens them.</summary>
public static class OwnedChests
{
    private static List<UnopenedChest> Unopened => DataService.data.UnopenedChests ??= [];

    /// <summary>Gives so many chests and opens one after the other.</summary>
    /// <param name="rewards">The gold in each.</param>
    /// <param name="skin">Their kind.</param>
    /// <param name="forceCoins">No diamonds.</param>
    public static void Give(ReadOnlySpan<double> rewards, ChestSkin skin, bool forceCoins = false)
    {
        foreach (var reward in rewards) Unopened.Add(new() { Content = PopupChest.Roll(reward, skin, forceCoins), Skin = skin });
        OpenNext();
    }

    public static void Give(Price content, ChestSkin skin)
    {
        Unopened.Add(new() { Content = content, Skin = skin });
        OpenNext();
    }

    /// <summary>Whoever closed the game before finds his chest when nothing covers the kingdom.</summary>
    public static void OpenLeft()
    {
        if (DataService.data.UnopenedChests is { Count: > 0 } && UI.HasLoadedCompletely && UI.IsGameFree) OpenNext();
    }

    private static void OpenNext()
    {
        if (Unopened is [var chest, ..]) UI.OpenChestPopup(chest.Content, OpenNext, chest.Skin, () => Unopened.Remove(chest));
    }
}
