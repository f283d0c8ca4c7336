using SkiaSharp;

namespace Brimvale;

/// <summary>A ring on the ground where a knight could stand.</summary>
public sealed class KnightPlace : Component
{
    public static readonly SKRect Area = new(-54, -60, 54, 30);

    private static readonly SKRect ring = new(-42, -15, 42, 15);

    private static readonly SKPaint ground = new() { IsAntialias = true, Color = new(0x30331a26) };
    private static readonly SKPaint edge = new()
    {
        IsAntialias = true, Color = new(0x80fff1d0), Style = SKPaintStyle.Stroke, StrokeWidth = 4, StrokeCap = SKStrokeCap.Round,
        PathEffect = SKPathEffect.CreateDash([13, 11], 0),
    };

    protected override void Draw(Painter painter)
    {
        painter.Canvas.DrawOval(ring, ground);
        painter.Canvas.DrawOval(ring, edge);
    }
}
