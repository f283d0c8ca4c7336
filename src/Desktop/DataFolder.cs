namespace Brimvale.Desktop;

/// <summary>Where saves live: the folder asked for, or the platform's usual place for a game's data.</summary>
public static class DataFolder
{
    /// <summary>A folder that can be written; when the right one can't, a temporary one, and the player is told.</summary>
    public static string Open(string? asked)
    {
        var folder = asked ?? Path.Combine(
            Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.Create), "Brimvale");
        try
        {
            Directory.CreateDirectory(folder);
            var probe = Path.Combine(folder, ".write-test");
            File.WriteAllText(probe, "");
            File.Delete(probe);
            return folder;
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            var instead = Directory.CreateTempSubdirectory("brimvale-").FullName;
            Console.Error.WriteLine($"Brimvale can't save in {folder} ({failure.Message}) and saves in {instead} this time.");
            return instead;
        }
    }

    /// <summary>Keeps the folder for this game as long as the claim is held; nothing when another game is playing there.</summary>
    public static FileStream? Claim(string folder)
    {
        try
        {
            return new FileStream(Path.Combine(folder, ".in-use"), FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None, 1, FileOptions.DeleteOnClose);
        }
        catch (IOException)
        {
            return null;
        }
    }
}
