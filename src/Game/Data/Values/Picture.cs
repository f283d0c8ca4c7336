using System.Text.Json.Serialization;

namespace Brimvale;

/// <summary>A drawing of <c>content/art</c>: its path there, without ending ("icons/wheat").</summary>
[JsonConverter(typeof(PictureConverter))]
public readonly record struct Picture(string? Path)
{
    public static implicit operator Picture(string? path) => new(path);

    public bool IsEmpty => string.IsNullOrEmpty(Path);

    public override string ToString() => Path ?? "";
}
