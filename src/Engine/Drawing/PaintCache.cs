using System.Numerics;
using SkiaSharp;

namespace Brimvale.Engine;

/// <summary>Something painted by code that changes seldom.</summary>
internal interface IPainting
{
    /// <summary>Paints in design pixels around the object's origin.</summary>
    void Paint(SKCanvas canvas);
}

/// <summary>A painting as one finished picture, made anew only when it is told to forget it, or the size or the window's scale changes.</summary>
internal sealed class PaintCache
{
    private static readonly SKSamplingOptions smooth = new(SKFilterMode.Linear);

    private SKImage? _image;
    private SKSize _size;
    private float _scale;
    private Matrix3x2 _lastMatrix;

    public void Forget()
    {
        _image?.Dispose();
        _image = null;
    }

    /// <summary>Draws the painting, which covers the area around the object's origin. Soft ones do with less detail.</summary>
    public void Draw(Painter painter, SKRect area, IPainting painting, float detail = 1)
    {
        // While an object grows or shrinks its picture is stretched; at rest it is made for the exact scale.
        var isAtRest = painter.Matrix == _lastMatrix;
        var scale = painter.Scale * detail;
        var firstScale = isAtRest || painter.Scale > UsualScale * 1.05f ? scale : UsualScale * detail;
        if (painter.Preview is { } preview)
        {
            if (_image == null && painter.Sees(area)) preview.Add(this, area, firstScale, painting);
            return;
        }
        _lastMatrix = painter.Matrix;
        if (!painter.Sees(area)) return;
        if (_image == null) Make(area, firstScale, painting);
        else if (area.Size != _size || (isAtRest && MathF.Abs(scale - _scale) > 0.001f)) Make(area, scale, painting);
        if (_image == null) return;
        var (left, top) = (area.Left, area.Top);
        // Whole pixels keep what rests sharp.
        if (isAtRest && detail == 1 && painter.Matrix is { M12: 0, M21: 0 })
        {
            left = (MathF.Round(left * _scale + painter.Matrix.M31) - painter.Matrix.M31) / _scale;
            top = (MathF.Round(top * _scale + painter.Matrix.M32) - painter.Matrix.M32) / _scale;
        }
        var target = SKRect.Create(left, top, _image.Width / _scale, _image.Height / _scale);
        painter.Canvas.DrawImage(_image, target, smooth, painter.Faded(painter.Alpha));
    }

    private static float UsualScale => Runtime.Current.Screen.Height / 1920f;

    private void Make(SKRect area, float scale, IPainting painting)
    {
        using var sheet = Sheet(area, scale);
        if (sheet != null) painting.Paint(sheet.Canvas);
        Take(sheet?.Snapshot(), area.Size, scale);
    }

    /// <summary>Takes the picture that was made on a sheet.</summary>
    public void Take(SKImage? image, SKSize size, float scale)
    {
        Forget();
        (_image, _size, _scale) = (image, size, scale);
    }

    /// <summary>Room for a painting of that area, around the object's origin. None where there is nothing to paint.</summary>
    public static SKSurface? Sheet(SKRect area, float scale)
    {
        if (area.IsEmpty || scale <= 0) return null;
        var sheet = SKSurface.Create(new SKImageInfo((int)MathF.Ceiling(area.Width * scale), (int)MathF.Ceiling(area.Height * scale)));
        sheet?.Canvas.Scale(scale);
        sheet?.Canvas.Translate(-area.Left, -area.Top);
        return sheet;
    }
}

/// <summary>Fills its box with something painted by code, once for each size.</summary>
public abstract class Painted : Component, IPainting
{
    private readonly PaintCache _cache = new();

    /// <summary>How far the painting reaches beyond the box.</summary>
    protected virtual float Overhang => 0;

    /// <summary>Below 1 for large soft grounds, which are painted the faster for it.</summary>
    protected virtual float Detail => 1;

    /// <summary>Paints the box in design pixels around its origin.</summary>
    protected abstract void Paint(SKCanvas canvas, SKRect area);

    /// <summary>Paints anew at the next picture.</summary>
    protected void Repaint() => _cache.Forget();

    void IPainting.Paint(SKCanvas canvas) => Paint(canvas, Box!.Area);

    protected internal override void Draw(Painter painter)
    {
        if (Box is not { Area: { IsEmpty: false } area }) return;
        area.Inflate(Overhang, Overhang);
        _cache.Draw(painter, area, this, Detail);
    }

    protected internal override void OnDisabled() => _cache.Forget();

    protected internal override void OnDestroyed() => _cache.Forget();
}
