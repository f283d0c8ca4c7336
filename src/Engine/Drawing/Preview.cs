using SkiaSharp;

namespace Brimvale.Engine;

/// <summary>
/// What the next picture shows for the first time: the scene is looked through without painting, then all that is missing is made on all cores
/// at once. Otherwise a new screen would paint its texts and grounds one after the other.
/// </summary>
internal sealed class Preview
{
    private readonly List<(PaintCache Owner, SKPicture Strokes, SKRect Area, float Scale)> _missing = [];

    /// <summary>The strokes are written down here, since whoever paints knows only the game's thread; their pixels can be made on any.</summary>
    public void Add(PaintCache owner, SKRect area, float scale, IPainting painting)
    {
        using var recorder = new SKPictureRecorder();
        painting.Paint(recorder.BeginRecording(area));
        _missing.Add((owner, recorder.EndRecording(), area, scale));
    }

    public void Make()
    {
        var images = new SKImage?[_missing.Count];
        Parallel.For(0, images.Length, i =>
        {
            using var sheet = PaintCache.Sheet(_missing[i].Area, _missing[i].Scale);
            sheet?.Canvas.DrawPicture(_missing[i].Strokes);
            images[i] = sheet?.Snapshot();
        });
        for (var i = 0; i < images.Length; i++)
        {
            var (owner, strokes, area, scale) = _missing[i];
            owner.Take(images[i], area.Size, scale);
            strokes.Dispose();
        }
        _missing.Clear();
    }
}
