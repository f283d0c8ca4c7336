namespace Brimvale;

/// <summary>Offers half of what a card has cost, or all of it for a film.</summary>
public sealed class SellPopup : Popup
{
    /// <summary>The part of the price that comes without a film.</summary>
    private const float AtOnce = 0.5f;

    private Action<float>? _sell;

    public required CardQuestion Card { get; init; }

    public required Button Half { get; init; }

    public required Button Full { get; init; }

    /// <summary>Calls back with the part of the price that the player chose.</summary>
    public void Open(CardFace card, Action<float> sell)
    {
        _sell = sell;
        Card.Show(card);
        foreach (var (button, price) in new[] { (Half, PriceAtOnce(card)), (Full, card.Paid) })
        {
            button.Label.With("", CurrencyType.Gold.Icon(), CurrencyType.Diamonds.Icon());
            button.Text = CardRow.PriceText(price);
        }
        Open();
    }

    public static Price PriceAtOnce(CardFace card) => card.Paid with { Amount = card.Paid.Amount * AtOnce };

    public override void Comfirm() => IronSourceADsService.StartAd(this, IronSourceADsService.DefaultPlacement, nameof(SellPopup));

    public override void OnVideoComplete(bool videoComplete)
    {
        if (videoComplete) FirebaseManager.SetCustomEvent("ADComplete_SellPopup");
        Close(videoComplete ? 1 : null);
    }

    private void Close(float? factor)
    {
        if (!Active) return;
        var sell = _sell;
        Exit();
        if (factor is { } part) sell?.Invoke(part);
    }

    public static Box Build()
    {
        var card = new CardQuestion();
        var sell = new ButtonCallback { StaysEnabled = true };
        var half = Kit.Button("Half", Hue.Green, "", sell);
        var full = Kit.Button("Full", Hue.Orange, "", new PopupAdButton(), Kit.Icon("Film", "icons/video", 56));
        var popup = new SellPopup { Card = card, Half = half, Full = full };
        sell.callback = () => popup.Close(AtOnce);
        return Kit.Popup(popup, ContentData.getLabelText("SellPopup_Title"), card,
            new Row("Choices", Choice(half, "SellPopup_Half"), Choice(full, "SellPopup_Full")) { Spacing = 24 });
    }

    private static Column Choice(Button button, string text) =>
        new("Choice", Kit.Text("Text", ContentData.getLabelText(text), 30, TextAlign.Centre, Tone.Tan), button) { Grow = 1, Spacing = 4 };
}
