using System.Text;

namespace Brimvale.Engine;

/// <summary>Replaces a file as a whole or not at all, also when the power fails in the middle.</summary>
public static class SafeFile
{
    public static void Write(string path, string text) => Write(path, new UTF8Encoding(false).GetBytes(text));

    public static void Write(string path, ReadOnlySpan<byte> bytes)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(path))!);
        var draft = path + ".new";
        try
        {
            using (var file = new FileStream(draft, FileMode.Create, FileAccess.Write, FileShare.None))
            {
                file.Write(bytes);
                file.Flush(flushToDisk: true);
            }
            File.Move(draft, path, overwrite: true);
        }
        catch
        {
            // Half a file would only fill the disk further.
            File.Delete(draft);
            throw;
        }
    }
}
