namespace Brimvale;

/// <summary>Asks before a field gets another card, and shows what that does to its income.</summary>
public sealed class UsePopup : Popup
{
    private Action? _use;

    public required CardQuestion Card { get; init; }

    public required ValueTile Now { get; init; }

    public required LabelBox Warning { get; init; }

    /// <summary>Right after the change.</summary>
    public required ValueTile First { get; init; }

    /// <summary>When the field has its present level again.</summary>
    public required ValueTile Later { get; init; }

    public void Open(CardFace card, Parcel field, Action use)
    {
        _use = use;
        Card.Show(card);
        var (first, later) = field.GetIncomeWith(card.Talents[0].Percent);
        var level = field.data.levelCount - 1;
        Show(Now, level, field.CashPerSecondTotal());
        Show(First, 1, first);
        Show(Later, level, later);
        Warning.Active = First.Active = level > 1;
        Open();
    }

    public override void Comfirm()
    {
        var use = _use;
        Exit();
        use?.Invoke();
    }

    private static void Show(ValueTile tile, int level, double income)
    {
        tile.Value.Text = ToolCollection.GetRateString(income) + "/s";
        tile.Gain.Text = ContentData.getLabelText("UsePopup_Level", level);
    }

    public static Box Build()
    {
        var card = new CardQuestion();
        var warning = Kit.Paragraph("Warning", ContentData.getLabelText("UsePopup_Text"), 34);
        var popup = new UsePopup { Card = card, Warning = warning, Now = Tile("Now"), First = Tile("First"), Later = Tile("Later") };
        return Kit.Popup(popup, ContentData.getLabelText("UsePopup_Title"), card,
            warning,
            new Column("Income", popup.Now, popup.First, popup.Later) { Spacing = 12 },
            Kit.Button("Use", Hue.Green, ContentData.getLabelText("Card_Use"), new ButtonCallback(popup.Comfirm) { StaysEnabled = true }));
    }

    private static ValueTile Tile(string name) => Kit.ValueTile(name, "icons/coin", ContentData.getLabelText("UsePopup_" + name));
}
