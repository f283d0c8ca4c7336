namespace Brimvale;

/// <summary>
/// Hires a knight or buys his next levels. When the gold doesn't reach, the button may offer levels for a film.
/// </summary>
public sealed class ButtonLevelUpKnight : ButtonBase, IAdRitterConfirmCallback
{
    /// <summary>Taps that follow each other so quickly all buy levels; nobody asks for a film in such haste.</summary>
    private const double Haste = 0.6;

    private readonly KnightPanel _panel;
    private readonly PriceButton _button;
    private bool _isPromised;
    private double _tapped = double.NegativeInfinity;

    public ButtonLevelUpKnight(KnightPanel panel)
    {
        _panel = panel;
        IsQuick = true;
        callback = OnConfirm;
        Refused = () => Alert.SayTooDear(CurrencyType.Gold);
        _button = Kit.PriceButton("LevelUp", "", "icons/coin", "", this).Sized(250);
    }

    public Box Button => _button;

    /// <summary>The button offers a film.</summary>
    public bool isInAdMode { get; private set; }

    /// <summary>What the film gives.</summary>
    public int AmountLevels { get; private set; }

    public string Context => "KnightADUpgrade";

    public int RitterId => _panel.data.id;

    public Picture RitterIcon => KnightService.GetKnight(RitterId)?.KnightIcon ?? default;

    public void Show(bool isHired, int levels, double price)
    {
        // Gold that comes in meanwhile must not change what a film was watched for.
        if (_isPromised) return;
        var canPay = KnightTraining.CanPay(price);
        AmountLevels = isHired && !canPay ? KnightTraining.CountForFilm(_panel.data) : 0;
        isInAdMode = AmountLevels > 0;
        _button.Icon = !isInAdMode ? "icons/coin" : ShopPlayerDataService.IsAdFree() ? "icons/gift" : "icons/video";
        _button.Label.Text = isHired
            ? ContentData.getLabelText("Barracks_LevelUp", isInAdMode ? AmountLevels : levels)
            : ContentData.getLabelText("Barracks_Hire");
        _button.Price.Text = isInAdMode ? ContentData.getLabelText("General_Gratis") : ToolCollection.GetNumberString(price);
        if (canPay || isInAdMode) SetActive();
        else SetInactive();
    }

    public void OnConfirmed()
    {
        _isPromised = false;
        _panel.Comfirm(AmountLevels, isGift: true);
    }

    public void OnAborted()
    {
        _isPromised = false;
        _panel.Casern.Live()?.UpdateValuesAllKnights();
    }

    private void OnConfirm()
    {
        var isHasty = Time.Now - _tapped < Haste;
        _tapped = Time.Now;
        if (!isInAdMode)
        {
            _panel.ConfirmOffered();
        }
        else if (isHasty)
        {
            Refused!();
        }
        else
        {
            _isPromised = true;
            UI.OpenAdConfirm(this);
        }
    }
}
