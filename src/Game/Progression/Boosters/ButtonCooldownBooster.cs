namespace Brimvale;

/// <summary>The boost button of helpers, who apply the effect themselves.</summary>
public sealed class ButtonCooldownBooster : CountdownButton
{
    private Vector2? _restPosition;

    public event Action? OnBoosterClick;

    /// <summary>How far the button rises while the boost runs.</summary>
    public float OffsetY { get; init; }

    public void Reload(double seconds)
    {
        Lift(0);
        SetBoosterState(BoosterState.reload);
        Count(seconds);
    }

    public void Boost(double seconds)
    {
        Lift(OffsetY);
        SetBoosterState(BoosterState.boost);
        Count(seconds);
    }

    /// <summary>Counts down without another look.</summary>
    public void RunSilentTimer(double seconds) => Count(seconds);

    protected override void OnCreated()
    {
        base.OnCreated();
        callback = () =>
        {
            OnBoosterClick?.Invoke();
            enable = boosterState != BoosterState.boost;
        };
    }

    protected override void OnCounted() => CompleteCooldown();

    private void Lift(float height)
    {
        _restPosition ??= Position;
        Position = _restPosition.Value - new Vector2(0, height);
    }
}
