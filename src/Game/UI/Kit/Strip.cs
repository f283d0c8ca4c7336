using SkiaSharp;

namespace Brimvale;

/// <summary>A wooden board across a screen, for the heads of groups.</summary>
public sealed class Strip : Painted
{
    private const float Shadow = 6;
    private const float Corner = 20;

    private readonly SKColor _light;
    private readonly SKColor _dark;

    public Strip() : this(new SKColor(0xffc46a4a), new SKColor(0xff8a3a3a)) { }

    public Strip(SKColor light, SKColor dark) => (_light, _dark) = (light, dark);

    protected override float Overhang => 3;

    protected override void Paint(SKCanvas canvas, SKRect area)
    {
        area = new SKRect(area.Left + 3, area.Top + 3, area.Right - 3, area.Bottom - Shadow);
        using var paint = new SKPaint { IsAntialias = true, Color = new SKColor(0x661b0a2a) };
        canvas.DrawRoundRect(SKRect.Create(area.Left, area.Top + Shadow, area.Width, area.Height), Corner, Corner, paint);
        using var shader = SKShader.CreateLinearGradient(new SKPoint(0, area.Top), new SKPoint(0, area.Bottom), [_light, _dark], SKShaderTileMode.Clamp);
        paint.Shader = shader;
        paint.Color = SKColors.White;
        canvas.DrawRoundRect(area, Corner, Corner, paint);
        paint.Shader = null;
        paint.Style = SKPaintStyle.Stroke;
        paint.StrokeWidth = 4;
        paint.Color = SKColors.White.WithAlpha(70);
        canvas.DrawRoundRect(SKRect.Inflate(area, -5, -5), Corner - 5, Corner - 5, paint);
        paint.StrokeWidth = 6;
        paint.Color = Tone.Outline;
        canvas.DrawRoundRect(area, Corner, Corner, paint);
    }
}
