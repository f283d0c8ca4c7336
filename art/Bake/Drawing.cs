using SkiaSharp;

namespace Brimvale.Bake;

/// <summary>A drawing file: its parts in drawing order, parents before their children.</summary>
internal sealed record Drawing(string Name, SKRect Bounds, List<Part> Parts);

/// <summary>
/// A piece that moves by itself, on its pivot. Holds either a recorded picture or other parts.
/// </summary>
internal sealed record Part(string Name, int Parent, SKPoint Pivot, float Turn, bool IsHidden)
{
    public SKRect Bounds { get; init; }

    public byte[]? Picture { get; init; }
}
