namespace Brimvale;

/// <summary>Why nothing can be saved, in words that help the player.</summary>
public static class SaveTrouble
{
    /// <summary>What the system says of a disk that is full, or of a player's share of it.</summary>
    private static readonly int[] full =
        OperatingSystem.IsWindows() ? [unchecked((int)0x80070070), unchecked((int)0x80070027)] : OperatingSystem.IsMacOS() ? [28, 69] : [28, 122];

    /// <summary>… and of one that may only be read.</summary>
    private static readonly int readOnly = OperatingSystem.IsWindows() ? unchecked((int)0x80070013) : 30;

    /// <returns>The id of the text.</returns>
    public static string Explain(Exception failure, string folder) => failure switch
    {
        _ when !Directory.Exists(folder) => "Save_FolderMissing",
        UnauthorizedAccessException => "Save_Denied",
        IOException when failure.HResult == readOnly => "Save_Denied",
        IOException when full.Contains(failure.HResult) => "Save_Full",
        _ => "Save_Failed",
    };
}
