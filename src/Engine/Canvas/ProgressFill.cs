using SkiaSharp;

namespace Brimvale.Engine;

/// <summary>The fill of a bar: a stretched interface part from the left end of its box as far as the value goes.</summary>
public sealed class ProgressFill(string picture) : Component
{
    public string Picture { get; set; } = picture;

    public SKColor Tint { get; set; } = SKColors.White;

    /// <summary>From 0 to 1.</summary>
    public float Value { get; set; }

    /// <summary>Runs to a value, dropping the way there that went before.</summary>
    public Tween RunTo(float value, float seconds = 0.4f)
    {
        Motion.Cancel(Object);
        return Object.Value(Value, value, seconds, now => Value = now).With(Ease.OutCubic);
    }

    protected internal override void Draw(Painter painter)
    {
        if (Box is not { Area: { IsEmpty: false } area } || Value <= 0) return;
        var right = area.Left + area.Width * Math.Min(Value, 1);
        // A small value shows the round end coming in from the left.
        var left = Math.Min(area.Left, right - area.Height);
        painter.Canvas.Save();
        if (left < area.Left) painter.ClipRound(area, area.Height / 2);
        PictureLibrary.DrawSlice(painter, Picture, new SKRect(left, area.Top, right, area.Bottom), Tint);
        painter.Canvas.Restore();
    }
}
