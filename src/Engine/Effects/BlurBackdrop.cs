using SkiaSharp;

namespace Brimvale.Engine;

/// <summary>
/// Covers the window with a dim, blurred picture of all that was painted before it, with faint rays over it, taken when it is shown. Popups stand on it.
/// </summary>
public class BlurBackdrop : Component, ICover
{
    private const float Shrunk = 0.08f;

    /// <summary>Of the faint rays around what stands in front.</summary>
    private const byte Light = 14;

    private static readonly SKColor middle = new SKColor(0xff2d1c78).WithAlpha(107);
    private static readonly SKColor edge = new SKColor(0xff120836).WithAlpha(204);

    private SKImage? _picture;
    private int _width;
    private int _height;

    bool ICover.CoversAll => _picture != null && IsFresh;

    private bool IsFresh => Runtime.Current.Screen is var screen && (_width, _height) == (screen.Width, screen.Height);

    protected internal override void OnEnabled() => Forget();

    protected internal override void OnDisabled() => Forget();

    private void Forget()
    {
        _picture?.Dispose();
        _picture = null;
    }

    protected internal override void Draw(Painter painter)
    {
        // What lies behind isn't whole yet: it will be drawn again at once.
        if (PictureLibrary.Current.IsIncomplete) return;
        var screen = Runtime.Current.Screen;
        if (_picture == null || !IsFresh)
        {
            if (!painter.HasSurface) return;
            Forget();
            (_width, _height) = (screen.Width, screen.Height);
            _picture = Take(painter);
        }
        var canvas = painter.Canvas;
        canvas.Save();
        canvas.ResetMatrix();
        canvas.DrawImage(_picture, new SKRect(0, 0, _width, _height), new SKSamplingOptions(SKFilterMode.Linear), painter.Faded(painter.Alpha));
        canvas.Restore();
    }

    internal static SKImage Take(Painter painter)
    {
        using var seen = painter.Surface.Snapshot();
        var whole = new SKSize(seen.Width, seen.Height);
        // Twice: bilinear enlargement from 8 % alone would show its grid, so a smooth one goes to a quarter first.
        using var small = Draw(painter.Gpu, seen, whole, Shrunk, new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear), false);
        return Draw(painter.Gpu, small, whole, 0.25f, new SKSamplingOptions(SKCubicResampler.Mitchell), true);
    }

    private static SKImage Draw(GRContext? gpu, SKImage source, SKSize whole, float size, SKSamplingOptions sampling, bool tinted)
    {
        var info = new SKImageInfo(Math.Max(1, (int)(whole.Width * size)), Math.Max(1, (int)(whole.Height * size)));
        using var surface = gpu == null ? SKSurface.Create(info) : SKSurface.Create(gpu, true, info);
        surface.Canvas.DrawImage(source, new SKRect(0, 0, info.Width, info.Height), sampling);
        if (tinted)
        {
            using var shader = SKShader.CreateRadialGradient(new SKPoint(info.Width / 2f, info.Height / 2f), MathF.Max(info.Width, info.Height) * 0.6f,
                [middle, edge], SKShaderTileMode.Clamp);
            using var tint = new SKPaint { Shader = shader };
            surface.Canvas.DrawPaint(tint);
            using var rays = RayPainter.MakeWedges();
            using var light = new SKPaint { IsAntialias = true, Color = SKColors.White.WithAlpha(Light) };
            surface.Canvas.Translate(info.Width / 2f, info.Height * 0.45f);
            surface.Canvas.Scale(info.Width + info.Height);
            surface.Canvas.DrawPath(rays, light);
        }
        return surface.Snapshot();
    }
}
