using System.Security.Cryptography;
using System.Text;
using SkiaSharp;

namespace Brimvale.Bake;

/// <summary>
/// The file that the engine's ArtFile reads: a block for each drawing, led by a mark of what it was made from. Blocks with the
/// same mark are taken over from the file of the last time.
/// </summary>
internal static class ArtWriter
{
    private const int Format = 0x32545241;
    private const int MarkLength = 16;

    /// <summary>Differs when the drawing, its name or this program has changed.</summary>
    public static string MarkOf(string file, string name)
    {
        var program = typeof(ArtWriter).Module.ModuleVersionId.ToByteArray();
        byte[] all = [.. program, .. Encoding.UTF8.GetBytes(name), .. File.ReadAllBytes(file)];
        return Convert.ToHexString(SHA256.HashData(all), 0, MarkLength);
    }

    public static Dictionary<string, byte[]> ReadBlocks(string path)
    {
        var blocks = new Dictionary<string, byte[]>();
        if (!File.Exists(path)) return blocks;
        using var reader = new BinaryReader(File.OpenRead(path));
        if (reader.BaseStream.Length < 8 || reader.ReadInt32() != Format) return blocks;
        for (var left = reader.ReadInt32(); left > 0; left--)
            blocks[Convert.ToHexString(reader.ReadBytes(MarkLength))] = reader.ReadBytes(reader.ReadInt32());
        return blocks;
    }

    public static void Write(string path, IReadOnlyCollection<(string Mark, byte[] Block)> drawings)
    {
        using var writer = new BinaryWriter(File.Create(path));
        writer.Write(Format);
        writer.Write(drawings.Count);
        foreach (var (mark, block) in drawings)
        {
            writer.Write(Convert.FromHexString(mark));
            writer.Write(block.Length);
            writer.Write(block);
        }
    }

    public static byte[] ToBlock(Drawing drawing)
    {
        using var block = new MemoryStream();
        using var writer = new BinaryWriter(block, Encoding.UTF8);
        writer.Write(drawing.Name);
        Write(writer, drawing.Bounds);
        writer.Write(drawing.Parts.Count);
        foreach (var part in drawing.Parts)
        {
            writer.Write(part.Name);
            writer.Write(part.Parent);
            writer.Write(part.Pivot.X);
            writer.Write(part.Pivot.Y);
            writer.Write(part.Turn);
            writer.Write(part.IsHidden);
            Write(writer, part.Bounds);
            writer.Write(part.Picture?.Length ?? 0);
        }
        foreach (var part in drawing.Parts)
            if (part.Picture != null) writer.Write(part.Picture);
        return block.ToArray();
    }

    private static void Write(BinaryWriter writer, SKRect area)
    {
        writer.Write(area.Left);
        writer.Write(area.Top);
        writer.Write(area.Right);
        writer.Write(area.Bottom);
    }
}
