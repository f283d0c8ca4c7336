namespace Brimvale;

/// <summary>German for those who speak it, English for everybody else.</summary>
/// <param name="wanted">The player's language as the system names it, such as "de_AT".</param>
public sealed class GameLanguage(string? wanted)
{
    public GameLanguage() : this(null)
    {
    }

    /// <summary>"en" or "de".</summary>
    public string Code { get; } = wanted?.StartsWith("de", StringComparison.OrdinalIgnoreCase) == true ? "de" : "en";
}
