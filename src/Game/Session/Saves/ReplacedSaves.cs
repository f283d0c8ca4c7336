using System.Globalization;

namespace Brimvale;

/// <summary>
/// What a player's choice replaced lies on beside it, with the date in its name. The last three of each save stay: a player with two
/// computers chooses every day.
/// </summary>
internal static class ReplacedSaves
{
    private const int Most = 3;

    /// <summary>Makes room for one more.</summary>
    /// <param name="name">Of the save, without ending.</param>
    /// <returns>Its path.</returns>
    public static string MakeRoom(string folder, string name, string ending, DateTime now)
    {
        var old = Directory.GetFiles(folder, $"{name} replaced *{ending}").Order(StringComparer.Ordinal).ToArray();
        foreach (var file in old.SkipLast(Most - 1)) File.Delete(file);
        var dated = Path.Combine(folder, $"{name} replaced {Stamp(now)}");
        var path = dated + ending;
        for (var i = 2; File.Exists(path); i++) path = $"{dated} {i}{ending}";
        return path;
    }

    public static string Stamp(DateTime now) => now.ToString("yyyy-MM-dd HH-mm-ss", CultureInfo.InvariantCulture);
}
