/*
 * Converts colours through SKColor's own text form, which ToString writes with alpha first.
 */
using System.Text.Json;
using System.Text.Json.Serialization;
using SkiaSharp;

namespace Brimvale.DTO;

/// <summary>Lets content name a colour as "#RRGGBB" or "#AARRGGBB".</summary>
public sealed class HexColour : JsonConverter<SKColor>
{
    /// <summary>
    /// Six digits give an opaque colour; a null fails in TryParse and throws like any unreadable
    /// text.
    /// </summary>
    public override SKColor Read(ref Utf8JsonReader reader, Type typeToConvert, JsonSerializerOptions options) =>
        SKColor.TryParse(reader.GetString(), out var colour) ? colour : throw new JsonException("Not a colour.");

    public override void Write(Utf8JsonWriter writer, SKColor value, JsonSerializerOptions options) =>
        writer.WriteStringValue(value.ToString());
}
