using SkiaSharp;

namespace Brimvale;

/// <summary>Darkens the picture around the one thing that matters now.</summary>
public sealed class Spotlight : Component, IDisposable
{
    private const float Radius = 128;
    private const float Rim = 34;
    private const float Far = 3000;
    private const float Seconds = 0.35f;

    private static readonly SKColor night = new(0xa82a1038);
    private static readonly SKColor gold = new(0xffffe27a);

    private readonly SKPaint _paint = new() { IsAntialias = true, Style = SKPaintStyle.Stroke };
    private float _strength;

    public bool IsOn { get; set; }

    /// <summary>Half the width of what it shows. For a wide button the circle grows longer, so that its words can be read.</summary>
    public float Reach { get; set; }

    protected override void OnDestroyed() => Dispose();

    public void Dispose() => _paint.Dispose();

    protected override void OnFrame() => _strength = Math.Clamp(_strength + (IsOn ? 1 : -1) * Time.UnscaledDelta / Seconds, 0, 1);

    protected override void Draw(Painter painter)
    {
        if (_strength <= 0) return;
        var breath = 4 * MathF.Sin((float)(Time.Real % 1000) * 4);
        var radius = Radius + (1 - Ease.OutCubic(_strength)) * 500;
        // One line so broad that it reaches beyond the window leaves just the hole.
        Ring(painter, radius + Far / 2, Far, night);
        Ring(painter, radius, 9, gold);
        Ring(painter, radius + 18 + breath, 4, gold.WithAlpha(150));
        Ring(painter, radius + 34 + 2 * breath, 3, gold.WithAlpha(80));
    }

    private void Ring(Painter painter, float radius, float width, SKColor color)
    {
        _paint.StrokeWidth = width;
        _paint.Color = color.WithAlpha((byte)(color.Alpha * _strength));
        var half = radius + Math.Max(0, Reach + Rim - Radius);
        painter.Canvas.DrawRoundRect(new SKRect(-half, -radius, half, radius), radius, radius, _paint);
    }
}
