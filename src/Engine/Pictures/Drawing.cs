using System.Numerics;
using SkiaSharp;

namespace Brimvale.Engine;

/// <summary>
/// A drawing of content/art, held as pixels for the sizes at which it is seen. Counts in design pixels around its ground point
/// or centre.
/// </summary>
public sealed class Drawing
{
    /// <summary>After so many frames at a new size the drawing is made for it; until then (a motion, a resize) the nearest serves.</summary>
    private const int SteadyFrames = 4;

    private static readonly SKSamplingOptions smooth = new(SKFilterMode.Linear);

    private readonly PictureLibrary _library;
    private readonly List<Raster> _rasters = [];
    private readonly Matrix3x2[] _rest;
    private float _askedScale;
    private int _askedFrames;
    private long _askedFrame;
    private bool _isMaking;

    internal Drawing(PictureLibrary library, DrawingRecord record, bool isMissing)
    {
        _library = library;
        Record = record;
        IsMissing = isMissing;
        _rest = new Matrix3x2[record.Parts.Length];
        for (var i = 0; i < _rest.Length; i++)
        {
            var part = record.Parts[i];
            var own = Matrix3x2.CreateRotation(part.Turn * (MathF.PI / 180)) * Matrix3x2.CreateTranslation(part.Pivot);
            _rest[i] = part.Parent < 0 ? own : own * _rest[part.Parent];
        }
    }

    public string Name => Record.Name;

    /// <summary>What the drawing covers around its origin.</summary>
    public SKRect Bounds => Record.Bounds;

    public bool IsMissing { get; }

    internal DrawingRecord Record { get; }

    internal bool HasNoPixels => _rasters.Count == 0;

    /// <summary>Draws at the drawing's own size, its ground point or centre on the object's origin.</summary>
    public void Draw(Painter painter, SKPaint? paint = null) => Draw(painter, 1, Vector2.Zero, paint);

    /// <summary>Draws as large as fits into the area, in its middle.</summary>
    public void Draw(Painter painter, SKRect area, SKPaint? paint = null)
    {
        if (Bounds.Width <= 0 || Bounds.Height <= 0) return;
        var size = MathF.Min(area.Width / Bounds.Width, area.Height / Bounds.Height);
        Draw(painter, size, new Vector2(area.MidX - Bounds.MidX * size, area.MidY - Bounds.MidY * size), paint);
    }

    public void Draw(Painter painter, float size, Vector2 origin, SKPaint? paint = null)
    {
        if (IsMissing || size <= 0) return;
        if (RasterFor(painter, size) is not { } raster) return;
        paint ??= _library.Paint(painter.Alpha);
        var canvas = painter.Canvas;
        var turned = false;
        for (var i = 0; i < _rest.Length; i++)
        {
            var part = Record.Parts[i];
            if (part.Length == 0 || part.IsHidden) continue;
            var target = raster.Target(i);
            if (_rest[i].M12 == 0)
            {
                if (turned) canvas.SetMatrix(Painter.ToSkia(painter.Matrix));
                turned = false;
                target.Offset(_rest[i].M31, _rest[i].M32);
                target = new SKRect(target.Left * size + origin.X, target.Top * size + origin.Y, target.Right * size + origin.X, target.Bottom * size + origin.Y);
            }
            else
            {
                canvas.SetMatrix(Painter.ToSkia(_rest[i] * Matrix3x2.CreateScale(size) * Matrix3x2.CreateTranslation(origin) * painter.Matrix));
                turned = true;
            }
            canvas.DrawImage(raster.Image, raster.Source(i), target, smooth, paint);
        }
        if (turned) canvas.SetMatrix(Painter.ToSkia(painter.Matrix));
    }

    /// <summary>The drawing's pixels for the size at which the painter shows it; missing while the library collects what it lacks.</summary>
    internal Raster? RasterFor(Painter painter, float size)
    {
        var scale = painter.Scale * size;
        var frame = _library.Frame;
        Raster? best = null;
        for (var i = _rasters.Count - 1; i >= 0; i--)
        {
            var raster = _rasters[i];
            if (!raster.TryMoveTo(painter.Gpu))
            {
                raster.Dispose();
                _rasters.RemoveAt(i);
            }
            else if (MathF.Abs(raster.Scale - scale) <= scale * 0.01f)
            {
                raster.LastFrame = frame;
                return raster;
            }
            else if (best == null || (best.Scale < scale ? raster.Scale > best.Scale : raster.Scale >= scale && raster.Scale < best.Scale))
            {
                best = raster;
            }
        }
        if (best == null || _library.IsSharpAtOnce)
        {
            // What grows out of nothing is made for its full size at once.
            var full = _library.WindowScale;
            if (scale < full / 2 && !_library.IsSharpAtOnce) scale = full;
            if (_library.Postpones(this, scale)) return null;
            best = Raster.Make(_library.File, Record, scale);
            best.TryMoveTo(painter.Gpu);
            _rasters.Add(best);
        }
        else
        {
            Ask(scale, frame);
        }
        best.LastFrame = frame;
        return best;
    }

    private void Ask(float scale, long frame)
    {
        if (_isMaking || frame == _askedFrame) return;
        _askedFrames = MathF.Abs(scale - _askedScale) <= scale * 0.001f && frame == _askedFrame + 1 ? _askedFrames + 1 : 0;
        (_askedScale, _askedFrame) = (scale, frame);
        if (_askedFrames >= SteadyFrames) Make(scale);
    }

    /// <summary>Takes pixels that were made elsewhere.</summary>
    internal void Take(Raster raster)
    {
        raster.LastFrame = _library.Frame;
        _rasters.Add(raster);
    }

    /// <summary>Nobody awaits it, so that a failure reaches the loop, which logs it.</summary>
    private async void Make(float scale)
    {
        _isMaking = true;
        try
        {
            var (file, record) = (_library.File, Record);
            var raster = await Background.Run(() => Raster.Make(file, record, scale));
            if (_library.IsDisposed) raster.Dispose();
            else Take(raster);
        }
        finally
        {
            _isMaking = false;
        }
    }

    /// <summary>Lets go of pixels that nothing has shown since a frame.</summary>
    internal void Drop(long before)
    {
        for (var i = _rasters.Count - 1; i >= 0; i--)
        {
            if (_rasters[i].LastFrame >= before) continue;
            _rasters[i].Dispose();
            _rasters.RemoveAt(i);
        }
    }
}
