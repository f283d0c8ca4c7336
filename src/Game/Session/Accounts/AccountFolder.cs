using System.Globalization;
using System.Security.Cryptography;
using System.Text;
using System.Text.RegularExpressions;

namespace Brimvale;

public enum FolderState
{
    None,
    Saving,
    Saved,
    Missing,
    Denied,
    Full,
    Partial,

    /// <summary>A later version of the game has saved there.</summary>
    Newer,

    /// <summary>A save lies there that can't be compared with the kingdom that is played.</summary>
    Other,
}

/// <summary>
/// The files of one profile in a folder that computers share. Each key is a file, led by the sum of its text, so that a file that is
/// still on its way is never taken for a whole one. Used off the game's thread.
/// </summary>
public sealed partial class AccountFolder(string folder, string name, DateTime now)
{
    private const string Own = "Brimvale";
    private const string Ending = ".txt";

    /// <summary>Of the profile's files.</summary>
    public string Place { get; } = Path.Combine(folder, Own, FolderOf(name));

    /// <param name="Replaces">What lay there when the change was made.</param>
    public sealed record Change(string Key, string Text, string? Replaces)
    {
        /// <summary>When something else lies there now, that is read first and this sent the next time.</summary>
        public bool CanWait { get; init; }

        /// <summary>A copy of what is replaced stays there.</summary>
        public bool IsKept { get; init; }
    }

    /// <summary>The profile that was used last in a folder, for a player who comes from another computer.</summary>
    public static Profile? FindLatest(string folder)
    {
        try
        {
            var all = new DirectoryInfo(Path.Combine(folder, Own));
            if (!all.Exists) return null;
            var latest = all.EnumerateDirectories().Where(item => ProfileFolder().IsMatch(item.Name))
                .Select(item => new FileInfo(Path.Combine(item.FullName, FileOf(Account.ProfileKey)))).Where(file => file.Exists).MaxBy(file => file.LastWriteTimeUtc);
            return latest != null && Unwrap(SafeFile.ReadText(latest.FullName)) is { } text ? Account.ReadProfile(text) : null;
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException or InvalidDataException or ArgumentException)
        {
            return null;
        }
    }

    /// <summary>What was found there.</summary>
    public sealed class Findings
    {
        public FolderState State { get; set; }

        public Dictionary<string, string> Texts { get; } = [];

        /// <summary>The sums of the files that can't be read, empty for a save that is announced and missing.</summary>
        public Dictionary<string, string> Doubtful { get; } = [];
    }

    /// <summary>Reads the files of some keys, and writes what has changed of them here.</summary>
    /// <param name="needed">So many of the keys, the first ones, must be whole.</param>
    /// <param name="isKnown">The profile has been here before: if it is gone, the folder is.</param>
    /// <param name="lost">Files that could not be read for too long, with their sums: they are set aside, and nobody waits for them.</param>
    public Findings Synchronize(IReadOnlyList<string> keys, int needed, IReadOnlyList<Change> changes, bool isKnown, IReadOnlyDictionary<string, string> lost)
    {
        var found = new Findings();
        found.State = Synchronize(keys, needed, changes, isKnown, lost, found);
        return found;
    }

    private FolderState Synchronize(IReadOnlyList<string> keys, int needed, IReadOnlyList<Change> changes, bool isKnown, IReadOnlyDictionary<string, string> lost, Findings found)
    {
        var texts = found.Texts;
        try
        {
            if (!Directory.Exists(folder) || (isKnown && !Directory.Exists(Place))) return FolderState.Missing;
            foreach (var key in keys) Read(key, found, lost.GetValueOrDefault(key));
            var onTheWay = found.Doubtful.Where(file => file.Value.Length > 0 || !lost.ContainsKey(file.Key)).Select(file => file.Key).ToHashSet();
            if (keys.Take(needed).Any(onTheWay.Contains)) return FolderState.Partial;
            foreach (var change in changes)
            {
                var there = texts.GetValueOrDefault(change.Key);
                if (there == change.Text || onTheWay.Contains(change.Key)) continue;
                if (there != change.Replaces)
                {
                    if (change.CanWait) continue;
                    // Somebody else was quicker: the player may want that one.
                    return FolderState.Partial;
                }
                if (change.IsKept && there != null) SafeFile.Write(ReplacedSaves.MakeRoom(Place, change.Key, Ending, now), Wrap(there));
                SafeFile.Write(Path.Combine(Place, FileOf(change.Key)), Wrap(change.Text));
                texts[change.Key] = change.Text;
            }
            return FolderState.Saved;
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException or InvalidDataException)
        {
            return SaveTrouble.Explain(failure, folder) switch
            {
                "Save_FolderMissing" => FolderState.Missing,
                "Save_Full" => FolderState.Full,
                "Save_Denied" => FolderState.Denied,
                _ => FolderState.Partial,
            };
        }
    }

