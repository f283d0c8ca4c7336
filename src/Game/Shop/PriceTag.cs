namespace Brimvale;

/// <summary>A button that says what buying costs: money, gold, diamonds, or nothing.</summary>
public sealed class PriceTag
{
    private readonly Image _icon = new("icons/coin");

    public PriceTag(string name, ButtonBase behaviour, float iconSize = 46)
    {
        Icon = new Box("Icon", _icon) { Size = new(iconSize) };
        Button = Kit.Button(name, Hue.Green, "", behaviour, Icon);
    }

    public Button Button { get; }

    private Box Icon { get; }

    public void Show(Price price)
    {
        var isFree = price.Amount == 0;
        Icon.Active = !isFree && price.Type != CurrencyType.RealMoney;
        _icon.Picture = price.Type.Icon();
        Button.Text = isFree ? ContentData.getLabelText("Button_collect")
            : price.Type == CurrencyType.RealMoney ? ContentData.getLabelText("Shop_Money", Math.Round(price.Amount * 100))
            : ToolCollection.GetNumberString(price.Amount);
    }

    /// <summary>A price that is paid in another way, such as a film.</summary>
    public void Show(string icon, string text)
    {
        (Icon.Active, _icon.Picture, Button.Text) = (true, icon, text);
    }
}
