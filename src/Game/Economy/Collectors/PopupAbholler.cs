namespace Brimvale;

/// <summary>While the boost of the collectors' manager rests: a film or diamonds start it anew at once.</summary>
public sealed class PopupAbholler : Popup
{
    private const string Context = "PopupAbholer";

    public required SuperCashButton buttonSuperCash { get; init; }

    public required PopupAdButton adButton { get; init; }

    public required Box AdIcon { get; init; }

    private static int Price => ValueLibrary.Instance!.IdleCashBoosterSupercashPrice;

    public override void Open()
    {
        base.Open();
        buttonSuperCash.Init(PayWithSuperCash);
        buttonSuperCash.SetPriceLabel(Price);
        AdIcon.Active = !ShopPlayerDataService.IsAdFree();
    }

    public override void Comfirm() => IronSourceADsService.StartAd(this, IronSourceADsService.DefaultPlacement, Context);

    public override void OnVideoComplete(bool videoComplete)
    {
        if (!videoComplete) return;
        FirebaseManager.SetCustomEvent("ADComplete_Cooldown_Abholer");
        SkipCollectorCooldown();
    }

    public override void Exit()
    {
        base.Exit();
        CollectorManager.instance.Live()?.BootBooster();
    }

    private void PayWithSuperCash()
    {
        buttonSuperCash.enable = true;
        if (!DataService.BuyWithSuperCash(Price))
        {
            Alert.SayTooDear(CurrencyType.Diamonds);
            return;
        }
        FirebaseManager.SetCustomEvent("Supercash_Abholer");
        FirebaseManager.SetCustomEvent("Supercash_Paid");
        SkipCollectorCooldown();
    }

    private void SkipCollectorCooldown()
    {
        CollectorManager.instance!.OnCoolDownSkipPurchased();
        base.Exit();
    }

    public static Box Build()
    {
        var (pay, film, icon) = (new SuperCashButton(), new PopupAdButton(), Kit.Icon("Film", "icons/video", 64));
        var popup = new PopupAbholler { buttonSuperCash = pay, adButton = film, AdIcon = icon };
        return Kit.Popup(popup, ContentData.getLabelText("PopupAbholler_Title"),
            Kit.Portrait("Picture", Hue.Orange, "icons/research-collectors").Sized(300, 300),
            Kit.Paragraph("Text", ContentData.getLabelText("PopupAbholler_Text"), 38),
            new Row("Buttons",
                Kit.Button("Watch", Hue.Blue, ContentData.getLabelText("PopupAbholler_Watch"), film, icon).Sized(370, 148),
                new PriceButton("Pay", ContentData.getLabelText("PopupAbholler_Pay"), "icons/diamond", "", pay).Sized(370, 148))
            { Spacing = 24, Along = Along.Centre });
    }
}
