namespace Brimvale;

/// <summary>The key to the next kingdom, and how much of the income that wins it the player has reached. A tap tells more.</summary>
public static class NextKey
{
    public static Row Build()
    {
        var kingdom = PrestigeService.GetNext() ?? PrestigeService.GetCurrent();
        var way = Kit.Bar("Way", Hue.Gold);
        way.Height = 64;
        way.Value = Ease.OutQuad((float)PrestigeService.GetKeyProgress());
        way.Text = $"{ToolCollection.GetNumberString(Math.Min(DataService.data.simlpeIdleCashMax, kingdom.NeededIdleCash))} / {ToolCollection.GetNumberString(kingdom.NeededIdleCash)}";
        return new Row("NextKey",
            new ButtonCallback(() => UI.OpenUnlockKingdomPopup(kingdom.WorldId)) { StaysEnabled = true },
            Kit.Portrait("Key", Hue.Pink, $"{kingdom.UnlockKey}").Sized(190, 190),
            new Column("Texts",
                Kit.Title("Name", ContentData.getLabelText("Map_KeyTo", PrestigeService.NameOf(kingdom)), 42),
                Kit.Text("Text", ContentData.getLabelText("Map_KeyTo_Text", ToolCollection.GetNumberString(kingdom.NeededIdleCash)), 30, color: Tone.Lilac),
                way)
            { Grow = 1, Spacing = 8 })
        { Spacing = 26 };
    }
}
