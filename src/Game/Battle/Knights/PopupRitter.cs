namespace Brimvale;

/// <summary>Offers a knight for gold. Who opened it hears once whether the player wants him, and does the rest.</summary>
public sealed class PopupRitter : Popup
{
    private Action<bool>? _callback;

    public required PriceButton BuyButton { get; init; }

    public required Image Picture { get; init; }

    public required LabelBox KnightName { get; init; }

    public required LabelBox Text { get; init; }

    public required LabelBox Damage { get; init; }

    public void Open(Action<bool> callback, int ritterID)
    {
        Open();
        _callback = callback;
        var knight = KnightService.GetKnightData(ritterID)!;
        requestedPrice = knight.FinalPrice;
        Picture.Picture = KnightLooks.PictureOf(ritterID);
        KnightName.Text = ContentData.getLabelText($"Knight_{ritterID}");
        Text.Text = ContentData.getLabelText($"Knight_{ritterID}_Text");
        Damage.Text = ContentData.getLabelText("PopupRitter_Damage", ToolCollection.GetNumberString(KnightTraining.DamageOf(knight)));
        BuyButton.Price.Text = ToolCollection.GetNumberString(requestedPrice);
        buttonConfirm?.UpdateValues();
    }

    public override void Comfirm() => Answer(true);

    public override void Exit()
    {
        base.Exit();
        Answer(false);
    }

    public static Box Build()
    {
        var picture = KnightLooks.Portrait(Hue.Blue, 1, 330, out var image);
        var name = Kit.Title("Name", "", 56, TextAlign.Centre);
        var text = Kit.Paragraph("Text", "");
        var damage = Kit.Text("Damage", "", 40);
        var buy = Kit.PriceButton("Buy", ContentData.getLabelText("Barracks_Hire"), "icons/coin", "", new PopupButtonConfirm()).MakeLarge();
        return Kit.Popup(
            new PopupRitter { BuyButton = buy, Picture = image, KnightName = name, Text = text, Damage = damage },
            ContentData.getLabelText("PopupRitter_Title"),
            picture,
            name,
            text,
            new Row("Strength", Kit.Icon("Swords", "icons/swords", 60), damage) { Along = Along.Centre, Spacing = 14 },
            buy);
    }

    private void Answer(bool wantsHim)
    {
        if (_callback is not { } callback) return;
        _callback = null;
        if (Active) Hide();
        UI.SetPressedUIElement(false);
        callback(wantsHim);
    }
}
