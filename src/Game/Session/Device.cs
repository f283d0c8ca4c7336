namespace Brimvale;

/// <summary>What outlives a kingdom: settings, texts, clock, chance. Features declare their parts as in <see cref="Session"/>.</summary>
public sealed partial class Device
{
    [ThreadStatic]
    private static Device? current;

    public static Device Current => current ??= new();

    /// <summary>Forgets everything, as the end of a program does.</summary>
    public static void Begin() => current = new();
}
