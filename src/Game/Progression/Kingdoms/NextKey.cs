namespace Brimvale;

/// <summary>The key to the next kingdom, and how much of the income that wins it the player has reached. A tap tells more.</summary>
public sealed class NextKey(PrestigeConfig kingdom) : Component
{
    private readonly Bar _way = Kit.Bar("Way", Hue.Gold);
    private double _income = -1;

    /// <summary>The kingdom goes on earning behind the map.</summary>
    protected override void OnFrame()
    {
        if (DataService.data.simlpeIdleCashMax != _income) ShowWay();
    }

    private void ShowWay()
    {
        _income = DataService.data.simlpeIdleCashMax;
        _way.Value = Ease.OutQuad((float)PrestigeService.GetKeyProgress());
        _way.Text = $"{ToolCollection.GetNumberString(Math.Min(_income, kingdom.NeededIdleCash))} / {ToolCollection.GetNumberString(kingdom.NeededIdleCash)}";
    }

    public static Row Build()
    {
        var kingdom = PrestigeService.GetNext() ?? PrestigeService.GetCurrent();
        var key = new NextKey(kingdom);
        key._way.Height = 64;
        key.ShowWay();
        return new Row("NextKey", key,
            new ButtonCallback(() => UI.OpenUnlockKingdomPopup(kingdom.WorldId)) { StaysEnabled = true },
            Kit.Portrait("Key", Hue.Pink, $"{kingdom.UnlockKey}").Sized(190, 190),
            new Column("Texts",
                Kit.Title("Name", ContentData.getLabelText("Map_KeyTo", PrestigeService.NameOf(kingdom)), 42),
                Kit.Text("Text", ContentData.getLabelText("Map_KeyTo_Text", ToolCollection.GetNumberString(kingdom.NeededIdleCash)), 30, color: Tone.Lilac),
                key._way)
            { Grow = 1, Spacing = 8 })
        { Spacing = 26 };
    }
}
