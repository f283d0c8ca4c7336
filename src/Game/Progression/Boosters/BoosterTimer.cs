namespace Brimvale;

/// <summary>Shows on a <see cref="Bar"/> how long the mega booster still runs.</summary>
public sealed class BoosterTimer : Component
{
    /// <summary>What the bar says while nothing runs.</summary>
    public string RestText { get; init; } = "";

    protected override void OnEnabled() => Show();

    protected override void OnFrame() => Show();

    private void Show()
    {
        if (!DataService.HasData || Object is not Bar bar) return;
        var time = BoosterManager.timeString;
        bar.Value = BoosterManager.Progress;
        bar.Text = time.Length > 0 ? time : RestText;
    }
}
