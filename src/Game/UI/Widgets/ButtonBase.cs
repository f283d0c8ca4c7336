using SkiaSharp;

namespace Brimvale;

/// <summary>
/// Shrinks under the finger and calls back a moment after it is lifted. After a click it is deaf until it is shown anew or enabled,
/// so that nobody buys twice; <see cref="StaysEnabled"/> spares that where a second click does no harm, <see cref="IsQuick"/> where
/// each click is meant.
/// </summary>
public class ButtonBase : ActivatableItem, IPointerTarget
{
    private const float Shrinking = 0.1f;
    private const float Seconds = 0.1f;
    private const float CallbackDelay = 0.2f;
    private const float Finger = 84;

    private bool _isDown;
    private bool _isGrey;
    private bool _isRefused;
    private Popup? _popup;
    private Vector2 _restScale = Vector2.One;

    public Action? callback { get; set; }

    /// <summary>Tells who taps the grey button what is missing; it moves as any other then.</summary>
    public Action? Refused { get; init; }

    public bool enable { get; set; } = true;

    public bool StaysEnabled { get; init; }

    /// <summary>For what is bought many times in a row: each click counts, once, at its release.</summary>
    public bool IsQuick { get; init; }

    /// <summary>While it is pressed the world hears neither taps nor drags.</summary>
    public bool disableMouse { get; init; }

    /// <summary>What shrinks, when not the whole button.</summary>
    public SceneObject? AnimationObject { get; init; }

    /// <summary>In the world, where there is no box: what can be touched, in design pixels around the object's origin.</summary>
    public SKRect TouchArea { get; init; }

    public Vector2 Centre => new(Area.MidX, Area.MidY);

    private SKRect Area => Box?.Area ?? TouchArea;

    private SceneObject Animated => AnimationObject ?? Object;

    public bool Contains(Vector2 point)
    {
        var area = Area;
        // It mustn't shrink away from a finger at its edge.
        if (_isDown && Animated == Object) point *= Object.Scale / _restScale;
        area.Inflate(Math.Max(0, (Finger - area.Width) / 2), Math.Max(0, (Finger - area.Height) / 2));
        return area.Contains(point.X, point.Y);
    }

    public virtual void OnPointerDown(Vector2 position)
    {
        if (_isDown || UI.isLocked) return;
        _isRefused = _isGrey && Refused != null;
        if (!enable && !_isRefused) return;
        if (_isRefused) Refused!();
        else SoundFX.PlaySound("ButtonClick");
        if (disableMouse) UI.SetPressedUIElement(true);
        enable = false;
        _isDown = true;
        _popup = UI.currentPopup;
        Motion.Cancel(Object);
        if (!Animated.IsMoving()) _restScale = Animated.Scale;
        Animated.Resize(_restScale - new Vector2(Shrinking), Seconds).With(Ease.OutCirc);
    }

    public virtual void OnPointerUp(Vector2 position)
    {
        if (!Release()) return;
        Rise();
        if (_isRefused) enable = !_isGrey;
        else if (IsQuick) Click();
        else Delay(CallbackDelay, Click);
    }

    public virtual void OnPointerLeave()
    {
        if (!Release()) return;
        Rise();
        enable = !_isGrey;
    }

    /// <summary>Whoever finds it again can use it again.</summary>
    protected override void OnDisabled()
    {
        enable = !_isGrey;
        if (!Release()) return;
        Motion.Cancel(Animated);
        Animated.Scale = _restScale;
    }

    public void Hide() => Active = false;

    public virtual void Show()
    {
        Active = true;
        enable = true;
    }

    public override void SetInactive()
    {
        enable = false;
        ShowUsable(false);
    }

    public override void SetActive()
    {
        enable = true;
        ShowUsable(true);
    }

    protected override void ShowUsable(bool isUsable)
    {
        _isGrey = !isUsable;
        base.ShowUsable(isUsable);
    }

    /// <summary>Another finger may have been quicker: nothing happens when the button has gone or turned grey since, or a popup covers it.</summary>
    private void Click()
    {
        var counts = IsActive && !_isGrey && _popup == UI.currentPopup;
        if (StaysEnabled || IsQuick || !counts) enable = !_isGrey;
        if (counts) callback?.Invoke();
    }

    private bool Release()
    {
        if (!_isDown) return false;
        _isDown = false;
        if (disableMouse) UI.SetPressedUIElement(false);
        return true;
    }

    private void Rise()
    {
        Motion.Cancel(Object);
        Animated.Resize(_restScale, Seconds).With(Ease.OutCirc);
    }
}
