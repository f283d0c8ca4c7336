using SkiaSharp;

namespace Brimvale;

/// <summary>A sunny window on a field at work, for the head of its popup.</summary>
public sealed class FieldView : Component, IChildFrame
{
    private const float Corner = 22;

    /// <summary>Younger crops look poor from so near.</summary>
    private const int LeastStage = 4;

    private readonly KingdomTheme _theme = KingdomTheme.Current;
    private readonly Sprite _plot = new("");
    private readonly Sprite _crop = new("");
    private readonly Figure _resting = new("worker");
    private readonly Figure _working = new("worker");

    public Box Build() => new("View", this, new SceneObject("Land",
        new SceneObject("Sky", new Sprite(_theme.World("sky"))) { Position = new(-540, -300) },
        new SceneObject("Cloud", new Sprite("world/cloud")) { Position = new(190, -60), Scale = new(0.8f) },
        new SceneObject("Hills", new Sprite(_theme.World("hills-near"))) { Position = new(-540, -40) },
        new SceneObject("Tree", new Sprite(_theme.World("tree"))) { Position = new(-370, 6) },
        new SceneObject("Bush", new Sprite(_theme.World("bush"))) { Position = new(370, 4), Scale = new(1.4f) },
        new SceneObject("Plot", _plot) { Position = new(0, 280), Scale = new(1.5f) },
        new SceneObject("Crop", _crop) { Position = new(100, 4) },
        new SceneObject("Resting", _resting) { Position = new(-310, 136), Scale = new(1.3f) },
        new SceneObject("Working", _working) { Position = new(-150, 136), Scale = new(1.3f) }),
        new Box("Frame", new FrameLine(Corner)) { Anchor = Anchor.Fill })
    { Height = 306 };

    /// <summary>Shows the field as it has grown.</summary>
    public void Show(Parcel field)
    {
        _plot.Picture = _theme.Fields($"plot-{field.Kind}");
        _crop.Picture = $"fields/{field.Kind}-{Math.Max(field.data.slotCount, LeastStage)}/crop";
        _working.Keep("work");
    }

    public bool LetsThrough(Vector2 point) => false;

    public void BeginChildren(Painter painter)
    {
        painter.Canvas.Save();
        using var shape = new SKRoundRect(Box!.Area, Corner);
        painter.Canvas.ClipRoundRect(shape, SKClipOperation.Intersect, true);
    }

    public void EndChildren(Painter painter) => painter.Canvas.Restore();
}

/// <summary>The dark line around a picture, with a light one within.</summary>
public sealed class FrameLine(float corner) : Painted
{
    private const float Line = 6;

    protected override void Paint(SKCanvas canvas, SKRect area)
    {
        area.Inflate(-Line / 2, -Line / 2);
        using var paint = new SKPaint { IsAntialias = true, Style = SKPaintStyle.Stroke, StrokeWidth = 3, Color = SKColors.White.WithAlpha(150) };
        canvas.DrawRoundRect(SKRect.Inflate(area, -Line, -Line), corner - Line, corner - Line, paint);
        (paint.StrokeWidth, paint.Color) = (Line, Tone.Outline);
        canvas.DrawRoundRect(area, corner, corner, paint);
    }
}
