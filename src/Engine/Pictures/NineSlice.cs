using System.Numerics;
using SkiaSharp;

namespace Brimvale.Engine;

/// <summary>An interface part stretched to a size, its middle on the object's origin; for the world. Canvases have images.</summary>
public class NineSlice(string picture, Vector2 size) : Component
{
    public string Picture { get; set; } = picture;

    public Vector2 Size { get; set; } = size;

    public SKColor Tint { get; set; } = SKColors.White;

    protected internal override void Draw(Painter painter) =>
        PictureLibrary.DrawSlice(painter, Picture, SKRect.Create(-Size.X / 2, -Size.Y / 2, Size.X, Size.Y), Tint);
}
