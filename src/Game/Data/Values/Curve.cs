using System.Text.Json.Serialization;

namespace Brimvale;

/// <summary>
/// A tuning curve through points in rising order of X: straight between them, level before the first and after the last.
/// </summary>
[JsonConverter(typeof(CurveConverter))]
public sealed class Curve(params Vector2[] points)
{
    public IReadOnlyList<Vector2> Points => points;

    public float Evaluate(float x)
    {
        if (points.Length == 0) return 0;
        if (x <= points[0].X) return points[0].Y;
        for (var i = 1; i < points.Length; i++)
        {
            var (from, to) = (points[i - 1], points[i]);
            if (x < to.X) return from.Y + (to.Y - from.Y) * (x - from.X) / (to.X - from.X);
        }
        return points[^1].Y;
    }
}
