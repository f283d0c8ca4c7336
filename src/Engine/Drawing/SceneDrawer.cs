using System.Numerics;
using SkiaSharp;

namespace Brimvale.Engine;

/// <summary>Draws the scene as it stands: the world first, then every root with a view of its own. Changes nothing.</summary>
public sealed class SceneDrawer : IDisposable
{
    /// <summary>So many new components are worth a preview.</summary>
    private const int ManyNewcomers = 5;

    /// <summary>So many drawings that were not foreseen are made faster than a second picture of everything.</summary>
    private const int FewDrawings = 5;

    private readonly Painter _painter = new();
    private readonly List<SceneObject> _views = [];
    private readonly Preview _preview = new();
    private SceneObject? _cover;

    /// <summary>For a single picture, which can't become sharp later.</summary>
    public bool IsSharpAtOnce { get; init; }

    /// <summary>Draws on a fresh ground. What is seen for the first time is made by all cores together.</summary>
    public void Draw(SKSurface surface, GRContext? gpu, SKColor ground)
    {
        var library = PictureLibrary.Current;
        surface.Canvas.Clear(ground);
        library.IsSharpAtOnce = IsSharpAtOnce;
        if (ShowsNews()) LookThrough(library, gpu);
        library.Collect(FewDrawings);
        Draw(surface, gpu);
        // The view may have moved to where much is new.
        if (!library.MakeWanted()) return;
        surface.Canvas.Clear(ground);
        Draw(surface, gpu);
    }

    /// <summary>Much has appeared since the last picture, or come out from behind what covered it.</summary>
    private bool ShowsNews()
    {
        var life = Runtime.Current.Life;
        Runtime.Current.Scenes.CollectViews(_views);
        var cover = FindCover() is >= 0 and var place ? _views[place] : null;
        var isNew = life.Newcomers >= ManyNewcomers || cover != _cover;
        (life.Newcomers, _cover) = (0, cover);
        return isNew;
    }

    /// <summary>The last view behind which nothing is seen; below 0 when there is none.</summary>
    private int FindCover() =>
        _views.FindLastIndex(static view => view.Alpha >= 1 && view.Get<ICover>() is { CoversAll: true } && view.Get<Group>() is null or { Alpha: >= 1 });

    /// <summary>Makes all pictures that are missing before the first of them is drawn.</summary>
    private void LookThrough(PictureLibrary library, GRContext? gpu)
    {
        var screen = Runtime.Current.Screen;
        using var blind = new SKNoDrawCanvas(screen.Width, screen.Height);
        _painter.Begin(null, blind, gpu, _preview);
        library.Collect(0);
        DrawAll();
        library.MakeWanted();
        _preview.Make();
    }

    /// <param name="recording">Takes the strokes instead of the surface.</param>
    public void Draw(SKSurface surface, GRContext? gpu = null, SKCanvas? recording = null)
    {
        (Runtime.Current.Screen.IsSeen, Runtime.Current.Screen.Gpu) = (true, gpu);
        _painter.Begin(surface, recording ?? surface.Canvas, gpu);
        DrawAll();
    }

    private void DrawAll()
    {
        var scenes = Runtime.Current.Scenes;
        var before = _painter.Canvas.Save();
        scenes.CollectViews(_views);
        var cover = FindCover();
        var world = Runtime.Current.Screen.WorldView;
        for (var i = 0; cover < 0 && i < scenes.Roots.Count; i++)
            if (scenes.Roots[i].Get<IView>() == null) Draw(scenes.Roots[i], world, 1);
        for (var i = Math.Max(0, cover); i < _views.Count; i++) Draw(_views[i], _views[i].Get<IView>()!.ViewMatrix, 1);
        // Also what a component left open that failed in the middle.
        _painter.Canvas.RestoreToCount(before);
    }

    /// <summary>The strokes of one object as it is seen now.</summary>
    internal SKPicture Record(SceneObject item)
    {
        var screen = Runtime.Current.Screen;
        using var recorder = new SKPictureRecorder();
        _painter.Begin(null, recorder.BeginRecording(new SKRect(0, 0, screen.Width, screen.Height)), screen.Gpu);
        Draw(item, item.Parent?.ScreenMatrix ?? screen.ViewOf(item), 1);
        return recorder.EndRecording();
    }

    public void Dispose() => _painter.Dispose();

    private void Draw(SceneObject item, in Matrix3x2 surroundings, float alpha)
    {
        alpha *= item.Alpha;
        if (!item.IsActive || alpha <= 0) return;
        var matrix = item.LocalMatrix * surroundings;
        if (item.Extent is { } extent)
        {
            _painter.Stand(matrix, alpha);
            if (!_painter.Sees(extent)) return;
        }
        IChildFrame? frame = null;
        var standing = false;
        foreach (var component in item.Components)
        {
            if (!component.IsActive) continue;
            if (component is IChildFrame found) frame = found;
            if (!standing)
            {
                _painter.Stand(matrix, alpha);
                standing = true;
            }
            try
            {
                component.Draw(_painter);
            }
            catch (Exception failure)
            {
                Log.Once(component, $"{component} can't be drawn: {failure.Message}", LogLevel.Error, failure);
            }
        }
        var children = item.InDrawingOrder();
        if (children.Length == 0) return;
        frame?.BeginChildren(_painter);
        foreach (var child in children) Draw(child, matrix, alpha);
        if (frame == null) return;
        _painter.Stand(matrix, alpha);
        frame.EndChildren(_painter);
    }
}

/// <summary>A component of a root with a view that may hide all that lies behind, which then needn't be drawn.</summary>
public interface ICover
{
    bool CoversAll { get; }
}
