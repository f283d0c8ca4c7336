using System.Globalization;

namespace Brimvale;

/// <summary>What the game remembers of the player outside the saves: above all the kingdoms' files.</summary>
public static class PlayerPrefsService
{
    /// <summary>The save that is played; empty before the first one.</summary>
    public static string CurrentPlayingKingdom { get => GetFile(nameof(CurrentPlayingKingdom)); set => Preferences.Set(nameof(CurrentPlayingKingdom), value); }

    /// <summary>The save to come back to from an event.</summary>
    public static string LastPlayedKingdom { get => GetFile(nameof(LastPlayedKingdom)); set => Preferences.Set(nameof(LastPlayedKingdom), value); }

    public static bool HasLoggedInWithSocial { get => GetFlag(nameof(HasLoggedInWithSocial)); set => SetFlag(nameof(HasLoggedInWithSocial), value); }

    public static bool HasAskedAutoLogin { get => GetFlag(nameof(HasAskedAutoLogin)); set => SetFlag(nameof(HasAskedAutoLogin), value); }

    /// <summary>So often the kingdom may fail to be built before a copy takes its place.</summary>
    public const int MostFailedStarts = 2;

    /// <summary>How often in a row the kingdom could be read but not be built.</summary>
    public static int FailedStarts { get => Preferences.GetInt(nameof(FailedStarts)); set => Preferences.Set(nameof(FailedStarts), value); }

    /// <summary>The kingdom of an old version was taken over and has not been opened yet.</summary>
    public static bool HasUntriedImport { get => GetFlag(nameof(HasUntriedImport)); set => SetFlag(nameof(HasUntriedImport), value); }

    public static string WorldIdToFile(int world) => $"Brimvale-Kingdom-{world.ToString(CultureInfo.InvariantCulture)}.json";

    private static string GetFile(string key) => Preferences.GetString(key) is var name && SaveFolder.IsSaveName(name) ? name : "";

    private static bool GetFlag(string key) => Preferences.GetInt(key) == 1;

    private static void SetFlag(string key, bool value) => Preferences.Set(key, value ? 1 : 0);
}

public sealed partial class Device
{
    /// <summary>After a kingdom that couldn't be built; a second time would be a circle.</summary>
    internal bool HasStartedAgain;
}
