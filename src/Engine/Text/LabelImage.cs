/*
 * Keeps a label's letters as one off-screen picture and draws that instead of the glyphs. Draw
 * checks whether the kept picture still suits the area and scale, has Make flow and paint the
 * layout if not, then lays the sprites over it. Make leaves the corner, scale and margin that
 * belong to its picture, so they change only together. A new text or style goes unnoticed here
 * until Forget is called.
 */
using System.Numerics;
using SkiaSharp;

namespace Brimvale.Engine;

/// <summary>A label as one finished picture, made anew only when the text, its place's size or the window's scale changes.</summary>
internal sealed class LabelImage
{
    private static readonly SKSamplingOptions Smooth = new(SKFilterMode.Linear);

    private SKImage? _image;
    private SKRect _area;
    private SKPoint _corner;
    private float _scale;
    private float _margin;
    /// <summary>
    /// Starts as all zeros, so the first draw normally counts as movement.
    /// </summary>
    private Matrix3x2 _lastMatrix;

    public void Forget()
    {
        _image?.Dispose();
        _image = null;
    }

    public void Draw(Painter painter, Label label, TextLayout layout, SKRect area)
    {
        // While a label grows or shrinks its picture is stretched; at rest it is made for the exact scale.
        var isAtRest = painter.Matrix == _lastMatrix;
        _lastMatrix = painter.Matrix;
        // Only the size is compared, so a label that merely moves keeps its picture. A first
        // picture made in motion gets at least the usual scale: one that pops up from 0.1 would
        // otherwise be stretched from a tiny bitmap.
        if (_image == null || area.Size != _area.Size || (isAtRest && MathF.Abs(painter.Scale - _scale) > 0.001f))
            Make(label, layout, area, _image == null && !isAtRest ? Math.Max(painter.Scale, UsualScale) : painter.Scale);
        _area = area;
        if (_image == null) return;
        var canvas = painter.Canvas;
        var left = area.Left + _corner.X;
        var top = area.Top + _corner.Y;
        var size = new SKSize(_image.Width / _scale, _image.Height / _scale);
        if (!painter.Sees(SKRect.Create(left, top, size.Width, size.Height))) return;
        // Whole pixels keep a resting text sharp.
        if (isAtRest && painter.Matrix is { M12: 0, M21: 0 })
        {
            // Rounds in window pixels, then goes back: left 10.3 at scale 2 and offset 0.5 is
            // 21.1, becomes 21 and returns as 10.25.
            left = (MathF.Round(left * _scale + painter.Matrix.M31) - painter.Matrix.M31) / _scale;
            top = (MathF.Round(top * _scale + painter.Matrix.M32) - painter.Matrix.M32) / _scale;
        }
        canvas.DrawImage(_image, SKRect.Create(left, top, size.Width, size.Height), Smooth, painter.Faded(painter.Alpha));
        if (layout.HasSprites) DrawSprites(painter, label, layout, new SKPoint(left + _margin, top + _margin));
    }

    private static void DrawSprites(Painter painter, Label label, TextLayout layout, SKPoint corner)
    {
        for (var i = 0; i < layout.Placed.Count; i++)
        {
            var (piece, place) = layout.Placed[i];
            if (piece.Run.Sprite < 0 || piece.Run.Sprite >= label.Sprites.Count) continue;
            // Around the middle of the capitals.
            var size = piece.Run.Style.Size * layout.Scale;
            var middle = corner.Y + place.Y * layout.Scale - size * Face.Middle;
            var height = size * TextLayout.SpriteSize;
            var area = SKRect.Create(corner.X + place.X * layout.Scale, middle - height / 2, piece.Width * layout.Scale, height);
            PictureLibrary.Draw(painter, label.Sprites[piece.Run.Sprite], area);
        }
    }

    private static float UsualScale => Runtime.Current.Screen.Height / 1920f;

    private void Make(Label label, TextLayout layout, SKRect area, float scale)
    {
        // Comes first so that the early returns below leave no outdated picture behind.
        Forget();
        layout.Flow(area.Width, area.Height, label.Wraps, label.Align);
        var fit = layout.Scale;
        var margin = _margin = TextPainter.Margin(label.Style, label.Size) * fit;
        var width = layout.Width * fit;
        var height = layout.Height * fit;
        if (width <= 0 || scale <= 0) return;
        // Relative to the area, so it outlasts a move. Centred text 100 wide in 200 with margin 5
        // starts at 45; text that fills the area gives a negative corner.
        _corner = new SKPoint(label.LineStart(area.Width - width) - margin, (area.Height - height) / 2 - margin);
        _scale = scale;
        var info = new SKImageInfo((int)MathF.Ceiling((width + 2 * margin) * scale), (int)MathF.Ceiling((height + 2 * margin) * scale));
        using var surface = SKSurface.Create(info);
        if (surface == null) return;
        // The margin already contains the fit, so it must be applied before the canvas shrinks by
        // it.
        surface.Canvas.Scale(scale);
        surface.Canvas.Translate(margin, margin);
        surface.Canvas.Scale(fit);
        TextPainter.Paint(surface.Canvas, layout, label.Style, label.Size);
        _image = surface.Snapshot();
    }
}
