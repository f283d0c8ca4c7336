namespace Brimvale;

/// <summary>
/// Buys at the first touch, so that quick fingers buy quickly. Grey while the gold doesn't reach. In a level popup it needs nothing
/// else; elsewhere tell it the price and what to do.
/// </summary>
public sealed class PopupButtonConfirm : ActivatableItem, IPointerTarget
{
    private const float Pressed = 0.85f;

    /// <summary>What the button costs in gold, when not what its popup asks for.</summary>
    public Func<double>? PriceOf { get; init; }

    /// <summary>What it does, when not its popup's confirmation.</summary>
    public Action? Confirmed { get; init; }

    public bool enable { get; set; } = true;

    public Vector2 Centre => Box is { } box ? new Vector2(box.Area.MidX, box.Area.MidY) : default;

    private Popup? Popup => Object.GetInParents<Popup>();

    public bool Contains(Vector2 point) => Box?.Area.Contains(point.X, point.Y) == true;

    public void OnPointerDown(Vector2 position)
    {
        if (!enable || UI.isLocked || state == State.inactive || Popup is { lockConfirmButton: true }) return;
        enable = false;
        Motion.Cancel(Object);
        Object.Resize(Pressed, 0.1f).With(Ease.OutCirc);
        if (Confirmed != null) Confirmed();
        else Popup?.Comfirm();
        SoundFX.PlaySound("ButtonLevelUp");
        enable = true;
    }

    public void OnPointerUp(Vector2 position) => Release();

    public void OnPointerLeave() => Release();

    protected override void OnDisabled()
    {
        Motion.Cancel(Object);
        Object.Scale = Vector2.One;
    }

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

    public override void SetInactive() => Show(false);

    public override void SetActive()
    {
        if (Popup is not { lockConfirmButton: true }) Show(true);
    }

    /// <summary>After the pause that a completed segment makes.</summary>
    public void ReactivateButton()
    {
        if (Popup is { } popup) popup.lockConfirmButton = false;
        UpdateValues();
    }

    private void Show(bool isUsable)
    {
        enable = isUsable;
        ShowUsable(isUsable);
    }

    private void Release()
    {
        Motion.Cancel(Object);
        Object.Resize(1, 0.2f).With(Ease.OutCirc);
    }
}
