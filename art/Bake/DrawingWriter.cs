using System.Text;
using SkiaSharp;

namespace Brimvale.Bake;

/// <summary>Writes what the engine's ArtFile reads: a table of all drawings, then their recorded pictures.</summary>
internal static class DrawingWriter
{
    private const int Format = 0x31545241;

    public static void Write(Stream file, Drawing[] drawings)
    {
        using var writer = new BinaryWriter(file, Encoding.UTF8);
        writer.Write(Format);
        writer.Write(drawings.Length);
        var place = 0;
        foreach (var drawing in drawings)
        {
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
                writer.Write(place);
                writer.Write(part.Picture?.Length ?? 0);
                place += part.Picture?.Length ?? 0;
            }
        }
        foreach (var drawing in drawings)
            foreach (var part in drawing.Parts)
                if (part.Picture != null) writer.Write(part.Picture);
    }

    private static void Write(BinaryWriter writer, SKRect area)
    {
        writer.Write(area.Left);
        writer.Write(area.Top);
        writer.Write(area.Right);
        writer.Write(area.Bottom);
    }
}
