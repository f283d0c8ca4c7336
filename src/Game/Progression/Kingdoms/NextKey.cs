namespace Brimvale;

/// <summary>The key to the next kingdom, and how much of the income that wins it the player has reached.</summary>
public sealed class NextKey(Bar way) : Component
{
    protected override void OnEnabled()
    {
        var (earned, needed) = (DataService.data.simlpeIdleCashMax, Kingdom.NeededIdleCash);
        way.Value = (float)PrestigeService.GetKeyProgress();
        way.Text = $"{ToolCollection.GetNumberString(Math.Min(earned, needed))} / {ToolCollection.GetNumberString(needed)}";
    }

    private static PrestigeConfig Kingdom => PrestigeService.GetNext() ?? PrestigeService.GetCurrent();

    public static Row Build()
    {
        var way = Kit.Bar("Way", Hue.Gold);
        return new Row("NextKey", new NextKey(way),
            Kit.Portrait("Key", Hue.Pink, $"{Kingdom.UnlockKey}"),
            new Column("Texts",
                Kit.Title("Name", ContentData.getLabelText(Kingdom.KeyNameLocaKey), 42),
                Kit.Text("Text", ContentData.getLabelText("NextKey_Text"), 30, color: Tone.Lilac),
                way)
            { Grow = 1, Spacing = 4 })
        { Spacing = 24 };
    }
}
