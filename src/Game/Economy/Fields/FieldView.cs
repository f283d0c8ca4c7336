using SkiaSharp;

namespace Brimvale;

/// <summary>A sunny window on a field at work, for the head of its popup.</summary>
public sealed class FieldView : Component, IChildFrame
{
    private const float Corner = 22;

    private readonly KingdomTheme _theme = KingdomTheme.Current;
    private readonly Sprite _plot = new("");
    private readonly Sprite _crop = new("");
    private readonly Figure _resting = new("worker");
    private readonly Figure _working = new("worker");

    public Box Build() => new("View", this, new SceneObject("Land",
        new SceneObject("Sky", new Sprite(_theme.World("sky"))) { Position = new(-540, -330) },
        new SceneObject("Hills", new Sprite(_theme.World("hills-near"))) { Position = new(-540, -20) },
        new SceneObject("Plot", _plot) { Position = new(0, 230), Scale = new(1.5f) },
        new SceneObject("Tree", new Sprite(_theme.World("tree"))) { Position = new(-360, 30) },
        new SceneObject("Bush", new Sprite(_theme.World("bush"))) { Position = new(380, 10), Scale = new(1.4f) },
        new SceneObject("Crop", _crop) { Position = new(90, 60) },
        new SceneObject("Resting", _resting) { Position = new(-310, 136), Scale = new(1.3f) },
        new SceneObject("Working", _working) { Position = new(-150, 136), Scale = new(1.3f) }))
    { Height = 306 };

    /// <summary>Shows the field as it has grown.</summary>
    public void Show(Parcel field)
    {
        _plot.Picture = _theme.Fields($"plot-{field.Kind}");
        _crop.Picture = $"fields/{field.Kind}-{field.data.slotCount}/crop";
        _working.Keep("work");
    }

    public bool LetsThrough(Vector2 point) => false;

    public void BeginChildren(Painter painter)
    {
        painter.Canvas.Save();
        using var shape = new SKRoundRect(Box!.Area, Corner);
        painter.Canvas.ClipRoundRect(shape, SKClipOperation.Intersect, true);
    }

    public void EndChildren(Painter painter)
    {
        painter.Canvas.Restore();
    }
}
