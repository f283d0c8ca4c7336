using SkiaSharp;

namespace Brimvale.Engine;

public enum TextAlign
{
    Left,
    Centre,
    Right,
}

/// <summary>How a label looks.</summary>
public sealed record TextStyle
{
    /// <summary>White with the game's thick outline: for buttons, titles and everything over pictures.</summary>
    public static readonly TextStyle Outlined = new() { Outline = 0.2f };

    /// <summary>Brown without outline, for paper.</summary>
    public static readonly TextStyle Plain = new() { Color = new SKColor(0xff5a2e2a) };

    public SKColor Color { get; init; } = SKColors.White;

    /// <summary>Width of the outline in parts of the letters' size; 0 for none.</summary>
    public float Outline { get; init; }

    public SKColor OutlineColor { get; init; } = new(0xff3b1d2e);
}
