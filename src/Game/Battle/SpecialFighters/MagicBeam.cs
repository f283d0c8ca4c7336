using SkiaSharp;

namespace Brimvale;

/// <summary>A bent beam that waves while it lasts. Grows out of its source and goes out from there.</summary>
public sealed class MagicBeam(BeamLook look) : Component
{
    private const int Steps = 18;
    private const float Wave = 9;
    private const float Outline = 10;

    private const int Sparks = 9;

    private static readonly SKPath spark = SKPath.ParseSvgPathData("M0,-13Q2,-2 13,0Q2,2 0,13Q-2,2 -13,0Q-2,-2 0,-13Z");

    /// <summary>Broader ones are fire, which needs no shine around it.</summary>
    private const float Widest = 40;

    private Vector2 _from;
    private Vector2 _bend;
    private Vector2 _to;
    private float _age = float.PositiveInfinity;
    private float _growth;
    private float _stay;

    private bool IsSeen => _age < 2 * _growth + _stay;

    public void Show(Vector2 from, Vector2 to, float growth, float stay)
    {
        (_from, _to, _growth, _stay, _age) = (from, to, growth, stay, 0);
        // Up and over, as a thrown thing would fly.
        _bend = new Vector2(float.Lerp(from.X, to.X, 0.75f), float.Lerp(from.Y, to.Y, 0.2f));
    }

    public void Hide() => _age = float.PositiveInfinity;

    protected override void OnFrame()
    {
        if (IsSeen) _age += Time.Delta;
    }

    protected override void Draw(Painter painter)
    {
        if (!IsSeen) return;
        var tip = Math.Min(_age / _growth, 1);
        var end = Math.Clamp((_age - _growth - _stay) / _growth, 0, 1);
        if (look.End < Widest) Fill(painter, look.Light.WithAlpha(80), end, tip, 3, Outline);
        Fill(painter, look.Edge, end, tip, 1, Outline);
        Fill(painter, look.Light, end, tip, 1, 0);
        Fill(painter, look.Heart, end, tip, 0.45f, 0);
        for (var i = 0; i < Sparks; i++)
        {
            var way = (i + 0.5f) / Sparks;
            if (way > end && way < tip) DrawSpark(painter, i, way);
        }
    }

    /// <summary>They fly off to both sides, each at its own time.</summary>
    private void DrawSpark(Painter painter, int number, float way)
    {
        var flight = (_age * 1.6f + number * 0.37f) % 1;
        var (place, across) = At(way);
        place += across * ((number % 2 == 0 ? 1 : -1) * (look.End / 2 + 14 + 36 * flight));
        var canvas = painter.Canvas;
        canvas.Save();
        canvas.Translate(place.X, place.Y + 20 * flight);
        canvas.Scale(2.1f * MathF.Sin(MathF.PI * flight));
        canvas.DrawPath(spark, painter.Plain(look.Edge));
        canvas.Scale(0.62f);
        canvas.DrawPath(spark, painter.Plain(look.Heart));
        canvas.Restore();
    }

    private void Fill(Painter painter, SKColor color, float from, float to, float width, float more)
    {
        using var builder = new SKPathBuilder();
        for (var i = 0; i <= Steps; i++) Point(i, 1);
        for (var i = Steps; i >= 0; i--) Point(i, -1);
        builder.Close();
        using var path = builder.Detach();
        painter.Canvas.DrawPath(path, painter.Plain(color));

        void Point(int step, int side)
        {
            var way = float.Lerp(from, to, (float)step / Steps);
            var (place, across) = At(way);
            var half = (float.Lerp(look.Start, look.End, way * way) * width + more) / 2;
            // An end that has left its source is pointed.
            if (from > 0) half *= Math.Min((float)step / Steps * 3, 1);
            place += across * (side * half);
            if (step == 0 && side == 1) builder.MoveTo(place.X, place.Y);
            else builder.LineTo(place.X, place.Y);
        }
    }

    /// <summary>A place of the bent way and the direction across it.</summary>
    private (Vector2 Place, Vector2 Across) At(float way)
    {
        var (first, second) = (Vector2.Lerp(_from, _bend, way), Vector2.Lerp(_bend, _to, way));
        var along = Vector2.Normalize(second - first);
        var across = new Vector2(-along.Y, along.X);
        var wave = Wave * MathF.Sin(way * 9 - _age * 22) * MathF.Sin(way * MathF.PI);
        return (Vector2.Lerp(first, second, way) + across * wave, across);
    }
}
