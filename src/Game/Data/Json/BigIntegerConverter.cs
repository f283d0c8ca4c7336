/*
 * Carries whole numbers between JSON and BigInteger as their digits, never through a
 * floating-point type that would round long ones.
 */
using System.Buffers;
using System.Globalization;
using System.Text;
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Brimvale;

/// <summary>A bare whole number of any length.</summary>
public sealed class BigIntegerConverter : JsonConverter<BigInteger>
{
    /// <summary>Reading takes the longer the more there are, and nobody gets so rich.</summary>
    private const int MostDigits = 10_000;

    public override BigInteger Read(ref Utf8JsonReader reader, Type typeToConvert, JsonSerializerOptions options)
    {
        // Takes the number's raw bytes, which lie in several pieces when the reader works on a
        // sequence. Any token but a number or string gives null, which passes the length check and
        // fails in TryParse.
        var text = reader.TokenType switch
        {
            JsonTokenType.Number => Encoding.ASCII.GetString(
                reader.HasValueSequence ? reader.ValueSequence.ToArray() : reader.ValueSpan),
            JsonTokenType.String => reader.GetString(),
            _ => null,
        };
        if (text?.Length > MostDigits) throw new JsonException($"A number of {text.Length} digits is none of the game's.");
        // Only a leading sign is allowed beside digits, so 1.5 and 1e3 throw although JSON accepts
        // them as numbers.
        return BigInteger.TryParse(text, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out var value)
            ? value
            : throw new JsonException($"\"{text}\" is no whole number.");
    }

    public override void Write(Utf8JsonWriter writer, BigInteger value, JsonSerializerOptions options) =>
        writer.WriteRawValue(value.ToString(CultureInfo.InvariantCulture));
}
