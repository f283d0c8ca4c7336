using System.Numerics;
using SkiaSharp;

namespace Brimvale.Engine;

/// <summary>Rays of light that turn slowly behind something worth looking at.</summary>
public class Sunrays : Component
{
    /// <summary>How far the rays reach, in design pixels.</summary>
    public float Radius { get; set; } = 500;

    /// <summary>Degrees a second.</summary>
    public float Speed { get; set; } = 12;

    /// <summary>White instead of golden: for a sky.</summary>
    public bool IsPale { get; init; }

    protected internal override void Draw(Painter painter) =>
        Runtime.Current.Services.Get<RayPainter>().Draw(painter, Vector2.Zero, Radius, (float)(Time.Now * Speed % 360), painter.Alpha, IsPale);
}

/// <summary>Draws rays as a finished picture: shapes that turn would be cut out anew for each frame.</summary>
internal sealed class RayPainter : IDisposable
{
    private const int Count = 12;

    /// <summary>Pixels from the middle of the picture to its edge; rays are soft enough to be drawn larger.</summary>
    private const int Reach = 256;

    /// <summary>How much of the reach the soft light in the middle covers.</summary>
    private const float Glow = 0.4f;

    /// <summary>Much enlarged, rays are turned at a part of the size when a processor draws: each turned pixel costs it four straight ones.</summary>
    private const int Coarseness = 3;

    private static readonly SKSamplingOptions enlarged = new(SKFilterMode.Linear);

    /// <summary>Costs a processor many times as much.</summary>
    private static readonly SKSamplingOptions reduced = new(SKFilterMode.Linear, SKMipmapMode.Linear);

    private SKImage? _golden;
    private SKImage? _pale;
    private SKSurface? _coarse;
    private SKSizeI _coarseSize;

    public void Draw(Painter painter, Vector2 centre, float radius, float turn, float alpha, bool isPale = false)
    {
        var rays = isPale
            ? _pale ??= Paint(new SKColor(0x90fffbe0), new SKColor(0x34ffffff), new SKColor(0x20ffffff))
            : _golden ??= Paint(new SKColor(0xe6fff3c4), new SKColor(0x80ffe27a), new SKColor(0x00ffd24a));
        var canvas = painter.Canvas;
        canvas.Save();
        if (painter is { Gpu: null, HasSurface: true } && radius * painter.Scale > Reach * Coarseness)
        {
            var seen = canvas.DeviceClipBounds;
            using var turned = DrawCoarsely(canvas.TotalMatrix, seen, rays, centre, radius, turn);
            canvas.ResetMatrix();
            canvas.DrawImage(turned, SKRect.Create(seen.Left, seen.Top, turned.Width * Coarseness, turned.Height * Coarseness), enlarged, painter.Faded(alpha));
        }
        else
        {
            DrawTurned(canvas, rays, centre, radius, turn, radius * painter.Scale < Reach ? reduced : enlarged, painter.Faded(alpha));
        }
        canvas.Restore();
    }

    private SKImage DrawCoarsely(SKMatrix matrix, SKRectI seen, SKImage rays, Vector2 centre, float radius, float turn)
    {
        var size = new SKSizeI(Math.Max(1, (seen.Width + Coarseness - 1) / Coarseness), Math.Max(1, (seen.Height + Coarseness - 1) / Coarseness));
        if (_coarse == null || size != _coarseSize)
        {
            _coarse?.Dispose();
            (_coarse, _coarseSize) = (SKSurface.Create(new SKImageInfo(size.Width, size.Height)), size);
        }
        var canvas = _coarse.Canvas;
        canvas.Clear();
        canvas.SetMatrix(matrix.PostConcat(SKMatrix.CreateTranslation(-seen.Left, -seen.Top)).PostConcat(SKMatrix.CreateScale(1f / Coarseness, 1f / Coarseness)));
        DrawTurned(canvas, rays, centre, radius, turn, enlarged, null);
        return _coarse.Snapshot();
    }

    private static void DrawTurned(SKCanvas canvas, SKImage rays, Vector2 centre, float radius, float turn, SKSamplingOptions sampling, SKPaint? paint)
    {
        canvas.Translate(centre.X, centre.Y);
        canvas.RotateDegrees(turn);
        canvas.DrawImage(rays, new SKRect(-radius, -radius, radius, radius), sampling, paint);
    }

    private static SKImage Paint(params SKColor[] colours)
    {
        using var surface = SKSurface.Create(new SKImageInfo(2 * Reach, 2 * Reach));
        using var wedges = MakeWedges();
        using var shader = SKShader.CreateRadialGradient(new SKPoint(0, 0), 1, colours, [0, 0.45f, 1], SKShaderTileMode.Clamp);
        using var light = new SKPaint { IsAntialias = true, Shader = shader };
        surface.Canvas.Translate(Reach, Reach);
        surface.Canvas.Scale(Reach);
        surface.Canvas.DrawPath(wedges, light);
        // The sun itself: without it the rays meet in a hard star.
        using var glow = SKShader.CreateRadialGradient(new SKPoint(0, 0), Glow, [colours[0], colours[0].WithAlpha(0)], SKShaderTileMode.Clamp);
        light.Shader = glow;
        surface.Canvas.DrawCircle(0, 0, Glow, light);
        return surface.Snapshot();
    }

    /// <summary>They reach one unit far.</summary>
    internal static SKPath MakeWedges()
    {
        using var builder = new SKPathBuilder();
        for (var i = 0; i < Count; i++)
        {
            // Wide and narrow ones in turn look less like a wheel.
            var middle = i * MathF.Tau / Count;
            var half = MathF.PI / Count * (i % 2 == 0 ? 0.62f : 0.4f);
            builder.MoveTo(0, 0);
            builder.LineTo(MathF.Cos(middle - half), MathF.Sin(middle - half));
            builder.LineTo(MathF.Cos(middle + half), MathF.Sin(middle + half));
            builder.Close();
        }
        return builder.Detach();
    }

    public void Dispose()
    {
        _golden?.Dispose();
        _pale?.Dispose();
        _coarse?.Dispose();
    }
}
