using System.Numerics;
using SkiaSharp;

namespace Brimvale.Engine;

/// <summary>Puts the parts of a figure where its clip wants them at the moment, and draws them.</summary>
internal sealed class FigurePainter
{
    private static readonly SKSamplingOptions smooth = new(SKFilterMode.Linear);

    private Drawing? _drawing;
    private PartPose[] _now = [];
    private PartPose[] _held = [];
    private Matrix3x2[] _places = [];
    private int _whole;
    private int _shownFace;
    private int _firstFace;
    private int _closedFace;
    private bool _isHeld;
    private bool _isSeen;

    /// <summary>The next clip is reached from the pose of this moment, if anybody sees it.</summary>
    public void Hold()
    {
        _isHeld = _isSeen && _now.Length > 0;
        if (_isHeld) Array.Copy(_now, _held, _now.Length);
    }

    /// <summary>Moves no part of a figure that is out of sight.</summary>
    public void Pose(Painter painter, PictureLibrary library, float size, Drawing skin, Playback playing, float blend, bool blinks)
    {
        _isSeen = true;
        if (playing.Clip is not { } clip)
        {
            Take(skin);
            return;
        }
        var (from, to, way) = clip.At(playing.Time, playing.Loops);
        var drawing = clip.Keys[from].Sprite is { } sprite ? library.Get(sprite) : skin;
        Take(drawing);
        var keys = clip.FitTo(drawing.Record);
        // Another drawing can't be reached by moving parts: hold until it comes.
        if (clip.Keys[to].Sprite != clip.Keys[from].Sprite) way = 0;
        var (start, end) = (keys[from].Parts, keys[to].Parts);
        var blends = _isHeld && blend < 1;
        _isSeen = blends || painter.Sees(AreaOf(drawing, PartPose.Between(start[_whole], end[_whole], way), size));
        if (!_isSeen) return;
        for (var i = 0; i < _now.Length; i++) _now[i] = PartPose.Between(start[i], end[i], way);
        if (blends)
        {
            for (var i = 0; i < _now.Length; i++) _now[i] = PartPose.Between(_held[i], _now[i], blend);
        }
        var face = keys[way > 0.5f ? to : from].Face;
        _shownFace = face == KeyPose.NoFace ? _firstFace : face;
        if (blinks && _closedFace != KeyPose.NoFace) _shownFace = _closedFace;
    }

    private void Take(Drawing drawing)
    {
        if (_drawing == drawing) return;
        _drawing = drawing;
        var parts = drawing.Record.Parts;
        // Skins of one rig share their parts: a blend may go on.
        _isHeld &= _held.Length == parts.Length + 1;
        if (_now.Length != parts.Length + 1)
        {
            _now = new PartPose[parts.Length + 1];
            _held = new PartPose[parts.Length + 1];
            _places = new Matrix3x2[parts.Length + 1];
        }
        for (var i = 0; i < parts.Length; i++) _now[i] = PartPose.Still with { Turn = parts[i].Turn };
        _now[^1] = PartPose.Still;
        _whole = Array.FindIndex(parts, part => part.Name == "figure");
        if (_whole < 0) _whole = parts.Length;
        _firstFace = Array.FindIndex(parts, part => IsFace(part) && !part.IsHidden);
        // Only living faces blink; a chest has a closed one too.
        _closedFace = Array.Exists(parts, part => part.Name == "head") ? Array.FindIndex(parts, part => part.Name == "face_closed") : KeyPose.NoFace;
        _shownFace = _firstFace;
    }

    private static bool IsFace(PartRecord part) => part.Name.StartsWith("face_", StringComparison.Ordinal);

    public void Draw(Painter painter, PictureLibrary library, float size, SKColor tint, SKColorFilter? filter)
    {
        if (!_isSeen || _drawing is not { IsMissing: false } drawing) return;
        var area = AreaOf(drawing, _now[_whole], size);
        if (!painter.Sees(area)) return;
        var parts = drawing.Record.Parts;
        if (drawing.RasterFor(painter, size) is not { } raster) return;
        var canvas = painter.Canvas;
        // Parts lie over each other: a figure fades as one.
        var fades = painter.Alpha < 1 && parts.Length > 1;
        if (fades) canvas.SaveLayer(area, library.Paint(painter.Alpha));
        var paint = library.Paint(fades ? 1 : painter.Alpha, tint, filter);
        _places[^1] = _now[^1].On(Vector2.Zero) * Matrix3x2.CreateScale(size) * painter.Matrix;
        for (var i = 0; i < parts.Length; i++)
        {
            var part = parts[i];
            var parent = part.Parent < 0 ? _places[^1] : _places[part.Parent];
            // A face that doesn't show hides what it carries by having no size.
            var isShown = IsFaceShown(part, i);
            _places[i] = isShown ? _now[i].On(part.Pivot) * parent : default;
            if (part.Length == 0 || !isShown || _places[i].M11 == 0 && _places[i].M12 == 0) continue;
            canvas.SetMatrix(Painter.ToSkia(_places[i]));
            canvas.DrawImage(raster.Image, raster.Source(i), raster.Target(i), smooth, paint);
        }
        canvas.SetMatrix(Painter.ToSkia(painter.Matrix));
        if (fades) canvas.Restore();
    }

    /// <summary>As far as its parts can reach when the whole stands so.</summary>
    private static SKRect AreaOf(Drawing drawing, PartPose whole, float size)
    {
        var reach = MathF.Max(drawing.Bounds.Width, drawing.Bounds.Height) * size;
        return SKRect.Create(whole.Shift.X * size - reach, whole.Shift.Y * size - reach * 1.5f, reach * 2, reach * 2.5f);
    }

    private bool IsFaceShown(PartRecord part, int index) => IsFace(part) ? index == _shownFace : !part.IsHidden;
}
