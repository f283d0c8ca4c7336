/*
 * Strokes two rounded outlines, a broad dark one along the edge and a thin light one inside it.
 */
using SkiaSharp;

namespace Brimvale;

/// <summary>The dark line around a picture, with a light one within.</summary>
public sealed class FrameLine(float corner) : Painted
{
    private const float Line = 6;

    protected override void Paint(SKCanvas canvas, SKRect area)
    {
        // A stroke lies half on each side of its path; moving in by half its width keeps it within
        // the area.
        area.Inflate(-Line / 2, -Line / 2);
        using var paint = new SKPaint { IsAntialias = true, Style = SKPaintStyle.Stroke, StrokeWidth = 3, Color = SKColors.White.WithAlpha(150) };
        // The smaller radius keeps both curves parallel.
        canvas.DrawRoundRect(SKRect.Inflate(area, -Line, -Line), corner - Line, corner - Line, paint);
        (paint.StrokeWidth, paint.Color) = (Line, Tone.Outline);
        canvas.DrawRoundRect(area, corner, corner, paint);
    }
}
