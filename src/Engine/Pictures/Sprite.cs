using System.Numerics;
using SkiaSharp;

namespace Brimvale.Engine;

/// <summary>Shows a drawing at its own size, its ground point or centre on the object's origin, or fitted into a given size.</summary>
public class Sprite : Component
{
    private string _picture;
    private Drawing? _drawing;

    public Sprite(string picture) => _picture = picture;

    /// <summary>Its path in content/art, such as "world/tree"; empty shows nothing.</summary>
    public string Picture
    {
        get => _picture;
        set
        {
            if (_picture == value) return;
            _picture = value;
            _drawing = null;
        }
    }

    /// <summary>Multiplied with the drawing's colours.</summary>
    public SKColor Tint { get; set; } = SKColors.White;

    /// <summary>When given, the drawing is made as large as fits and stands by <see cref="Anchor"/>.</summary>
    public Vector2? Size { get; set; }

    /// <summary>The point of <see cref="Size"/> that lies on the object's origin: (0,0) is its upper left, (1,1) its lower right.</summary>
    public Vector2 Anchor { get; set; } = new(0.5f);

    public Flash Flash { get; } = new();

    protected internal override void Draw(Painter painter)
    {
        if (_picture.Length == 0) return;
        _drawing ??= PictureLibrary.Current.Get(_picture);
        var paint = PictureLibrary.Current.Paint(painter.Alpha, Tint, Flash.Filter);
        if (Size is { } size) _drawing.Draw(painter, SKRect.Create(-Anchor.X * size.X, -Anchor.Y * size.Y, size.X, size.Y), paint);
        else _drawing.Draw(painter, paint);
    }
}
