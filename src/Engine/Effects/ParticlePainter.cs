/*
 * Paints a layer's particles in the order of the span, taking place, size and fading from each
 * particle's age. Pictures and paper are drawn around the origin under a matrix of their own,
 * while puffs, rings and rays are drawn at their place under the layer's matrix. The two paints
 * are kept between calls, so each use sets its colour, and for rings the width, just before
 * drawing.
 */
using System.Numerics;
using SkiaSharp;

namespace Brimvale.Engine;

/// <summary>Draws flying things; one for all layers of a game.</summary>
internal sealed class ParticlePainter : IDisposable
{
    private static readonly SKSamplingOptions smooth = new(SKFilterMode.Linear);

    private readonly SKPaint _fill = new() { IsAntialias = true };
    private readonly SKPaint _line = new() { IsAntialias = true, IsStroke = true };

    public void Draw(Painter painter, ReadOnlySpan<Particle> particles)
    {
        if (particles.Length == 0) return;
        // True while the canvas holds a particle's own matrix. It starts false, so the canvas must
        // already stand at painter.Matrix on entry; a run of round shapes then needs no matrix
        // change.
        var turned = false;
        foreach (ref readonly var particle in particles)
        {
            // Progress is clamped to 0, so a waiting particle would otherwise show at its start.
            // Fly gives its eighth one an age of -0.35.
            if (particle.Age < 0) continue;
            var alpha = particle.Alpha * painter.Alpha;
            var place = particle.Place;
            var size = particle.SizeNow;
            switch (particle.Shape)
            {
                case ParticleShape.Picture:
                    Stand(painter, place, particle, size);
                    // Picture is the enum's zero value: a particle made without a shape lands here
                    // and must carry a drawing.
                    DrawPicture(painter, particle.Picture!, size, alpha);
                    turned = true;
                    break;
                case ParticleShape.Paper:
                    // Scaled by 1, as the size goes into the rectangle: 20 gives 20 by 14.
                    Stand(painter, place, particle, 1);
                    _fill.Color = Faded(particle.Colour, alpha);
                    painter.Canvas.DrawRect(-size / 2, -size * 0.35f, size, size * 0.7f, _fill);
                    turned = true;
                    break;
                default:
                    if (turned) painter.Canvas.SetMatrix(Painter.ToSkia(painter.Matrix));
                    turned = false;
                    DrawRound(painter, particle, place, size, alpha);
                    break;
            }
        }
        if (turned) painter.Canvas.SetMatrix(Painter.ToSkia(painter.Matrix));
    }

    private void DrawRound(Painter painter, in Particle particle, Vector2 place, float size, float alpha)
    {
        switch (particle.Shape)
        {
            case ParticleShape.Puff:
                _fill.Color = Faded(particle.Colour, alpha * 0.85f);
                painter.Canvas.DrawCircle(place.X, place.Y, size, _fill);
                break;
            case ParticleShape.Ring:
                _line.Color = Faded(particle.Colour, alpha);
                // Thins from 18 at birth through 10 at half its life to 2.
                _line.StrokeWidth = 16 * (1 - particle.Progress) + 2;
                painter.Canvas.DrawCircle(place.X, place.Y, size, _line);
                break;
            default:
                Runtime.Current.Services.Get<RayPainter>().Draw(painter, place, size, particle.Turn + particle.Spin * particle.Age, alpha);
                break;
        }
    }

    /// <summary>Coins in an arc show their edge as they spin; everything else turns in the plane.</summary>
    private static void Stand(Painter painter, Vector2 place, in Particle particle, float size)
    {
        var turn = (particle.Turn + particle.Spin * particle.Age) * (MathF.PI / 180);
        // At 60 degrees a coin is half as wide; the floor of 0.15 keeps it visible edge-on at 90.
        var matrix = particle.IsArc
            ? Matrix3x2.CreateScale(MathF.Max(0.15f, MathF.Abs(MathF.Cos(turn))) * size, size)
            : Matrix3x2.CreateScale(size) * Matrix3x2.CreateRotation(turn);
        // Set after scale and turn, so that neither moves the place.
        matrix.Translation = place;
        painter.Canvas.SetMatrix(Painter.ToSkia(matrix * painter.Matrix));
    }

    private static void DrawPicture(Painter painter, Drawing drawing, float size, float alpha)
    {
        if (drawing.IsMissing) return;
        if (drawing.RasterFor(painter, size) is not { } raster) return;
        var paint = PictureLibrary.Current.Paint(alpha);
        for (var i = 0; i < drawing.Record.Parts.Length; i++)
        {
            if (drawing.Record.Parts[i] is { Length: > 0, IsHidden: false })
                painter.Canvas.DrawImage(raster.Image, raster.Source(i), raster.Target(i), smooth, paint);
        }
    }

    /// <summary>
    /// Scales the colour's own alpha, so 128 at 0.5 gives 64; the clamp keeps the cast within a
    /// byte.
    /// </summary>
    private static SKColor Faded(SKColor colour, float alpha) => colour.WithAlpha((byte)(colour.Alpha * Math.Clamp(alpha, 0, 1)));

    public void Dispose()
    {
        _fill.Dispose();
        _line.Dispose();
    }
}
