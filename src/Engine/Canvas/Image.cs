using System.Numerics;
using SkiaSharp;

namespace Brimvale.Engine;

/// <summary>A picture in its box: interface parts stretch over it with unharmed corners, others show whole in its middle.</summary>
public class Image : Component, IContent
{
    private string _picture;

    public Image(string picture) => _picture = picture;

    /// <summary>Its path in content/art, such as "icons/coin"; empty shows nothing.</summary>
    public string Picture
    {
        get => _picture;
        set
        {
            if (_picture == value) return;
            _picture = value;
            Box?.ContentChanged();
        }
    }

    /// <summary>Multiplied with the picture's colours.</summary>
    public SKColor Tint { get; set; } = SKColors.White;

    /// <summary>Fills the whole box and cuts off what reaches beyond.</summary>
    public bool Covers { get; set; }

    /// <summary>As wide as the box, and standing on its lower edge: what is higher sticks out above.</summary>
    public bool SticksOut { get; set; }

    bool IContent.IsGround => true;

    public Vector2 NaturalSize(float width)
    {
        if (_picture.Length == 0 || Covers) return Vector2.Zero;
        if (Slice.Find(_picture) is { } slice) return new Vector2(slice.IsPill ? 0 : slice.Size.Width, slice.Size.Height);
        var bounds = PictureLibrary.Current.Get(_picture).Bounds;
        return new Vector2(bounds.Width, bounds.Height);
    }

    protected internal override void Draw(Painter painter)
    {
        if (_picture.Length == 0 || Box is not { Area: { IsEmpty: false } area }) return;
        if (SticksOut && PictureLibrary.Current.Get(_picture).Bounds is { Width: > 0 } bounds) area.Top = area.Bottom - area.Width * bounds.Height / bounds.Width;
        if (Covers) DrawCovering(painter, area);
        else if (Slice.Find(_picture) != null) PictureLibrary.DrawSlice(painter, _picture, area, Tint);
        else PictureLibrary.Draw(painter, _picture, area, Tint);
    }

    private void DrawCovering(Painter painter, SKRect area)
    {
        var bounds = PictureLibrary.Current.Get(_picture).Bounds;
        if (bounds.Width <= 0 || bounds.Height <= 0) return;
        var size = Math.Max(area.Width / bounds.Width, area.Height / bounds.Height) * new Vector2(bounds.Width, bounds.Height);
        painter.Canvas.Save();
        painter.Canvas.ClipRect(area);
        PictureLibrary.Draw(painter, _picture, SKRect.Create(area.MidX - size.X / 2, area.MidY - size.Y / 2, size.X, size.Y), Tint);
        painter.Canvas.Restore();
    }
}
