using SkiaSharp;

namespace Brimvale;

/// <summary>Darkness over its box, as strong as the box is opaque.</summary>
public sealed class Black : Component
{
    protected override void Draw(Painter painter)
    {
        using var paint = new SKPaint { Color = SKColors.Black.WithAlpha((byte)(painter.Alpha * 255)) };
        painter.Canvas.DrawRect(((Box)Object).Area, paint);
    }
}
