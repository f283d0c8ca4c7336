using System.Globalization;
using System.IO.Compression;

namespace Brimvale;

/// <summary>Puts what a developer needs to see into one file that the player can pass on.</summary>
public static class BugReport
{
    public const string Folder = "Reports";

    /// <summary>For each save.</summary>
    private const int MostByPlayer = 6;

    public static bool CanPlayerSend => !DataService.HasData || GameDataService.PlayerData.AmountBugReports < MostByPlayer;

    /// <summary>False when the report could not be written.</summary>
    public static bool Send(string summary, byte[] save)
    {
        try
        {
            var folder = Path.Combine(Runtime.Current.Options.DataFolder, Folder);
            Directory.CreateDirectory(folder);
            var time = TimeService.Current.UTCTime.ToString("yyyy-MM-dd-HHmmss", CultureInfo.InvariantCulture);
            var content = new MemoryStream();
            using (var file = new ZipArchive(content, ZipArchiveMode.Create, leaveOpen: true))
            {
                Add(file, "Report.txt", System.Text.Encoding.UTF8.GetBytes($"{summary}\nPlatform.Version: {Environment.OSVersion.Platform}.{GameApp.Version}\n"));
                Add(file, "Brimvale.json", save);
            }
            File.WriteAllBytes(Path.Combine(folder, $"Report-{time}.zip"), content.ToArray());
            return true;
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"A report can't be written: {failure.Message}");
            return false;
        }
    }

    /// <summary>Sends what the player wrote with his saved game, and tells him how it went. One that fails doesn't count.</summary>
    public static void SendByPlayer(string description)
    {
        if (!CanPlayerSend) return;
        var player = GameDataService.PlayerData;
        var isSent = Send($"User BugReport\n{description}", System.Text.Encoding.UTF8.GetBytes(RecordJson.Write(player)));
        if (isSent) player.AmountBugReports++;
        Alert.SetAlert(ContentData.getLabelText(isSent ? "Chest_Report_Send" : "Settings_Report_Failed"));
    }

    /// <summary>The game itself has met something that should not be. One such report for each version is enough.</summary>
    public static void SendAutomated(string description)
    {
        const int most = 10;
        var player = GameDataService.PlayerData;
        if (player.DevBugReports < most) Send($"Error BugReport automated\n{description}", System.Text.Encoding.UTF8.GetBytes(RecordJson.Write(player)));
        player.DevBugReports = most + 1;
    }

    private static void Add(ZipArchive file, string name, byte[] content)
    {
        using var entry = file.CreateEntry(name).Open();
        entry.Write(content);
    }
}
