using System.Globalization;
using System.IO.Compression;
using System.Text;

namespace Brimvale;

/// <summary>Puts what a developer needs to see into one file that the player can pass on: every kingdom, the settings, the logs.</summary>
public static class BugReport
{
    public const string Folder = "Reports";

    /// <summary>For each save.</summary>
    private const int MostByPlayer = 6;

    /// <summary>For each version of the game.</summary>
    private const int MostByItself = 10;

    private const int LatestLogs = 5;

    public static bool CanPlayerSend => !DataService.HasData || GameDataService.PlayerData.AmountBugReports < MostByPlayer;

    private static string DataFolder => Runtime.Current.Options.DataFolder;

    private static string ReportFolder => Path.Combine(DataFolder, Folder);

    /// <summary>
    /// Packs what the player wrote, and begins a letter to the makers, or else shows him the file. Says why when there is none; one that
    /// fails doesn't count.
    /// </summary>
    public static async void SendByPlayer(string description)
    {
        if (!CanPlayerSend) return;
        var time = TimeService.Current.UTCTime.ToString("yyyy-MM-dd-HHmmss", CultureInfo.InvariantCulture);
        try
        {
            var file = Write($"Report-{time}.zip", "User BugReport", description);
            GameDataService.PlayerData.AmountBugReports++;
            Alert.SetAlert(ContentData.getLabelText("Report_Saved", file));
            if (!await FeedbackMail.Begin(ContentData.getLabelText("Report_Letter", file))) await Runtime.Current.Services.Get<Browser>().ShowFolder(ReportFolder);
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"A report can't be written: {failure.Message}");
            Alert.SetAlert(SaveTrouble.Explain(failure, DataFolder) == "Save_Full" ? ContentData.getLabelText("Report_Full") : ContentData.getLabelText("Report_Denied", ReportFolder));
        }
    }

    /// <summary>The game itself has met something that should not be. One report a day for each cause is enough.</summary>
    /// <param name="cause">A word for the file's name.</param>
    public static void SendAutomated(string cause, string description)
    {
        var player = GameDataService.PlayerData;
        var name = $"Error-{cause}-{TimeService.Current.UTCTime.ToString("yyyy-MM-dd", CultureInfo.InvariantCulture)}.zip";
        if (player.DevBugReports >= MostByItself || File.Exists(Path.Combine(ReportFolder, name))) return;
        try
        {
            Write(name, "Error BugReport automated", description);
            player.DevBugReports++;
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"A report can't be written: {failure.Message}");
        }
    }

    private static string Write(string name, string summary, string description)
    {
        var content = new MemoryStream();
        using (var zip = new ZipArchive(content, ZipArchiveMode.Create, leaveOpen: true))
        {
            Add(zip, "Report.txt", Encoding.UTF8.GetBytes($"{summary}\n{description}\nPlatform.Version: {Environment.OSVersion.Platform}.{GameApp.Version}\n"));
            // As it is now; the files below are from the last save.
            if (DataService.HasData) Add(zip, "Brimvale.json", Encoding.UTF8.GetBytes(RecordJson.Write(GameDataService.PlayerData)));
            foreach (var (path, bytes) in Controls.PlayerData.GetAllSaveGames()) Add(zip, $"SaveGame/{Path.GetFileName(path)}", bytes);
            if (Path.Combine(DataFolder, GameSettings.FileName) is var settings && File.Exists(settings)) Add(zip, GameSettings.FileName, ReadShared(settings));
            foreach (var log in Logs()) Add(zip, $"logs/{Path.GetFileName(log)}", ReadShared(log));
        }
        var file = Path.Combine(ReportFolder, name);
        SafeFile.Write(file, content.GetBuffer().AsSpan(0, (int)content.Length));
        return file;
    }

    /// <summary>The latest ones; they are named after their dates.</summary>
    private static IEnumerable<string> Logs()
    {
        var folder = Path.Combine(DataFolder, LogFile.Folder);
        return Directory.Exists(folder) ? Directory.GetFiles(folder).Order(StringComparer.Ordinal).TakeLast(LatestLogs) : [];
    }

    /// <summary>The log of this run is still being written.</summary>
    private static byte[] ReadShared(string path)
    {
        using var file = new FileStream(path, FileMode.Open, FileAccess.Read, FileShare.ReadWrite);
        var bytes = new byte[file.Length];
        return bytes[..file.ReadAtLeast(bytes, bytes.Length, throwOnEndOfStream: false)];
    }

    private static void Add(ZipArchive zip, string name, ReadOnlySpan<byte> content)
    {
        using var entry = zip.CreateEntry(name).Open();
        entry.Write(content);
    }
}
