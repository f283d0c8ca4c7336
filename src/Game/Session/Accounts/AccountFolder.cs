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
public sealed partial class AccountFolder(string folder, string name)
{
    private const string Own = "Brimvale";

    private readonly string _place = Path.Combine(folder, Own, FolderOf(name));

    /// <param name="Replaces">What lay there when the change was made.</param>
    /// <param name="CanWait">When something else lies there now, that is read first and this sent the next time.</param>
    public sealed record Change(string Key, string Text, string? Replaces, bool CanWait);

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

    /// <summary>Writes what has changed here, then reads everything.</summary>
    /// <param name="isKnown">The profile has been here before: if it is gone, the folder is.</param>
    public (FolderState State, Dictionary<string, string> Texts) Synchronize(IReadOnlyList<Change> changes, bool isKnown)
    {
        var texts = new Dictionary<string, string>();
        try
        {
            if (!Directory.Exists(folder) || (isKnown && !Directory.Exists(_place))) return (FolderState.Missing, texts);
            var isWhole = ReadAll(texts);
            if (!isWhole) return (FolderState.Partial, texts);
            foreach (var change in changes)
            {
                var there = texts.GetValueOrDefault(change.Key);
                if (there == change.Text) continue;
                if (there != change.Replaces)
                {
                    if (change.CanWait) continue;
                    // Somebody else was quicker: the player may want that one.
                    return (FolderState.Partial, texts);
                }
                SafeFile.Write(Path.Combine(_place, FileOf(change.Key)), Wrap(change.Text));
                texts[change.Key] = change.Text;
            }
            return (FolderState.Saved, texts);
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException or InvalidDataException)
        {
            var state = SaveTrouble.Explain(failure, folder) switch
            {
                "Save_FolderMissing" => FolderState.Missing,
                "Save_Full" => FolderState.Full,
                "Save_Denied" => FolderState.Denied,
                _ => FolderState.Partial,
            };
            return (state, texts);
        }
    }

    /// <summary>Keeps a profile's best value in a list that a family shares, a line for each profile.</summary>
    public void Report(string board, long value)
    {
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

    /// <returns>False when a file is only half there, or announced and missing.</returns>
    private bool ReadAll(Dictionary<string, string> texts)
    {
        if (!Directory.Exists(_place)) return true;
        foreach (var file in Directory.EnumerateFiles(_place, "*.txt"))
        {
            var key = Path.GetFileNameWithoutExtension(file);
            if (!KeyName().IsMatch(key)) continue;
            if (Unwrap(SafeFile.ReadText(file)) is not { } text) return false;
            texts[key] = text;
        }
        var announced = texts.GetValueOrDefault(Account.NamesKey)?.Split(',') ?? [];
        return announced.All(key => !KeyName().IsMatch(key) || texts.ContainsKey(key));
    }

    /// <summary>Two computers with the same name in the same folder are the same player. A name never becomes a path.</summary>
    private static string FolderOf(string name) => Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(name.ToUpperInvariant())), 0, 8);

    private static string FileOf(string key) => KeyName().IsMatch(key) ? key + ".txt" : throw new ArgumentException($"'{key}' is no key.", nameof(key));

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
