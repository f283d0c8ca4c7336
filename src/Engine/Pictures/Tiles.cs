using System.Numerics;

namespace Brimvale.Engine;

/// <summary>
/// Repeats a drawing for as far as can be seen, so that a wide window ends nowhere. A step of 0 doesn't repeat in that direction.
/// </summary>
public sealed class Tiles(string picture, Vector2 step) : Component
{
    private Drawing? _drawing;

    /// <summary>Design pixels a second by which the whole drifts to the right.</summary>
    public float Drift { get; init; }

    /// <summary>Nothing stands above the object.</summary>
    public bool OnlyDown { get; init; }

    protected internal override void Draw(Painter painter)
    {
        _drawing ??= PictureLibrary.Current.Get(picture);
        var seen = painter.Canvas.LocalClipBounds;
        var bounds = _drawing.Bounds;
        var shift = step.X > 0 ? (float)(Time.Now * Drift % step.X) : 0;
        var (firstX, lastX) = Range(seen.Left - shift, seen.Right - shift, bounds.Left, bounds.Right, step.X);
        var (firstY, lastY) = Range(seen.Top, seen.Bottom, bounds.Top, bounds.Bottom, step.Y);
        if (OnlyDown) firstY = Math.Max(0, firstY);
        for (var y = firstY; y <= lastY; y++)
            for (var x = firstX; x <= lastX; x++)
                _drawing.Draw(painter, 1, new Vector2(x * step.X + shift, y * step.Y));
    }

    private static (int First, int Last) Range(float from, float to, float start, float end, float step) =>
        step <= 0 ? (0, 0) : ((int)MathF.Ceiling((from - end) / step), (int)MathF.Floor((to - start) / step));
}
