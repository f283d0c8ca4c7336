/*
 * Stores a picture as its path alone.
 */
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Brimvale;

public sealed class PictureConverter : JsonConverter<Picture>
{
    /// <summary>
    /// Lets a JSON null reach Read, where GetString returns null and a Picture is still built.
    /// </summary>
    public override bool HandleNull => true;

    public override Picture Read(ref Utf8JsonReader reader, Type typeToConvert, JsonSerializerOptions options) =>
        new(reader.GetString());

    public override void Write(Utf8JsonWriter writer, Picture value, JsonSerializerOptions options) =>
        writer.WriteStringValue(value.Path);
}
