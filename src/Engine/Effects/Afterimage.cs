using SkiaSharp;

namespace Brimvale.Engine;

/// <summary>The last look of something that has gone. It fades while the game goes on, and takes no touch.</summary>
public sealed class Afterimage : Component, IDisposable
{
    private readonly SKPicture _strokes;
    private readonly float _seconds;
    private readonly (int Width, int Height) _size;
    private readonly Task<SKImage>? _painting;
    private float _alpha = 1;
    private SKImage? _picture;

    private Afterimage(SKPicture strokes, float seconds, Screen screen)
    {
        (_strokes, _seconds, _size) = (strokes, seconds, (screen.Width, screen.Height));
        // Another core paints while this one prepares what comes out behind. A card's pictures are its thread's own.
        if (screen.Gpu == null) _painting = Task.Run(() => Paint(null));
    }

    /// <summary>Call it just before the object is hidden or destroyed. Without anybody who looks at the game nothing is drawn.</summary>
    public static void Leave(SceneObject item, float seconds)
    {
        var runtime = Runtime.Current;
        if (!runtime.Screen.IsSeen || !item.IsActive) return;
        using var drawer = new SceneDrawer();
        var last = new Afterimage(drawer.Record(item), seconds, runtime.Screen);
        if (item.Parent != null) item.Parent.Add(new Box("Afterimage", last));
        else runtime.Scenes.Add(new Box("Afterimage", new Canvas(), last) { Order = item.Order });
    }

    /// <summary>For whoever takes a picture of what lies behind him.</summary>
    public static void ForgetAll()
    {
        var roots = Runtime.Current.Scenes.Roots;
        for (var i = roots.Count - 1; i >= 0; i--)
            if (roots[i].Get<Afterimage>() != null) roots[i].Destroy();
    }

    protected internal override void OnFrame()
    {
        _alpha -= Time.UnscaledDelta / _seconds;
        if (_alpha <= 0 || _size != (Runtime.Current.Screen.Width, Runtime.Current.Screen.Height)) Object.Destroy();
    }

    protected internal override void OnDestroyed() => Dispose();

    protected internal override void Draw(Painter painter)
    {
        if (!painter.HasSurface) return;
        // Painted once: to fade the strokes as one, each frame would paint them all on a sheet of its own.
        _picture ??= _painting?.Result ?? Paint(painter.Gpu);
        var canvas = painter.Canvas;
        canvas.Save();
        canvas.ResetMatrix();
        canvas.DrawImage(_picture, 0, 0, new SKSamplingOptions(SKFilterMode.Linear), painter.Faded(_alpha));
        canvas.Restore();
    }

    private SKImage Paint(GRContext? gpu)
    {
        var info = new SKImageInfo(_size.Width, _size.Height);
        using var surface = gpu == null ? SKSurface.Create(info) : SKSurface.Create(gpu, true, info);
        surface.Canvas.DrawPicture(_strokes);
        return surface.Snapshot();
    }

    public void Dispose()
    {
        _picture ??= _painting?.Result;
        _picture?.Dispose();
        _strokes.Dispose();
    }
}
