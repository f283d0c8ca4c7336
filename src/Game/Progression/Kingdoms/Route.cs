using SkiaSharp;

namespace Brimvale;

/// <summary>The dotted way of a ship, in pixels of its object. It hangs through by so much.</summary>
public sealed class Route(Vector2 from, Vector2 to, float sag, SKColor colour) : Component, IDisposable
{
    private const int Dots = 7;
    private const float Radius = 7;

    private readonly SKPaint _paint = new() { IsAntialias = true };

    /// <summary>From 0 to 1 along the way.</summary>
    public Vector2 At(float way)
    {
        var middle = (from + to) / 2 + new Vector2(0, 2 * sag);
        return Vector2.Lerp(Vector2.Lerp(from, middle, way), Vector2.Lerp(middle, to, way), way);
    }

    protected override void Draw(Painter painter)
    {
        for (var i = 0; i < Dots; i++)
        {
            var place = At(i / (Dots - 1f));
            _paint.Color = Tone.Outline.WithAlpha((byte)(255 * painter.Alpha));
            painter.Canvas.DrawCircle(place.X, place.Y, Radius + 4, _paint);
            _paint.Color = colour.WithAlpha((byte)(colour.Alpha * painter.Alpha));
            painter.Canvas.DrawCircle(place.X, place.Y, Radius, _paint);
        }
    }

    protected override void OnDestroyed() => Dispose();

    public void Dispose() => _paint.Dispose();
}
