/*
 * Paints a framed backdrop in layers: a vertical gradient, pale rays, a dark oval as floor, then a
 * light and a dark outline. The fill layers are clipped to the rounded shape, the outlines are
 * not. One paint object serves all layers, so the order in which its shader, colour and style
 * change matters. PaintRays works on its own with any canvas and paint.
 */
using SkiaSharp;

namespace Brimvale;

/// <summary>The sunny ground behind a picture: colour, rays and a floor, for portraits and goods of any size.</summary>
public sealed class Ground : Painted
{
    private const float Line = 6;

    private Hue _hue;

    public Ground(Hue hue) => _hue = hue;

    public Hue Hue
    {
        get => _hue;
        set
        {
            // Setting the same colour again costs no repaint.
            if (_hue == value) return;
            _hue = value;
            Repaint();
        }
    }

    /// <summary>Lighter and without a floor: behind a button of the same colour.</summary>
    public bool IsPale { get; init; }

    protected override float Overhang => 4;

    protected override void Paint(SKCanvas canvas, SKRect area)
    {
        area.Inflate(-Line / 2, -Line / 2);
        // Low areas get smaller corners: a height of 60 gives 15, and from 96 on it stays at 24.
        var corner = Math.Min(24, area.Height / 4);
        var (light, dark) = Tone.Ground(_hue);
        // Halfway to the light colour, which softens the gradient.
        if (IsPale) dark = Tone.Between(light, dark);
        using var shape = new SKRoundRect(area, corner);
        using var paint = new SKPaint { IsAntialias = true };
        canvas.Save();
        canvas.ClipRoundRect(shape, SKClipOperation.Intersect, true);
        using var shader = SKShader.CreateLinearGradient(new SKPoint(0, area.Top), new SKPoint(0, area.Bottom), [light, dark], SKShaderTileMode.Clamp);
        paint.Shader = shader;
        canvas.DrawRect(area, paint);
        // While a shader is set, it decides the colour in place of the paint's own, so it has to
        // go before the rays.
        paint.Shader = null;
        paint.Color = SKColors.White.WithAlpha(36);
        // Width plus height reaches past every corner from this middle, so the clip cuts the rays
        // and their ends never show.
        PaintRays(canvas, new SKPoint(area.MidX, area.MidY + area.Height * 0.2f), area.Width + area.Height, paint);
        paint.Color = new SKColor(0x402a1038);
        // Wider than the area and partly below it; the clip leaves only the upper curve of the
        // floor.
        if (!IsPale) canvas.DrawOval(area.MidX, area.Bottom - area.Height * 0.07f, area.Width * 0.6f, area.Height * 0.16f, paint);
        // Lifts the clip, which would cut off the outer half of the dark outline.
        canvas.Restore();

        paint.Style = SKPaintStyle.Stroke;
        paint.StrokeWidth = 3;
        paint.Color = SKColors.White.WithAlpha(115);
        canvas.DrawRoundRect(SKRect.Inflate(area, -5, -5), corner - 5, corner - 5, paint);
        paint.StrokeWidth = Line;
        paint.Color = Tone.Outline;
        canvas.DrawRoundRect(shape, paint);
    }

    internal static void PaintRays(SKCanvas canvas, SKPoint middle, float length, SKPaint paint)
    {
        const int Rays = 16;
        using var builder = new SKPathBuilder();
        for (var i = 0; i < Rays; i++)
        {
            // Sixteen rays start about 0.39 radians apart and are 0.2 wide, so rays and gaps are
            // nearly equal.
            var angle = i * MathF.Tau / Rays;
            builder.MoveTo(middle);
            builder.LineTo(middle.X + length * MathF.Cos(angle), middle.Y + length * MathF.Sin(angle));
            builder.LineTo(middle.X + length * MathF.Cos(angle + 0.2f), middle.Y + length * MathF.Sin(angle + 0.2f));
            builder.Close();
        }
        using var path = builder.Detach();
        canvas.DrawPath(path, paint);
    }
}
