/*
 * Puts one ring at the latest press and lets it grow, thin out and fade. OnFrame ages the ring and
 * restarts it on a press; Draw turns the age into radius, line width and opacity. A new press
 * moves the same ring, so an unfinished one is cut short.
 */
using SkiaSharp;

namespace Brimvale;

/// <summary>A ring that spreads under every touch. Touches also count for an award.</summary>
public sealed class TouchCircle : Component, IDisposable
{
    private const float Seconds = 0.35f;
    private const float Radius = 62;

    private readonly SKPaint _paint = new() { IsAntialias = true, Style = SKPaintStyle.Stroke };
    /// <summary>
    /// Share of the ring's life. It starts at 1, which means finished, so nothing shows before the
    /// first press.
    /// </summary>
    private float _age = 1;

    protected override void OnDestroyed() => Dispose();

    public void Dispose() => _paint.Dispose();

    protected override void OnFrame()
    {
        if (_age < 1) _age += Time.UnscaledDelta / Seconds;
        var input = Runtime.Current.Input;
        if (!input.WasPressed) return;
        // The press comes in screen coordinates, but Position counts within the parent, so the
        // parent's matrix is turned round.
        Matrix3x2.Invert(Object.Parent!.ScreenMatrix, out var toCanvas);
        Position = Vector2.Transform(input.Position, toCanvas);
        _age = 0;
        if (DataService.HasData) AchievementService.AddTaskProgress("GeneralTapCount", 1);
    }

    protected override void Draw(Painter painter)
    {
        if (_age >= 1) return;
        var way = Ease.OutCubic(_age);
        _paint.StrokeWidth = 12 * (1 - way) + 2;
        _paint.Color = new SKColor(0xfffff1d0).WithAlpha((byte)(200 * (1 - _age)));
        // Grows from 15.5 to 62, fast at first.
        painter.Canvas.DrawCircle(0, 0, Radius * (0.25f + 0.75f * way), _paint);
    }

    public static Box Build() => new("Touch", new Canvas(), new Box("Ring", new TouchCircle())) { Order = Depth.Touch };
}
