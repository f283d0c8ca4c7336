using SkiaSharp;

namespace Brimvale;

/// <summary>The pieces from which every screen is laid out, so that all look drawn by one hand. See README.md here.</summary>
public static partial class Kit
{
    /// <summary>Brown letters for paper.</summary>
    public static LabelBox Text(string name, string text, float size = 32, TextAlign align = TextAlign.Left, SKColor? color = null) =>
        new(name, new TextLabel(text, size) { Style = TextStyle.Plain with { Color = color ?? Tone.Brown }, Align = align });

    /// <summary>Like <see cref="Text"/>, breaking lines where the room ends.</summary>
    public static LabelBox Paragraph(string name, string text, float size = 32, TextAlign align = TextAlign.Centre, SKColor? color = null)
    {
        var box = Text(name, text, size, align, color);
        box.Label.Wraps = true;
        return box;
    }

    /// <summary>White, or coloured, letters with the thick outline: names, numbers, everything over pictures.</summary>
    public static LabelBox Title(string name, string text, float size = 40, TextAlign align = TextAlign.Left, SKColor? color = null) =>
        new(name, new TextLabel(text, size) { Style = TextStyle.Outlined with { Color = color ?? Tone.White }, Align = align });

    /// <summary>A picture as large as fits into the size.</summary>
    public static Box Icon(string name, string picture, float size = 60) => new(name, new Image(picture)) { Size = new(size) };
}
