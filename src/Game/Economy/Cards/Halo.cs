using SkiaSharp;

namespace Brimvale;

/// <summary>The golden frame around the card that is in use.</summary>
public sealed class Halo : Painted
{
    private const float Width = 14;
    private const float Corner = 44;

    protected override float Overhang => Width;

    protected override void Paint(SKCanvas canvas, SKRect area)
    {
        area.Inflate(Width / 2, Width / 2);
        using var paint = new SKPaint { IsAntialias = true, Style = SKPaintStyle.Fill, Color = Tone.Outline };
        canvas.DrawRoundRect(SKRect.Inflate(area, 5, 5), Corner + 5, Corner + 5, paint);
        using var shader = SKShader.CreateLinearGradient(new SKPoint(0, area.Top), new SKPoint(0, area.Bottom), [new(0xffffee8a), new(0xfff0a92c)], SKShaderTileMode.Clamp);
        paint.Shader = shader;
        canvas.DrawRoundRect(area, Corner, Corner, paint);
    }
}
