namespace Brimvale;

/// <summary>A time that is left, as a text and a bar; counts down in real seconds when told to.</summary>
public sealed class TimerControl : Component
{
    private Routine? _timer;

    public required Label TimeLabel { get; init; }

    public ProgressFill? ProgressBar { get; init; }

    public SceneObject? ClockIcon { get; init; }

    public SceneObject? CooldownIcon { get; init; }

    public Action? OnTimerDone { get; set; }

    public void Boot(TimeSpan duration, TimeSpan rest, bool autoStart, bool isCooldown)
    {
        Show(duration, rest);
        ClockIcon?.Active = !isCooldown;
        CooldownIcon?.Active = isCooldown;
        _timer?.Stop();
        _timer = autoStart || isCooldown ? StartRoutine(Countdown(duration, Time.Real + rest.TotalSeconds)) : null;
    }

    private IEnumerator<Wait> Countdown(TimeSpan duration, double end)
    {
        while (Time.Real < end)
        {
            Show(duration, TimeSpan.FromSeconds(end - Time.Real));
            yield return Wait.RealSeconds(1);
        }
        _timer = null;
        OnTimerDone?.Invoke();
    }

    private void Show(TimeSpan duration, TimeSpan rest)
    {
        TimeLabel.Text = ToolCollection.TimespanToShortString(rest);
        ProgressBar?.Value = (float)Math.Clamp(rest / duration, 0, 1);
    }
}
