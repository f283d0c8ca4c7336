namespace Brimvale;

/// <summary>The thieves that were caught, and the piggy bank that they fill.</summary>
public sealed class PopupPrison : Popup
{
    private const string Product = "de.quarn.brimvale.prison.piggybank";

    private readonly LabelBox _value = Kit.Title("Value", "", 84, TextAlign.Centre);
    private readonly LabelBox _text = Kit.Paragraph("Text", "", 34);
    private readonly PrisonCell _cell = new();
    private readonly ButtonCallback _buy = new() { StaysEnabled = true };

    public override void Open()
    {
        base.Open();
        ThiefService.OnCountChanged = OnCaught;
        Refresh();
        FirebaseManager.SetCustomEvent("PopupPrison_Open");
    }

    public override void Exit()
    {
        base.Exit();
        if (!Active) ThiefService.OnCountChanged = null;
    }

    private void OnCaught()
    {
        _cell.Save();
        Refresh();
        _value.Label.ForceAnimation();
    }

    private void Refresh()
    {
        var value = ThiefService.GetPiggyBank();
        _cell.Show(GameDataService.PlayerData.ThiefData.ThiefsInPrison);
        _value.Text = $"{value}";
        _text.Text = ContentData.getLabelText(value > 0 ? "PopupPrison_Pig" : "PopupPrison_Empty");
        _buy.SetState(value > 0 ? ActivatableItem.State.active : ActivatableItem.State.inactive);
    }

    private void Buy()
    {
        var value = ThiefService.GetPiggyBank();
        if (value <= 0 || ShopPlayerDataService.GetBuyableItem(Product) is not { } item) return;
        (item.PurchasedValue, item.PurchasedCurrency) = (value, CurrencyType.Diamonds);
        Exit();
        ShopPlayerDataService.OnItemPurchased(Product, true);
        FirebaseManager.SetCustomEvent("Prison_Purchased", ("Amount", $"{value}"));
    }

    public static Box Build()
    {
        var popup = new PopupPrison();
        popup._buy.callback = popup.Buy;
        var tile = new Row("Diamonds", new Image("interface/tile"), Kit.Icon("Icon", "icons/diamond", 92), popup._value)
        { Padding = new Margin(22, 14), Spacing = 16, Along = Along.Centre };
        var panel = Kit.Panel("Panel", ContentData.getLabelText("PopupPrison_Title"), Kit.CloseButton(new PopupButtonExit()),
            popup._cell.Build(),
            popup._text, tile,
            Kit.Button("Empty", Hue.Green, ContentData.getLabelText("PopupPrison_Take"), popup._buy));
        panel.Width = 760;
        return Kit.BarePopup(popup, panel);
    }
}
