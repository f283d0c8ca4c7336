using SkiaSharp;

namespace Brimvale;

/// <summary>Sky, a range of hills and the ground before it, for the pictures of a story. The horizon lies 830 pixels above the lower edge.</summary>
public sealed class Backdrop(uint skyTop, uint skyBottom, uint hills, uint groundTop, uint groundBottom) : Painted
{
    public const float Horizon = 830;

    public static Backdrop Day => new(0xff5cbcff, 0xffd8f4ff, 0xff9bd67c, 0xffa9e05e, 0xff6db644);

    public static Backdrop Dusk => new(0xffff9a76, 0xffffe0b8, 0xffd9a765, 0xffb9a950, 0xff8a7a3a);

    public static Backdrop Night => new(0xff2a2466, 0xff7a63b4, 0xff3d4a7c, 0xff4a6a86, 0xff2f4560);

    public static Backdrop Twilight => new(0xff3a2f8f, 0xffc07ab8, 0xff4a58a8, 0xff5aa396, 0xff397284);

    protected override float Detail => 0.5f;

    protected override void Paint(SKCanvas canvas, SKRect area)
    {
        var horizon = area.Bottom - Horizon;
        using var paint = new SKPaint { IsAntialias = true };
        Fill(canvas, paint, SKRect.Create(area.Left, area.Top, area.Width, horizon - area.Top + 60), skyTop, skyBottom);
        paint.Color = hills;
        for (var x = area.MidX - 1080; x < area.Right + 400; x += 540) canvas.DrawOval(x, horizon + 60, 420, 130, paint);
        Fill(canvas, paint, new SKRect(area.Left, horizon + 40, area.Right, area.Bottom), groundTop, groundBottom);
        canvas.DrawOval(area.MidX, horizon + 70, Math.Max(900, area.Width), 60, paint);
    }

    private static void Fill(SKCanvas canvas, SKPaint paint, SKRect area, uint top, uint bottom)
    {
        using var shader = SKShader.CreateLinearGradient(new SKPoint(0, area.Top), new SKPoint(0, area.Bottom), [top, bottom], SKShaderTileMode.Clamp);
        paint.Shader = shader;
        canvas.DrawRect(area, paint);
        paint.Shader = null;
        paint.Color = top;
    }
}
