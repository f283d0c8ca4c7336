using System.Text.Json;
using SkiaSharp;

namespace Brimvale.Engine;

/// <summary>How an interface part stretches and where its content goes; margins left, top, right, bottom in design pixels.</summary>
public sealed record Slice(SKRect Margins, SKRect Inside, SKSize Size)
{
    private static readonly Lazy<Dictionary<string, Slice>> all = new(Read);

    /// <summary>A bar or counter: it only gets longer, its ends grow with its height.</summary>
    internal bool IsPill => Margins.Top + Margins.Bottom < Size.Height / 2;

    /// <summary>The part "interface/NAME", when it can be stretched.</summary>
    public static Slice? Find(string drawing) => all.Value.GetValueOrDefault(drawing);

    private static Dictionary<string, Slice> Read()
    {
        using var document = JsonDocument.Parse(File.ReadAllBytes(ContentFolder.File("art/interface/slices.json")));
        var slices = new Dictionary<string, Slice>(StringComparer.Ordinal);
        foreach (var part in document.RootElement.EnumerateObject())
        {
            var size = Numbers(part.Value, "size");
            if (part.Value.TryGetProperty("slice", out _))
                slices["interface/" + part.Name] = new Slice(ToMargins(part.Value, "slice"), ToMargins(part.Value, "inside"), new SKSize(size[0], size[1]));
        }
        return slices;
    }

    private static SKRect ToMargins(JsonElement part, string name) =>
        Numbers(part, name) is [var left, var top, var right, var bottom] ? new SKRect(left, top, right, bottom) : SKRect.Empty;

    private static float[] Numbers(JsonElement part, string name) =>
        part.TryGetProperty(name, out var values) ? [.. values.EnumerateArray().Select(value => value.GetSingle())] : [];
}
