using SkiaSharp;

namespace Brimvale;

/// <summary>A round picture in a dark ring, of which a part shines.</summary>
public sealed class FaceRing : Component
{
    public const float Radius = 89;

    private const float Face = 72;

    /// <summary>The pictures have a square frame of their own, which stays out of the ring.</summary>
    private const float Zoom = 1.5f;

    private static readonly SKPaint ready = Line(Tone.Gold);
    private static readonly SKPaint striking = Line(new(0xff6fe3ff));
    private static readonly SKPaint resting = Line(new(0xff9a8fb5));

    public string Picture { get; set; } = "icons/question";

    /// <summary>The whole ring glows.</summary>
    public bool IsReady { get; set; }

    /// <summary>Colours sleep too.</summary>
    public bool IsResting { get; set; }

    /// <summary>The shining part, from 0 to 1.</summary>
    public float Value { get; set; }

    protected override void Draw(Painter painter)
    {
        var canvas = painter.Canvas;
        if (IsReady) canvas.DrawCircle(0, 0, Radius + 12, painter.Plain(Tone.Gold.WithAlpha(90)));
        canvas.DrawCircle(0, 6, Radius, painter.Plain(new(0x702a1038)));
        canvas.DrawCircle(0, 0, Radius, painter.Plain(Tone.Ink));
        const float Middle = (Radius + Face) / 2;
        var line = IsReady ? ready : IsResting ? resting : striking;
        canvas.DrawArc(new SKRect(-Middle, -Middle, Middle, Middle), -90, 360 * (IsReady ? 1 : Value), false, line);
        canvas.Save();
        painter.ClipRound(new SKRect(-Face, -Face, Face, Face), Face);
        var bounds = PictureLibrary.Current.Get(Picture).Bounds;
        PictureLibrary.Draw(painter, Picture, new SKRect(Zoom * bounds.Left, Zoom * bounds.Top, Zoom * bounds.Right, Zoom * bounds.Bottom),
            IsResting ? new(0xff9a90b0) : SKColors.White);
        canvas.Restore();
    }

    private static SKPaint Line(SKColor color) => new() { IsAntialias = true, Style = SKPaintStyle.Stroke, StrokeCap = SKStrokeCap.Round, StrokeWidth = 11, Color = color };
}
