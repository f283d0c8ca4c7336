using SkiaSharp;

namespace Brimvale;

/// <summary>The small bar over somebody at work in the world. Stands at the root of its own little tree.</summary>
public sealed class ProgressBar : Component
{
    private float _percent;
    private Action? _finished;

    /// <summary>In design pixels, around the object's origin.</summary>
    public Vector2 totalSize { get; init; } = new(74, 18);

    public string FillPicture { get; set; } = "interface/bar-fill-green";

    public void Reset() => _percent = 0;

    public void Show() => Active = true;

    public void Hide()
    {
        if (!IsDestroyed) Active = false;
    }

    /// <summary>Fills, or empties, over the time; finishes after a further delay and is empty then.</summary>
    public void StartProgress(double seconds, bool fillUp, Action? finished = null, Action<float>? updated = null, float delay = 0)
    {
        _finished = finished;
        Motion.Cancel(Object);
        Object.Value(fillUp ? 0 : 100, fillUp ? 100 : 0, (float)seconds, percent =>
        {
            _percent = percent;
            updated?.Invoke(percent);
        }).Then(() =>
        {
            if (delay > 0) Delay(delay, FinishProgress);
            else FinishProgress();
        });
        Show();
    }

    /// <summary>From 0 to 100.</summary>
    public void SetProgessFillAmount(float percent) => _percent = percent;

    private void FinishProgress()
    {
        _finished?.Invoke();
        Reset();
    }

    protected override void Draw(Painter painter)
    {
        var area = SKRect.Create(-totalSize.X / 2, -totalSize.Y / 2, totalSize.X, totalSize.Y);
        PictureLibrary.DrawSlice(painter, "interface/bar-trough", area, SKColors.White);
        area.Inflate(-3, -3);
        var width = area.Width * Math.Clamp(_percent, 0, 100) / 100;
        if (width < 1) return;
        PictureLibrary.DrawSlice(painter, FillPicture, SKRect.Create(area.Left, area.Top, Math.Max(width, area.Height), area.Height), SKColors.White);
    }
}
