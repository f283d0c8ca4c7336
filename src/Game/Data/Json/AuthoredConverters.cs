/*
 * Reads the short JSON forms of authored content into the game's own types. Converter lets the
 * serializer read a plain value, such as a text or an array, and passes it to a delegate that
 * converts or refuses it. VectorText supplies the delegates for vectors, and a curve's points go
 * through it too.
 */
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Brimvale;

/// <summary>The short forms that a designer writes, one text or list for each value.</summary>
internal static class AuthoredConverters
{
    public static readonly JsonConverter[] All =
    [
        new JsonStringEnumConverter(null, allowIntegerValues: false),
        new Converter<Vector2, float[]>(VectorText.ToVector2),
        new Converter<Vector3, float[]>(VectorText.ToVector3),
        new Converter<SerializableDatetime, DateTime>(date => date.ToUniversalTime()),
        new Converter<SerializableTimespan, TimeSpan>(duration => duration),
        new Converter<SerializableVersion, Version>(version => version),
        new Converter<SerializableGuid, string>(ToGuid),
    ];

    /// <summary>
    /// TryParseExact also takes capitals, so the id is turned back into text and compared: only
    /// lower case with hyphens comes out the same.
    /// </summary>
    private static SerializableGuid ToGuid(string text) => Guid.TryParseExact(text, "D", out var id) && id.ToString() == text
        ? text
        : throw new JsonException($"\"{text}\" is no identifier in lower case.");

    private sealed class Converter<T, TText>(Func<TText, T> read) : JsonConverter<T>
    {
        /// <summary>
        /// The inner converter comes from the options, so converters registered there for the plain
        /// type apply here too.
        /// </summary>
        public override T Read(ref Utf8JsonReader reader, Type typeToConvert, JsonSerializerOptions options) =>
            read(((JsonConverter<TText>)options.GetConverter(typeof(TText))).Read(ref reader, typeof(TText), options)
                ?? throw new JsonException("A value is missing."));

        public override void Write(Utf8JsonWriter writer, T value, JsonSerializerOptions options) =>
            throw new NotSupportedException("Authored content is only read.");
    }
}

internal static class VectorText
{
    /// <summary>
    /// The pattern fixes the length: [1, 2] passes, [1] and [1, 2, 3] throw.
    /// </summary>
    public static Vector2 ToVector2(float[] numbers) => numbers is [var x, var y]
        ? new(x, y)
        : throw new JsonException("Two numbers belong here.");

    public static Vector3 ToVector3(float[] numbers) => numbers is [var x, var y, var z]
        ? new(x, y, z)
        : throw new JsonException("Three numbers belong here.");
}
