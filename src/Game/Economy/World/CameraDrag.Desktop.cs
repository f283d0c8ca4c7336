namespace Brimvale;

/// <summary>The mouse wheel and the keys.</summary>
public sealed partial class CameraDrag
{
    private const float WheelStep = 1.6f;
    private const float WheelSpeed = 12;

    private float? _wheelGoal;

    /// <summary>Steps up are positive.</summary>
    public void Scroll(float steps)
    {
        if (!_enabled || touchBegan || UI.pressUIElement || IsCovered) return;
        Motion.Cancel(Object);
        _current = null;
        _isSpringing = false;
        var goal = (_wheelGoal ?? Y) + steps * WheelStep;
        _wheelGoal = Math.Clamp(goal, -MathF.Max(bottomBorder, -TopPosition), TopPosition);
    }

    protected override void OnEnabled() => Runtime.Current.Input.KeyPressed += OnKey;

    protected override void OnDisabled() => Runtime.Current.Input.KeyPressed -= OnKey;

    private void OnKey(string key)
    {
        if (UI.IsAnyPopupOpen) return;
        switch (key)
        {
            case "Up": Scroll(2); break;
            case "Down": Scroll(-2); break;
            case "PageUp": Scroll(8); break;
            case "PageDown": Scroll(-8); break;
            case "Home": Scroll(1000); break;
            case "End": Scroll(-1000); break;
        }
    }

    private void GlideToWheel()
    {
        var goal = _wheelGoal!.Value;
        Y += (goal - Y) * MathF.Min(1, WheelSpeed * Time.Delta);
        if (MathF.Abs(goal - Y) > 0.005f) return;
        Y = goal;
        StopCamera();
    }
}
