using SkiaSharp;

namespace Brimvale;

/// <summary>The shadow of what flies.</summary>
public sealed class GroundShadow(float halfWidth, float halfHeight) : Component
{
    private static readonly SKPaint paint = new() { IsAntialias = true, Color = new(0x472a1038) };

    protected override void Draw(Painter painter) => painter.Canvas.DrawOval(0, 0, halfWidth, halfHeight, paint);
}
