using SkiaSharp;

namespace Brimvale;

/// <summary>Marks the chosen one of several cards.</summary>
public sealed class GoldenFrame : Painted
{
    private const float Thickness = 14;
    private const float Corner = 44;
    private const float Line = 5;

    protected override float Overhang => Thickness + Line;

    protected override void Paint(SKCanvas canvas, SKRect area)
    {
        using var paint = new SKPaint { IsAntialias = true, Color = Tone.Outline };
        Fill(Thickness + Line - 1);
        using var gold = SKShader.CreateLinearGradient(new SKPoint(0, area.Top), new SKPoint(0, area.Bottom), [new(0xffffe56b), new(0xffffb01f)], SKShaderTileMode.Clamp);
        paint.Shader = gold;
        paint.Color = SKColors.White;
        Fill(Thickness - 1);

        void Fill(float more)
        {
            var outer = SKRect.Inflate(area, more, more);
            canvas.DrawRoundRect(outer, Corner + more / 2, Corner + more / 2, paint);
        }
    }
}
