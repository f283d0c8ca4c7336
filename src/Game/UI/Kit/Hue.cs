using SkiaSharp;

namespace Brimvale;

/// <summary>
/// The interface's colours. On buttons green buys, orange is chosen or boosts, blue leads on, red closes or fights, purple is for
/// tasks and skills, grey is too dear.
/// </summary>
public enum Hue
{
    Green,
    Orange,
    Blue,
    Red,
    Purple,
    Grey,
    Pink,
    Gold,
}

/// <summary>The colours of texts and code-painted grounds.</summary>
public static class Tone
{
    public static readonly SKColor Outline = new(0xff3b1d2e);
    public static readonly SKColor Ink = new(0xff2b1640);
    public static readonly SKColor White = SKColors.White;

    /// <summary>Titles and numbers that shall shine.</summary>
    public static readonly SKColor Gold = new(0xffffe27a);

    /// <summary>A price beyond the player's means.</summary>
    public static readonly SKColor TooDear = new(0xffffb3ac);

    /// <summary>Texts on paper.</summary>
    public static readonly SKColor Brown = new(0xff5a2e2a);

    /// <summary>Captions on paper.</summary>
    public static readonly SKColor Tan = new(0xffa5754a);

    /// <summary>Gains.</summary>
    public static readonly SKColor Green = new(0xff36a02f);
    public static readonly SKColor Blue = new(0xff1f8fe0);

    /// <summary>Quiet texts on dark grounds.</summary>
    public static readonly SKColor Lilac = new(0xffb9a5e8);

    /// <summary>Light and dark of the painted grounds behind pictures.</summary>
    internal static (SKColor Light, SKColor Dark) Ground(Hue hue) => hue switch
    {
        Hue.Blue => (new(0xff7fd0ff), new(0xff2f7fe0)),
        Hue.Green => (new(0xffb4ee7a), new(0xff3fa552)),
        Hue.Orange => (new(0xffffd97a), new(0xfff08a2c)),
        Hue.Red => (new(0xffff9a8a), new(0xffd2384a)),
        Hue.Purple => (new(0xffd3a5ff), new(0xff7d40d6)),
        Hue.Pink => (new(0xffffb3d0), new(0xffd9447f)),
        Hue.Gold => (new(0xffffe58a), new(0xffd9952f)),
        _ => (new(0xff7c7196), new(0xff564c70)),
    };

    internal static SKColor Between(SKColor one, SKColor other) =>
        new((byte)((one.Red + other.Red) / 2), (byte)((one.Green + other.Green) / 2), (byte)((one.Blue + other.Blue) / 2));

    /// <summary>The end of the names of interface parts that exist in several colours.</summary>
    internal static string Name(Hue hue) => hue switch
    {
        Hue.Green => "green",
        Hue.Orange or Hue.Gold => "orange",
        Hue.Blue => "blue",
        Hue.Red or Hue.Pink => "red",
        Hue.Purple => "purple",
        _ => "grey",
    };
}
