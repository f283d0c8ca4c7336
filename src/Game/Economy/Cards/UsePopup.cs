namespace Brimvale;

/// <summary>Asks before a card is put to work where that costs something.</summary>
public sealed class UsePopup : Popup
{
    private Action? _use;

    public required CardQuestion Card { get; init; }

    public void Open(CardFace card, Action use)
    {
        _use = use;
        Card.Show(card);
        Open();
    }

    public override void Comfirm()
    {
        var use = _use;
        Exit();
        use?.Invoke();
    }

    public static Box Build()
    {
        var card = new CardQuestion();
        var popup = new UsePopup { Card = card };
        return Kit.Popup(popup, ContentData.getLabelText("UsePopup_Title"), card,
            Kit.Paragraph("Warning", ContentData.getLabelText("UsePopup_Text"), 34),
            Kit.Button("Use", Hue.Green, ContentData.getLabelText("Card_Use"), new ButtonCallback(popup.Comfirm) { StaysEnabled = true }));
    }
}
