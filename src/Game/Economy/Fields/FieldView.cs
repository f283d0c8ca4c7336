namespace Brimvale;

/// <summary>A sunny window on a field at work, for the head of its popup.</summary>
public sealed class FieldView : Component
{
    /// <summary>Younger crops look poor from so near.</summary>
    private const int LeastStage = 4;

    /// <summary>Of a full-grown crop, at the first level.</summary>
    private const float LeastSize = 0.74f;

    private const float GrowSeconds = 0.4f;

    private readonly KingdomTheme _theme = KingdomTheme.Current;
    private readonly Sprite _plot = new("");
    private readonly Sprite _crop = new("");
    private readonly Sprite _more = new("");
    private readonly Figure _resting = new("worker");
    private readonly Figure _working = new("worker");

    public Box Build()
    {
        var window = PictureWindow.Build("View", new SceneObject("Land", this,
            new SceneObject("Sky", new Sprite(_theme.World("sky"))) { Position = new(-540, -300) },
            new SceneObject("Light", new Sprite(_theme.Light)) { Position = new(330, -88), Scale = new(_theme.Light == "world/sun" ? 1 : 0.5f) },
            StartScene.Cloud("cloud", -66, 0.8f, 5, 150),
            StartScene.Cloud("cloud-small", -100, 0.9f, 3, -190),
            new SceneObject("Hills", new Sprite(_theme.World("hills-near"))) { Position = new(-540, -40) },
            new SceneObject("Tree", new Sprite(_theme.World("tree"))) { Position = new(-370, 6) },
            new SceneObject("Bush", new Sprite(_theme.World("bush"))) { Position = new(370, 4), Scale = new(1.4f) },
            new SceneObject("Plot", _plot) { Position = new(0, 280), Scale = new(1.5f) },
            new SceneObject("More", _more) { Position = new(318, 34) },
            new SceneObject("Crop", _crop) { Position = new(20, 34) },
            new SceneObject("Resting", _resting) { Position = new(-310, 136), Scale = new(1.3f) },
            new SceneObject("Working", _working) { Position = new(-150, 136), Scale = new(1.3f) }));
        window.Height = 306;
        return window;
    }

    /// <summary>Shows the field as it has grown.</summary>
    public void Show(Parcel field)
    {
        _plot.Picture = _theme.Fields($"plot-{field.Kind}");
        _crop.Picture = _more.Picture = $"fields/{field.Kind}-{Math.Max(field.data.slotCount, LeastStage)}/crop";
        _resting.Skin = _working.Skin = Worker.SkinFor(field);
        _working.Keep("work");
        foreach (var crop in new[] { _crop.Object, _more.Object })
        {
            Motion.Cancel(crop);
            crop.Scale = new Vector2(SizeOf(field.data));
        }
    }

    /// <summary>The crop shoots up by a new level, most of all at a milestone.</summary>
    public void Grow(Parcel field)
    {
        Show(field);
        foreach (var crop in new[] { _crop.Object, _more.Object })
        {
            crop.Scale *= new Vector2(0.94f, 0.75f);
            crop.Resize(SizeOf(field.data), GrowSeconds).With(Ease.OutBack);
        }
    }

    /// <summary>Grows from level to level until the last stage is reached.</summary>
    private static float SizeOf(ParcelData field)
    {
        var way = (field.levelCount - field.lastBoosterLevel - 1f) / Math.Max(1, field.nextBoosterLevel - field.lastBoosterLevel);
        var stages = Math.Min(Parcel.LastStage, field.slotCount + Math.Clamp(way, 0, 1));
        return float.Lerp(LeastSize, 1, (stages - 1) / (Parcel.LastStage - 1));
    }
}
