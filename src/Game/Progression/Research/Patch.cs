using SkiaSharp;

namespace Brimvale;

/// <summary>One colour with round corners: a line between rows, a shade over what is locked.</summary>
public sealed class Patch(SKColor color, float corner) : Painted
{
    protected override void Paint(SKCanvas canvas, SKRect area)
    {
        using var paint = new SKPaint { IsAntialias = true, Color = color };
        canvas.DrawRoundRect(area, corner, corner, paint);
    }
}
