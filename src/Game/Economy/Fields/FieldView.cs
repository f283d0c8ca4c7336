namespace Brimvale;

/// <summary>A sunny window on a field at work, for the head of its popup.</summary>
public sealed class FieldView : Component
{
    /// <summary>Younger crops look poor from so near.</summary>
    private const int LeastStage = 4;

    private readonly KingdomTheme _theme = KingdomTheme.Current;
    private readonly Sprite _plot = new("");
    private readonly Sprite _crop = new("");
    private readonly Figure _resting = new("worker");
    private readonly Figure _working = new("worker");

    public Box Build()
    {
        var window = PictureWindow.Build("View", new SceneObject("Land", this,
            new SceneObject("Sky", new Sprite(_theme.World("sky"))) { Position = new(-540, -300) },
            new SceneObject("Cloud", new Sprite("world/cloud")) { Position = new(190, -60), Scale = new(0.8f) },
            new SceneObject("Hills", new Sprite(_theme.World("hills-near"))) { Position = new(-540, -40) },
            new SceneObject("Tree", new Sprite(_theme.World("tree"))) { Position = new(-370, 6) },
            new SceneObject("Bush", new Sprite(_theme.World("bush"))) { Position = new(370, 4), Scale = new(1.4f) },
            new SceneObject("Plot", _plot) { Position = new(0, 280), Scale = new(1.5f) },
            new SceneObject("Crop", _crop) { Position = new(100, 4) },
            new SceneObject("Resting", _resting) { Position = new(-310, 136), Scale = new(1.3f) },
            new SceneObject("Working", _working) { Position = new(-150, 136), Scale = new(1.3f) }));
        window.Height = 306;
        return window;
    }

    /// <summary>Shows the field as it has grown.</summary>
    public void Show(Parcel field)
    {
        _plot.Picture = _theme.Fields($"plot-{field.Kind}");
        _crop.Picture = $"fields/{field.Kind}-{Math.Max(field.data.slotCount, LeastStage)}/crop";
        _resting.Skin = _working.Skin = Worker.SkinFor(field);
        _working.Keep("work");
    }
}
