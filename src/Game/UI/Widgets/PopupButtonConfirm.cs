namespace Brimvale;

/// <summary>
/// Buys what its popup offers, again with each click. Grey while the gold doesn't reach, and says so. In a level popup it needs nothing else;
/// elsewhere tell it the price and what to do.
/// </summary>
public sealed class PopupButtonConfirm : ButtonBase
{
    public PopupButtonConfirm()
    {
        IsQuick = true;
        callback = Buy;
        Refused = () =>
        {
            // After a milestone it only rests for a moment.
            if (Popup is not { lockConfirmButton: true }) Alert.SayTooDear(CurrencyType.Gold);
        };
    }

    /// <summary>What the button costs in gold, when not what its popup asks for.</summary>
    public Func<double>? PriceOf { get; init; }

    /// <summary>What it does, when not its popup's confirmation.</summary>
    public Action? Confirmed { get; init; }

    private Popup? Popup => Object.GetInParents<Popup>();

    public override void UpdateValues()
    {
        if (!IsActive) return;
        if (PriceOf != null)
        {
            UpdateState(PriceOf());
            return;
        }
        var popup = Popup;
        (popup as LevelPopup)?.CalculateTotalPrice(false);
        UpdateState(popup?.requestedPrice ?? 0);
    }

    public void UpdateState(double price) =>
        SetState(DataService.endlessMoney || ToolCollection.DoubleToBigInteger(price) <= DataService.data.bankBalance ? State.active : State.inactive);

    public override void SetActive()
    {
        if (Popup is not { lockConfirmButton: true }) base.SetActive();
    }

    /// <summary>While it only rests, its price isn't marked as too dear.</summary>
    protected override void ShowUsable(bool isUsable)
    {
        base.ShowUsable(isUsable);
        if (Object is PriceButton button && Popup is { lockConfirmButton: true }) button.Price.Color = Tone.White;
    }

    /// <summary>After the pause that a completed segment makes.</summary>
    public void ReactivateButton()
    {
        if (Popup is { } popup) popup.lockConfirmButton = false;
        UpdateValues();
    }

    private void Buy()
    {
        if (!enable || Popup is { lockConfirmButton: true }) return;
        if (Confirmed != null) Confirmed();
        else Popup?.Comfirm();
        SoundFX.PlaySound("ButtonLevelUp");
    }
}
