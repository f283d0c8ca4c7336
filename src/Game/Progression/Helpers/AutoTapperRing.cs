using SkiaSharp;

namespace Brimvale;

/// <summary>A dark disc in a ring that fills while somebody rests.</summary>
public sealed class AutoTapperRing : Component
{
    private const float Radius = 196;
    private const float Line = 20;
    private const float Middle = Radius - Line;

    private static readonly SKPaint shine = new() { IsAntialias = true, Style = SKPaintStyle.Stroke, StrokeCap = SKStrokeCap.Round, StrokeWidth = Line, Color = new(0xff6fe3ff) };

    /// <summary>From 0 to 1.</summary>
    public float Value { get; set; }

    protected override void Draw(Painter painter)
    {
        painter.Canvas.DrawCircle(0, 0, Radius, painter.Plain(Tone.Outline));
        painter.Canvas.DrawCircle(0, 0, Middle - Line, painter.Plain(Tone.Ink));
        painter.Canvas.DrawArc(new SKRect(-Middle, -Middle, Middle, Middle), -90, 360 * Value, false, shine);
    }
}
