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
        Runtime.Current.Services.Get<RayPainter>().Draw(painter.Canvas, Vector2.Zero, Radius, (float)(Time.Now * Speed % 360), painter.Alpha, IsPale);
}

internal sealed class RayPainter : IDisposable
{
    private const int Count = 12;

    private readonly SKPath _wedges = MakeWedges();
    private readonly SKPaint _golden = Light(new SKColor(0xe6fff3c4), new SKColor(0x80ffe27a), new SKColor(0x00ffd24a));
    private readonly SKPaint _pale = Light(new SKColor(0x90fffbe0), new SKColor(0x38ffffff), new SKColor(0x30ffffff));

    public void Draw(SKCanvas canvas, Vector2 centre, float radius, float turn, float alpha, bool isPale = false)
    {
        var light = isPale ? _pale : _golden;
        canvas.Save();
        canvas.Translate(centre.X, centre.Y);
        canvas.RotateDegrees(turn);
        canvas.Scale(radius);
        light.Color = SKColors.White.WithAlpha((byte)(Math.Clamp(alpha, 0, 1) * 255));
        canvas.DrawPath(_wedges, light);
        canvas.Restore();
    }

    private static SKPaint Light(params SKColor[] colours) => new()
    {
        IsAntialias = true,
        Shader = SKShader.CreateRadialGradient(new SKPoint(0, 0), 1, colours, [0, 0.45f, 1], SKShaderTileMode.Clamp),
    };

    private static SKPath MakeWedges()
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
        _wedges.Dispose();
        _golden.Dispose();
        _pale.Dispose();
    }
}
