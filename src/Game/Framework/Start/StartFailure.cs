namespace Brimvale.Game;

/// <summary>Tells the player that the game can't start, instead of a black window.</summary>
public static class StartFailure
{
    public static void Show()
    {
        ContentData.loadData();
        var text = new Box("Text", new Label(ContentData.getLabelText("StartFailure")) { Wraps = true }) { Anchor = Anchor.FillMiddle, Margin = 120 };
        Runtime.Current.Scenes.Add(new Box("StartFailure", new Canvas(), text) { Order = int.MaxValue });
    }
}
