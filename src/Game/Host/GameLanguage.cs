using System.Globalization;

namespace Brimvale;

/// <summary>The language that the player asked for at start, else the device's.</summary>
public sealed class GameLanguage(string? chosen)
{
    public GameLanguage() : this(null)
    {
    }

    /// <summary>Two letters, "en" or "de".</summary>
    public string Code { get; } = (chosen ?? Device()).StartsWith("de", StringComparison.OrdinalIgnoreCase) ? "de" : "en";

    // Cultures are switched off in the build, so the device is asked directly.
    private static string Device() =>
        Environment.GetEnvironmentVariable("LC_ALL") ?? Environment.GetEnvironmentVariable("LANG") ?? CultureInfo.CurrentUICulture.Name;
}
