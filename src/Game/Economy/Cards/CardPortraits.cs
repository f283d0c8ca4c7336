using SkiaSharp;

namespace Brimvale;

/// <summary>The pictures on cards.</summary>
public static class CardPortraits
{
    private const float Side = 254;

    private static readonly Hue[] hues = [Hue.Green, Hue.Orange, Hue.Pink, Hue.Blue, Hue.Purple, Hue.Gold, Hue.Red, Hue.Green];

    /// <summary>Head and shoulders of somebody who breathes.</summary>
    public static Box Of(string figure, string skin, int number, float size, float lowered) =>
        new("Portrait", new Ground(hues[number % hues.Length]),
            new Box("Window", new Group { Clips = true },
                new SceneObject("Figure", new Figure(figure, skin) { Size = size }) { Position = new(0, lowered) })
            { Anchor = Anchor.Fill, Margin = 9 })
        { Size = new(Side) };

    /// <summary>A look at a field.</summary>
    public static Box OfField(string picture) =>
        new("Portrait",
            new Box("Window", new Group { Clips = true }, new Box("Land", new Image(picture)) { Size = new(563, 320), Position = new(-122, 0), Floats = true })
            { Anchor = Anchor.Fill, Margin = 8 },
            new Box("Frame", new Frame()) { Anchor = Anchor.Fill })
        { Size = new(Side) };

    /// <summary>Somebody whom nobody knows yet.</summary>
    public static Box OfStranger(string picture) =>
        Kit.Portrait("Stranger", Hue.Grey, picture, Kit.Title("Question", "?", 130, TextAlign.Centre));

    private sealed class Frame : Painted
    {
        protected override void Paint(SKCanvas canvas, SKRect area)
        {
            area.Inflate(-4, -4);
            using var paint = new SKPaint { IsAntialias = true, Style = SKPaintStyle.Stroke, StrokeWidth = 4, Color = SKColors.White.WithAlpha(130) };
            canvas.DrawRoundRect(SKRect.Inflate(area, -5, -5), 19, 19, paint);
            (paint.StrokeWidth, paint.Color) = (8, Tone.Outline);
            canvas.DrawRoundRect(area, 22, 22, paint);
        }
    }
}