    /// <summary>Keeps a profile's best value in a list that a family shares, a line for each profile.</summary>
    public void Report(string board, long value)
    {
        // A folder in the place of an unplugged drive would keep it away.
        if (!Directory.Exists(folder)) return;
        var file = Path.Combine(folder, Own, FileOf(board));
        var lines = File.Exists(file) ? ReadBoard(SafeFile.ReadText(file)).ToDictionary(line => line.Profile) : [];
        var id = FolderOf(name);
        if (lines.TryGetValue(id, out var known) && known.Value >= value && known.Name == name) return;
        lines[id] = new(id, Math.Max(value, known.Value), name);
        SafeFile.Write(file, string.Join('\n', lines.Values.Select(line => string.Create(CultureInfo.InvariantCulture, $"{line.Profile}\t{line.Value}\t{line.Name}"))));
    }

    /// <summary>The best first.</summary>
    public List<(string Name, long Value)> ReadReports(string board)
    {
        var file = Path.Combine(folder, Own, FileOf(board));
        return File.Exists(file) ? [.. ReadBoard(SafeFile.ReadText(file)).OrderByDescending(line => line.Value).Select(line => (line.Name, line.Value))] : [];
    }

    private static IEnumerable<(string Profile, long Value, string Name)> ReadBoard(string text) =>
        from line in text.Split('\n')
        let parts = line.TrimEnd('\r').Split('\t')
        where parts.Length == 3 && ProfileFolder().IsMatch(parts[0]) && Profile.Clean(parts[2]).Length > 0
        let value = long.TryParse(parts[1], CultureInfo.InvariantCulture, out var number) ? number : -1
        where value >= 0
        group (parts[0], value, Profile.Clean(parts[2])) by parts[0] into same
        select same.First();

    /// <param name="lost">The sum of the file, or of what it was before, when nobody waits for it any more.</param>
    private void Read(string key, Findings found, string? lost)
    {
        var file = Path.Combine(Place, FileOf(key));
        if (File.Exists(file))
        {
            var content = SafeFile.ReadText(file);
            if (Unwrap(content) is { } text)
            {
                found.Texts[key] = text;
                return;
            }
            var sum = Account.SumOf(content);
            if (sum != lost)
            {
                found.Doubtful[key] = sum;
                return;
            }
            File.Move(file, ReplacedSaves.MakeRoom(Place, key, Ending, now));
        }
        if (found.Texts.GetValueOrDefault(Account.NamesKey)?.Split(',').Contains(key) == true) found.Doubtful[key] = "";
    }

    /// <summary>Two computers with the same name in the same folder are the same player. A name never becomes a path.</summary>
    private static string FolderOf(string name) => Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(name.ToUpperInvariant())), 0, 8);

    private static string FileOf(string key) => KeyName().IsMatch(key) ? key + Ending : throw new ArgumentException($"'{key}' is no key.", nameof(key));

    private static string Wrap(string text) => Account.SumOf(text) + "\n" + text;

    private static string? Unwrap(string file)
    {
        var end = file.IndexOf('\n', StringComparison.Ordinal);
        return end > 0 && file[(end + 1)..] is var text && Account.SumOf(text) == file[..end] ? text : null;
    }

    [GeneratedRegex(@"^[0-9A-F]{16}\z")]
    private static partial Regex ProfileFolder();

    [GeneratedRegex(@"^[A-Za-z][A-Za-z0-9-]{0,40}\z")]
    private static partial Regex KeyName();
}
