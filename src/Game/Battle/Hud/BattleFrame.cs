using SkiaSharp;

namespace Brimvale;

/// <summary>A window for a fight: dark, in a red frame.</summary>
public sealed class BattleFrame : Painted
{
    private const float Corner = 44;

    protected override float Overhang => 4;

    protected override void Paint(SKCanvas canvas, SKRect area)
    {
        using var paint = new SKPaint { IsAntialias = true, Color = new SKColor(0x701b0a2a) };
        Fill(area, 0, 14);
        paint.Color = Tone.Outline;
        Fill(area, 0, 0);
        paint.Color = new SKColor(0xffb3273f);
        Fill(area, 6, 0);
        paint.Color = new SKColor(0xffef5468);
        Fill(new SKRect(area.Left, area.Top, area.Right, area.Bottom - 10), 6, 0);
        paint.Color = Tone.Outline;
        Fill(area, 26, 0);
        using var dusk = SKShader.CreateLinearGradient(new SKPoint(0, area.Top), new SKPoint(0, area.Bottom), [new(0xff3a1c55), new(0xff1f0d35)], SKShaderTileMode.Clamp);
        paint.Shader = dusk;
        Fill(area, 32, 0);
        paint.Shader = null;
        paint.Style = SKPaintStyle.Stroke;
        paint.StrokeWidth = 4;
        paint.Color = SKColors.White.WithAlpha(90);
        Fill(area, 11, 0);

        void Fill(SKRect outer, float inset, float shift)
        {
            outer.Inflate(-inset, -inset);
            outer.Offset(0, shift);
            canvas.DrawRoundRect(outer, Corner - inset * 0.6f, Corner - inset * 0.6f, paint);
        }
    }
}
