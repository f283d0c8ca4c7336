using SkiaSharp;

namespace Brimvale;

/// <summary>The sea between the kingdoms, seen from above: it fills its box and goes far down.</summary>
public sealed class Sea : Painted
{
    private static readonly SKColor shallow = new(0xff45b8f2);
    private static readonly SKColor deep = new(0xff1d5fbb);

    protected override float Detail => 0.5f;

    protected override void Paint(SKCanvas canvas, SKRect area)
    {
        using var shader = SKShader.CreateLinearGradient(new SKPoint(0, area.Top), new SKPoint(0, area.Bottom), [shallow, deep], SKShaderTileMode.Clamp);
        using var paint = new SKPaint { IsAntialias = true, Shader = shader };
        canvas.DrawRect(area, paint);
        paint.Shader = null;
        paint.Color = SKColors.White.WithAlpha(18);
        // Sandbanks.
        canvas.DrawOval(area.Left, area.Top + 0.2f * area.Height, 0.5f * area.Width, 0.16f * area.Height, paint);
        canvas.DrawOval(area.Right, area.Top + 0.44f * area.Height, 0.42f * area.Width, 0.12f * area.Height, paint);
        canvas.DrawOval(area.Left + 0.1f * area.Width, area.Top + 0.72f * area.Height, 0.4f * area.Width, 0.1f * area.Height, paint);
    }
}

/// <summary>Small waves that rock all over a box. Where they stand depends on nothing but its size.</summary>
public sealed class Waves : Component, IDisposable
{
    private const float Across = 210;
    private const float Down = 118;
    private const float Sway = 9;

    private readonly SKPaint _paint = new()
    {
        IsAntialias = true, Style = SKPaintStyle.Stroke, StrokeWidth = 5, StrokeCap = SKStrokeCap.Round, Color = new SKColor(0x70d9f8ff),
    };

    private readonly SKPath _wave = SKPath.ParseSvgPathData("M-34,0q17,-9 34,0t34,0M-58,18q14,-7 28,0t28,0");

    protected override void Draw(Painter painter)
    {
        var (area, canvas, time) = (Box!.Area, painter.Canvas, (float)(Time.Real % 1000));
        _paint.Color = _paint.Color.WithAlpha((byte)(112 * painter.Alpha));
        for (var row = 0; (row + 0.5f) * Down < area.Height; row++)
        {
            for (var column = 0; column * Across < area.Width + Across; column++)
            {
                // Gaps and shifts that look like chance.
                var mark = (row * 7 + column * 13 + row * column) % 11;
                if (mark > 5) continue;
                canvas.Save();
                canvas.Translate(area.Left + column * Across + mark * 23 + Sway * MathF.Sin(time * 1.1f + mark), area.Top + (row + 0.5f) * Down + mark * 9);
                canvas.DrawPath(_wave, _paint);
                canvas.Restore();
            }
        }
    }

    protected override void OnDestroyed() => Dispose();

    public void Dispose()
    {
        _paint.Dispose();
        _wave.Dispose();
    }
}

/// <summary>Rocks on the water.</summary>
public sealed class Bobbing(float height, float seconds, float phase = 0) : Component
{
    private float _shift;

    protected override void OnFrame()
    {
        var shift = height * MathF.Sin(MathF.Tau * ((float)(Time.Real / seconds % 1) + phase));
        Object.Position += new Vector2(0, shift - _shift);
        _shift = shift;
    }
}
