using System.Globalization;
using System.Text.RegularExpressions;

namespace Brimvale.Developer;

/// <summary>Copies of saves that a developer takes and comes back to.</summary>
public static partial class SaveCopies
{
    private const string FolderName = "localSaveFiles";
    private const string Prefix = "Brimvale-";

    private static string Folder => Path.Combine(Runtime.Current.Options.DataFolder, FolderName);

    public static IReadOnlyList<string> Names =>
        Directory.Exists(Folder) ? [.. Directory.GetFiles(Folder, Prefix + "*.json").Select(file => Path.GetFileName(file)).Order(StringComparer.Ordinal)] : [];

    /// <summary>The kingdoms as they begin.</summary>
    public static IReadOnlyList<SaveGameConfig> Stored => GameDataService.GameConfig.SaveGameCollection.SaveGameConfigs;

    /// <summary>Of the kingdom as it is played now.</summary>
    /// <param name="name">What can't stand in a file's name is left out; without one the time serves.</param>
    public static void Create(string name)
    {
        DataService.FinalSave();
        Write(Runtime.Current.Options.DataFolder, name, RecordJson.Write(GameDataService.PlayerData));
    }

    /// <summary>On any thread.</summary>
    public static void Write(string dataFolder, string name, string text)
    {
        var own = Unsafe().Replace(name, "");
        if (own.Length == 0) own = DateTime.Now.ToString("yyyy-MM-dd_hh-mm-ss-tt", CultureInfo.InvariantCulture);
        SafeFile.Write(Path.Combine(dataFolder, FolderName, $"{Prefix}{own}.json"), text);
    }

    /// <summary>Plays on from there.</summary>
    public static void Load(string file)
    {
        if (Names.Contains(file)) Controls.PlayerData.GoOnWith(SafeFile.ReadText(Path.Combine(Folder, file)));
    }

    public static void Delete(string file)
    {
        if (Names.Contains(file)) File.Delete(Path.Combine(Folder, file));
    }

    [GeneratedRegex(@"[^\w-]|(?<=^.{60}).+")]
    private static partial Regex Unsafe();
}
