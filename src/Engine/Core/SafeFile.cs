using System.Text;

namespace Brimvale.Engine;

/// <summary>Files that the game must be able to trust.</summary>
public static class SafeFile
{
    /// <summary>No file of the game comes near it.</summary>
    public const int Largest = 64 << 20;

    /// <exception cref="InvalidDataException">The file is far too large to be one of the game's.</exception>
    public static byte[] Read(string path)
    {
        var file = new FileInfo(path);
        if (file.ResolveLinkTarget(returnFinalTarget: true) is FileInfo target) file = target;
        if (file.Length > Largest) throw new InvalidDataException($"{file.Name} is larger than {Largest >> 20} MB.");
        // A pipe or a device is as empty, and opening it could take for ever.
        return file.Length == 0 ? [] : File.ReadAllBytes(file.FullName);
    }

    /// <inheritdoc cref="Read"/>
    public static string ReadText(string path)
    {
        using var text = new StreamReader(new MemoryStream(Read(path)), Encoding.UTF8);
        return text.ReadToEnd();
    }

    public static void Write(string path, string text) => Write(path, new UTF8Encoding(false).GetBytes(text));

    /// <summary>Replaces the file as a whole or not at all, also when the power fails in the middle.</summary>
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
