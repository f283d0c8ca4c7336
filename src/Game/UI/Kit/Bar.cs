using SkiaSharp;

namespace Brimvale;

/// <summary>How far something has come, and how far the next purchase would take it.</summary>
public sealed class Bar : Box
{
    private readonly ProgressFill _preview = new("interface/bar-preview");

    public Bar(string name, Hue hue, params ReadOnlySpan<ISceneItem?> items) : base(name, items)
    {
        Add(new Image("interface/bar-trough"));
        Fill = new ProgressFill(Picture(hue));
        Label = Kit.Title("Text", "", 30, TextAlign.Centre);
        Label.Anchor = Anchor.Fill;
        Add(new Box("Preview", _preview) { Anchor = Anchor.Fill });
        Add(new Box("Fill", Fill) { Anchor = Anchor.Fill });
        Add(Label);
        Height = 54;
        MinSize = new Vector2(120, 0);
        Padding = 7;
    }

    public ProgressFill Fill { get; }

    public LabelBox Label { get; }

    /// <summary>From 0 to 1.</summary>
    public float Value
    {
        get => Fill.Value;
        set => Fill.Value = value;
    }

    /// <summary>From 0 to 1, counted from the left end as the value is.</summary>
    public float Preview
    {
        get => _preview.Value;
        set => _preview.Value = value;
    }

    public string Text
    {
        get => Label.Text;
        set => Label.Text = value;
    }

    public Hue Hue
    {
        set => Fill.Picture = Picture(value);
    }

    private static string Picture(Hue hue) => hue switch
    {
        Hue.Green => "interface/bar-fill-green",
        Hue.Blue => "interface/bar-fill-blue",
        Hue.Red => "interface/bar-fill-red",
        _ => "interface/bar-fill-gold",
    };
}

/// <summary>Lines that part a bar into equal steps; put it into a box that fills the bar.</summary>
public sealed class Notches(int steps) : Painted
{
    protected override void Paint(SKCanvas canvas, SKRect area)
    {
        using var paint = new SKPaint { IsAntialias = true, Color = SKColors.White.WithAlpha(64), StrokeWidth = 4, StrokeCap = SKStrokeCap.Round };
        for (var i = 1; i < steps; i++)
        {
            var x = area.Left + area.Width * i / steps;
            canvas.DrawLine(x, area.Top + area.Height * 0.2f, x, area.Bottom - area.Height * 0.2f, paint);
        }
    }
}
