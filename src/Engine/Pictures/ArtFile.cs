using System.Numerics;
using System.Text;
using SkiaSharp;

namespace Brimvale.Engine;

/// <summary>The recorded drawings that the build makes of content/art. Read once for the process and never changed.</summary>
internal sealed class ArtFile
{
    private const int MarkLength = 16;
    private const int Format = 0x32545241;
    private static readonly Lazy<ArtFile> shared = new(() => Open(ContentFolder.File("art.bin")));

    private readonly Dictionary<string, DrawingRecord> _drawings = new(StringComparer.Ordinal);
    private readonly byte[] _data;

    private ArtFile(byte[] data)
    {
        _data = data;
        using var reader = new BinaryReader(new MemoryStream(data), Encoding.UTF8);
        if (data.Length < 8 || reader.ReadInt32() != Format) throw new InvalidDataException("The file of drawings has another format.");
        for (var left = reader.ReadInt32(); left > 0; left--)
        {
            reader.BaseStream.Position += MarkLength;
            var end = reader.ReadInt32() + reader.BaseStream.Position;
            var drawing = ReadDrawing(reader);
            _drawings.Add(drawing.Name, drawing);
            reader.BaseStream.Position = end;
        }
    }

    private static DrawingRecord ReadDrawing(BinaryReader reader)
    {
        var name = reader.ReadString();
        var bounds = ReadRect(reader);
        var parts = new PartRecord[reader.ReadInt32()];
        for (var i = 0; i < parts.Length; i++)
        {
            parts[i] = new PartRecord(reader.ReadString(), reader.ReadInt32(), new Vector2(reader.ReadSingle(), reader.ReadSingle()),
                reader.ReadSingle(), reader.ReadBoolean(), ReadRect(reader), 0, reader.ReadInt32());
        }
        // The pictures follow one after the other.
        var place = (int)reader.BaseStream.Position;
        for (var i = 0; i < parts.Length; i++)
        {
            parts[i] = parts[i] with { Start = place };
            place += parts[i].Length;
        }
        return new DrawingRecord(name, bounds, parts);
    }

    public static ArtFile Current => shared.Value;

    public IEnumerable<string> Names => _drawings.Keys;

    public static ArtFile Open(string path) => new(File.ReadAllBytes(path));

    public DrawingRecord? Find(string name)
    {
        if (_drawings.TryGetValue(name, out var drawing)) return drawing;
        // "fields/wheat-1/crop" is the part "crop" of "fields/wheat-1".
        var slash = name.LastIndexOf('/');
        if (slash < 0 || !_drawings.TryGetValue(name[..slash], out drawing)) return null;
        var part = Array.Find(drawing.Parts, part => part.Length > 0 && part.Name.AsSpan().SequenceEqual(name.AsSpan(slash + 1)));
        return part == null ? null : new DrawingRecord(name, part.Bounds, [part with { Parent = -1, Pivot = default, Turn = 0, IsHidden = false }]);
    }

    public SKPicture Read(PartRecord part) => SKPicture.Deserialize(_data.AsSpan(part.Start, part.Length));

    private static SKRect ReadRect(BinaryReader reader) =>
        new(reader.ReadSingle(), reader.ReadSingle(), reader.ReadSingle(), reader.ReadSingle());
}

/// <summary>A drawing and its parts in drawing order, parents before children. Bounds count from the ground point or centre.</summary>
internal sealed record DrawingRecord(string Name, SKRect Bounds, PartRecord[] Parts);

/// <summary>A piece on its pivot, which counts from the parent's. Without a picture (length 0) it only carries others.</summary>
internal sealed record PartRecord(string Name, int Parent, Vector2 Pivot, float Turn, bool IsHidden, SKRect Bounds, int Start, int Length);
