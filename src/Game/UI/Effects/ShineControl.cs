/*
 * Draws a slanted strip of light that crosses the button, waits and crosses again, for as long as
 * the component is enabled. Enabling notes the start time, and Draw works out everything else from
 * the time since then, so no state moves from frame to frame. The paint and its gradient are kept
 * for all frames and released on destruction.
 */
using SkiaSharp;

namespace Brimvale;

/// <summary>Now and then a light runs over the button that it stands on, behind its picture and text.</summary>
public sealed class ShineControl : Component, IDisposable
{
    private const float Corner = 26;
    private const float Slant = 0.35f;

    /// <summary>
    /// The gradient is one unit wide; Draw scales it to the button, so one shader serves every
    /// size.
    /// </summary>
    private readonly SKPaint _paint = new()
    {
        Shader = SKShader.CreateLinearGradient(new SKPoint(0, 0), new SKPoint(1, 0), [new SKColor(0x00ffffff), new SKColor(0x90ffffff), new SKColor(0x00ffffff)], SKShaderTileMode.Clamp),
    };

    private double _start;

    /// <summary>Seconds between two runs.</summary>
    public float WaitTime { get; init; } = 2;

    public float Seconds { get; init; } = 0.7f;

    public bool IsRunning { get; private set; }

    public void StartShine() => (IsRunning, _start) = (true, Time.Now);

    public void StopShine() => IsRunning = false;

    protected override void OnEnabled() => StartShine();

    protected override void OnDisabled() => StopShine();

    protected override void OnDestroyed() => Dispose();

    public void Dispose()
    {
        _paint.Shader?.Dispose();
        _paint.Dispose();
    }

    protected override void Draw(Painter painter)
    {
        // Negative while waiting, then 0 to 1 during the run. With a wait of 2 and a run of 0.7
        // seconds, 2.35 seconds after the start give 0.5. The wait comes first.
        var way = ((float)((Time.Now - _start) % (WaitTime + Seconds)) - WaitTime) / Seconds;
        if (!IsRunning || way <= 0 || Box is not { } box) return;
        var (area, canvas) = (box.Area, painter.Canvas);
        // Outline and lip stay dark.
        area = new SKRect(area.Left + 5, area.Top + 5, area.Right - 5, area.Bottom - 17);
        var width = area.Height;
        canvas.Save();
        painter.ClipRound(area, Corner);
        // Starts and ends wholly outside the clipped face, even with the slant, so the light
        // neither pops up nor vanishes in view.
        canvas.Translate(float.Lerp(area.Left - 1.5f * width, area.Right + 0.5f * width, Smooth(way)), area.Top);
        canvas.Skew(-Slant, 0);
        canvas.Scale(width, area.Height);
        canvas.DrawRect(0, 0, 1, 1, _paint);
        canvas.Restore();
    }

    /// <summary>
    /// Has no speed at either end: 0, 0.5 and 1 stay as they are, and the values between are eased.
    /// </summary>
    private static float Smooth(float t) => t * t * t * (t * (6 * t - 15) + 10);
}
