/*
 * Gives float and double one JSON form that also covers NaN and the infinities, for which JSON has
 * no number. Both converters hand a string to FloatText.Parse and leave other tokens to the
 * reader. FloatText.Write puts out the same words that Parse understands, so these values survive
 * a round trip.
 */
using System.Globalization;
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Brimvale;

public sealed class DoubleConverter : JsonConverter<double>
{
    public override double Read(ref Utf8JsonReader reader, Type typeToConvert, JsonSerializerOptions options) =>
        reader.TokenType == JsonTokenType.String ? FloatText.Parse<double>(reader.GetString()) : reader.GetDouble();

    public override void Write(Utf8JsonWriter writer, double value, JsonSerializerOptions options) =>
        FloatText.Write(writer, value);
}

public sealed class SingleConverter : JsonConverter<float>
{
    public override float Read(ref Utf8JsonReader reader, Type typeToConvert, JsonSerializerOptions options) =>
        reader.TokenType == JsonTokenType.String ? FloatText.Parse<float>(reader.GetString()) : reader.GetSingle();

    public override void Write(Utf8JsonWriter writer, float value, JsonSerializerOptions options) =>
        FloatText.Write(writer, value);
}

/// <summary>Always with a decimal point or an exponent; what is no number stands as text.</summary>
internal static class FloatText
{
    public static T Parse<T>(string? text) where T : IFloatingPointIeee754<T> =>
        T.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out var value)
            ? value
            : throw new JsonException($"\"{text}\" is no number.");

    public static void Write<T>(Utf8JsonWriter writer, T value) where T : IFloatingPointIeee754<T>
    {
        // The longest shortest-form double takes 24 characters, such as -2.2250738585072014E-308,
        // so 40 leave room for the ".0" added below.
        Span<char> text = stackalloc char[40];
        value.TryFormat(text, out var length, default, CultureInfo.InvariantCulture);
        if (!T.IsFinite(value))
        {
            writer.WriteStringValue(text[..length]);
            return;
        }
        // 5 becomes 5.0, while 0.5 and 1E+20 stay as they are.
        if (!text[..length].ContainsAny('.', 'E'))
        {
            ".0".CopyTo(text[length..]);
            length += 2;
        }
        writer.WriteRawValue(text[..length], skipInputValidation: true);
    }
}
