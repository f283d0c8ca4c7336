namespace Brimvale;

/// <summary>A button that says what buying costs: gold, diamonds, or nothing. Grey when that is too much; it still tells about the product.</summary>
public sealed class PriceTag
{
    private readonly Image _icon = new("icons/coin");
    private Price? _price;

    public PriceTag(string name, ButtonBase behaviour, float iconSize = 46)
    {
        Icon = new Box("Icon", _icon) { Size = new(iconSize) };
        Button = Kit.Button(name, Hue.Green, "", behaviour, Icon);
    }

    public Button Button { get; }

    private Box Icon { get; }

    public void Show(Price price)
    {
        var (isFree, isGift) = (price.Amount == 0, price.Type == CurrencyType.RealMoney);
        _price = price;
        Icon.Active = !isFree && !isGift;
        _icon.Picture = price.Type.Icon();
        Button.Text = isFree ? ContentData.getLabelText("General_Gratis")
            : isGift ? ContentData.getLabelText(ShopPlayerDataService.IsGiftReady() ? "Shop_Gift" : "Shop_GiftTaken")
            : ToolCollection.GetNumberString(price.Amount);
        Recheck();
    }

    /// <summary>A price that is paid in another way, such as a film.</summary>
    public void Show(string icon, string text)
    {
        _price = null;
        (Icon.Active, _icon.Picture, Button.Text) = (true, icon, text);
        Recheck();
    }

    /// <summary>The purse may hold another amount by now.</summary>
    public void Recheck()
    {
        var isTooDear = _price is { } price && !ShopPlayerDataService.CanPay(price);
        Button.Hue = isTooDear ? Hue.Grey : Hue.Green;
        Button.Label.Color = isTooDear ? Tone.TooDear : Tone.White;
    }
}
