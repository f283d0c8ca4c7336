using SkiaSharp;

namespace Brimvale;

/// <summary>How a kingdom looks: where the drawings of its land lie, and the colours of its flags and crests.</summary>
public sealed record KingdomTheme(string Folder, string Flag, SKColor WappenColor, SKColor WappenFontColor)
{
    private static readonly KingdomTheme[] all =
    [
        new("", "red", new(0xffff6a78), SKColors.White),
        new("frost/", "blue", new(0xff6aa5ff), SKColors.White),
        new("desert/", "teal", new(0xff2fc4b5), SKColors.White),
        new("autumn/", "purple", new(0xff8a5ad6), SKColors.White),
        new("twilight/", "yellow", new(0xffffc23d), new(0xff5a2e2a)),
    ];

    /// <summary>That of the loaded kingdom.</summary>
    public static KingdomTheme Current => all[Math.Clamp(PrestigeService.GetCurrent().WorldThemeIndex, 0, all.Length - 1)];

    /// <summary>A drawing that each kingdom has its own of, such as "tree".</summary>
    public string World(string drawing) => $"world/{Folder}{drawing}";

    /// <summary>Such as "plot-wheat".</summary>
    public string Fields(string drawing) => $"fields/{Folder}{drawing}";
}
