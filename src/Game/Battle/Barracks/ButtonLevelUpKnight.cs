namespace Brimvale;

/// <summary>
/// Hires a knight or buys his next levels. Who has just bought buys again at the touch, so quick fingers are quick. When the gold
/// doesn't reach, the button may offer levels for a film.
/// </summary>
public sealed class ButtonLevelUpKnight(KnightPanel panel) : ButtonBase, IAdRitterConfirmCallback
{
    private const float QuickSeconds = 0.3f;

    private PriceButton _button = null!;
    private double _quickUntil;
    private bool _isPromised;

    /// <summary>The button offers a film.</summary>
    public bool isInAdMode { get; private set; }

    /// <summary>What the film gives.</summary>
    public int AmountLevels { get; private set; }

    public string Context => "KnightADUpgrade";

    public int RitterId => panel.data.id;

    public Picture RitterIcon => KnightService.GetKnight(RitterId)?.KnightIcon ?? default;

    private bool IsQuick => Time.Now < _quickUntil;

    public PriceButton Build()
    {
        callback = () =>
        {
            enable = true;
            if (!IsQuick) OnConfirm();
        };
        return _button = Kit.PriceButton("LevelUp", "", "icons/coin", "", this).Sized(250);
    }

    public void Show(bool isHired, int levels, double price)
    {
        // Gold that comes in meanwhile must not change what a film was watched for.
        if (_isPromised) return;
        var canPay = KnightTraining.CanPay(price);
        AmountLevels = isHired && !canPay ? KnightTraining.CountForFilm(panel.data) : 0;
        isInAdMode = AmountLevels > 0;
        _button.Icon = isInAdMode ? "icons/video" : "icons/coin";
        _button.Label.Text = isHired
            ? ContentData.getLabelText("Barracks_LevelUp", isInAdMode ? AmountLevels : levels)
            : ContentData.getLabelText("Barracks_Hire");
        _button.Price.Text = isInAdMode ? ContentData.getLabelText("General_Gratis") : ToolCollection.GetNumberString(price);
        _button.IsTooDear = !canPay && !isInAdMode;
        enable = canPay || isInAdMode;
    }

    public override void OnPointerDown(Vector2 position)
    {
        var isTouch = enable && !UI.isLocked;
        base.OnPointerDown(position);
        if (isTouch && IsQuick) OnConfirm();
    }

    public void OnConfirmed()
    {
        _isPromised = false;
        panel.Comfirm(AmountLevels, isGift: true);
    }

    public void OnAborted()
    {
        _isPromised = false;
        panel.Casern.Live()?.UpdateValuesAllKnights();
    }

    private void OnConfirm()
    {
        if (isInAdMode)
        {
            _isPromised = true;
            UI.OpenAdConfirm(this);
            return;
        }
        panel.ConfirmOffered();
        _quickUntil = Time.Now + QuickSeconds;
    }
}
