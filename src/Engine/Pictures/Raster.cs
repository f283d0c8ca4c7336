using SkiaSharp;

namespace Brimvale.Engine;

/// <summary>All parts of a drawing as pixels on one image, made for one size on the screen.</summary>
internal sealed class Raster : IDisposable
{
    private const int Gap = 1;
    private const int Widest = 2048;

    private readonly SKRect[] _sources;
    private readonly SKRect[] _targets;
    private SKImage _image;

    private Raster(float scale, SKImage image, SKRect[] sources, SKRect[] targets) =>
        (Scale, _image, _sources, _targets) = (scale, image, sources, targets);

    /// <summary>Pixels of one design pixel.</summary>
    public float Scale { get; }

    /// <summary>The GPU that holds the image, if any.</summary>
    public GRContext? Gpu { get; private set; }

    public long LastFrame { get; set; }

    public SKImage Image => _image;

    /// <summary>Where a part lies on the image.</summary>
    public SKRect Source(int part) => _sources[part];

    /// <summary>Where that piece belongs, in design pixels around the part's pivot.</summary>
    public SKRect Target(int part) => _targets[part];

    /// <summary>Uses no state of a game: may run on any thread.</summary>
    public static Raster Make(ArtFile file, DrawingRecord drawing, float scale)
    {
        var parts = drawing.Parts;
        var sources = new SKRect[parts.Length];
        var targets = new SKRect[parts.Length];
        var (x, y, row, width) = (0, 0, 0, 1);
        for (var i = 0; i < parts.Length; i++)
        {
            if (parts[i].Length == 0) continue;
            // Whole pixels, so that a picture that stands on one is as crisp as if drawn directly.
            var bounds = parts[i].Bounds;
            var left = MathF.Floor(bounds.Left * scale) - Gap;
            var top = MathF.Floor(bounds.Top * scale) - Gap;
            var w = (int)(MathF.Ceiling(bounds.Right * scale) + Gap - left);
            var h = (int)(MathF.Ceiling(bounds.Bottom * scale) + Gap - top);
            if (x > 0 && x + w > Widest) (x, y, row) = (0, y + row, 0);
            sources[i] = SKRect.Create(x, y, w, h);
            targets[i] = SKRect.Create(left / scale, top / scale, w / scale, h / scale);
            x += w;
            row = Math.Max(row, h);
            width = Math.Max(width, x);
        }
        using var surface = SKSurface.Create(new SKImageInfo(width, Math.Max(y + row, 1), SKImageInfo.PlatformColorType, SKAlphaType.Premul));
        var canvas = surface.Canvas;
        for (var i = 0; i < parts.Length; i++)
        {
            if (parts[i].Length == 0) continue;
            using var picture = file.Read(parts[i]);
            canvas.Save();
            canvas.ClipRect(sources[i]);
            canvas.Translate(sources[i].Left - targets[i].Left * scale, sources[i].Top - targets[i].Top * scale);
            canvas.Scale(scale);
            canvas.DrawPicture(picture);
            canvas.Restore();
        }
        return new Raster(scale, surface.Snapshot(), sources, targets);
    }

    /// <summary>Shares the work among so many cores. Those with the most strokes come first, each core taking one at a time.</summary>
    public static Raster[] MakeAll(ArtFile file, (DrawingRecord Drawing, float Scale)[] wanted, int cores)
    {
        var order = Enumerable.Range(0, wanted.Length).OrderByDescending(i => wanted[i].Drawing.Parts.Sum(part => part.Length)).ToArray();
        var made = new Raster[wanted.Length];
        var next = -1;
        Parallel.For(0, cores, _ =>
        {
            for (int i; (i = Interlocked.Increment(ref next)) < order.Length;) made[order[i]] = Make(file, wanted[order[i]].Drawing, wanted[order[i]].Scale);
        });
        return made;
    }

    /// <summary>Moves the image to the GPU that draws, once. False when it lies on another.</summary>
    public bool TryMoveTo(GRContext? gpu)
    {
        if (Gpu == gpu) return true;
        if (Gpu != null || gpu == null) return false;
        var texture = _image.ToTextureImage(gpu);
        if (texture == null) return true;
        _image.Dispose();
        _image = texture;
        Gpu = gpu;
        return true;
    }

    public void Dispose() => _image.Dispose();
}
