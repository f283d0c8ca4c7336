namespace Brimvale;

/// <summary>Grey while its price is too high.</summary>
public class ButtonPurchasable : ButtonCallback
{
    private Price _price;

    public ButtonPurchasable() => Refused = () => Alert.SayTooDear(_price.Type);

    public Price AllowedPrice
    {
        get => _price;
        set
        {
            _price = value;
            UpdateValues();
        }
    }

    protected virtual bool CanBuy => DataService.endlessMoney || (_price.Amount != 0 && CurrenciesService.CanPurchase(_price));

    public override void UpdateValues() => SetState(CanBuy ? State.active : State.inactive);
}

/// <summary>Names a price in diamonds, which may sink while something runs out. Stands on a <see cref="PriceButton"/>.</summary>
public sealed class SuperCashButton : ButtonCallback
{
    private int _originPrice;

    public int currentPrice { get; private set; }

    public void SetPriceLabel(int price) => Show(_originPrice = price);

    /// <summary>What is left of the price, at least 1.</summary>
    public void UpdatePrice(float percent) => Show((int)Math.Max(1, _originPrice / 100f * percent));

    /// <summary>Grey when it is too much; a tap then says why.</summary>
    public override void UpdateValues() => ((PriceButton)Object).IsTooDear = !DataService.endlessMoney && !CurrenciesService.CanPurchase(new(currentPrice, CurrencyType.Diamonds));

    private void Show(int price)
    {
        currentPrice = price;
        ((PriceButton)Object).Price.Text = ToolCollection.GetNumberString((double)price);
        UpdateValues();
    }
}
