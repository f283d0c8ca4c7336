using System.Diagnostics;

namespace Brimvale.Desktop;

/// <summary>Where saves live.</summary>
internal static class DataFolder
{
    /// <summary>What the system says of a file that another program keeps to itself.</summary>
    private static readonly int inUse = OperatingSystem.IsWindows() ? unchecked((int)0x80070020) : OperatingSystem.IsMacOS() ? 35 : 11;

    /// <summary>A game that was told to end still saves.</summary>
    private static readonly TimeSpan patience = TimeSpan.FromSeconds(2);

    /// <summary>The folder asked for, or the platform's usual place. When it can't be written, the game says so and is played without saves.</summary>
    public static string Find(string? asked)
    {
        var folder = Path.GetFullPath(asked ?? Path.Combine(
            Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify), "Brimvale"));
        try
        {
            Directory.CreateDirectory(folder);
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            Console.Error.WriteLine($"There can be no folder {folder}: {failure.Message}");
        }
        return folder;
    }

    /// <summary>Keeps the folder for this game until the claim is disposed; nothing when another game goes on playing there.</summary>
    public static Stream? Claim(string folder)
    {
        var asked = Stopwatch.GetTimestamp();
        Stream? claim;
        while ((claim = TryClaim(folder)) == null && Stopwatch.GetElapsedTime(asked) < patience) Thread.Sleep(50);
        return claim;
    }

    private static Stream? TryClaim(string folder)
    {
        try
        {
            return new FileStream(Path.Combine(folder, ".in-use"), FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None, 1, FileOptions.DeleteOnClose);
        }
        catch (IOException failure) when (failure.HResult == inUse)
        {
            return null;
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            // Where nothing can be written, two games do no harm.
            return Stream.Null;
        }
    }
}
