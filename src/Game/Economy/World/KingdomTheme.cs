namespace Brimvale;

/// <summary>How a kingdom looks: where the drawings of its land lie, and the colour of its flags.</summary>
public sealed record KingdomTheme(string Folder, string Flag)
{
    private static readonly KingdomTheme[] all =
    [
        new("", "red"),
        new("frost/", "blue"),
        new("desert/", "teal"),
        new("autumn/", "purple"),
        new("twilight/", "yellow"),
    ];

    /// <summary>That of the loaded kingdom.</summary>
    public static KingdomTheme Current => all[Math.Clamp(PrestigeService.GetCurrent().WorldThemeIndex, 0, all.Length - 1)];

    /// <summary>A drawing that each kingdom has its own of, such as "tree".</summary>
    public string World(string drawing) => $"world/{Folder}{drawing}";

    /// <summary>Such as "plot-wheat".</summary>
    public string Fields(string drawing) => $"fields/{Folder}{drawing}";
}
