using System.Text.Json;
using System.Text.Json.Serialization;

namespace Brimvale.Engine;

/// <summary>
/// One sound as its designer writes it in <c>content/sounds</c>: parts that play notes, and the room they sound in.
/// With a tempo all times of the score count in beats, without one in seconds. README.md beside the recipes explains each word.
/// </summary>
// Settable, since the generated reader would replace the defaults of init-only properties.
internal sealed record SoundRecipe
{
    public string About { get; set; } = "";

    /// <summary>A recipe of the same folder whose parts play too.</summary>
    public string? Base { get; set; }
    public double Tempo { get; set; }
    public int Beats { get; set; } = 4;
    public bool Loop { get; set; }

    /// <summary>Loudest moment in decibels. A tune is set by its <see cref="Loudness"/> instead.</summary>
    public float Peak { get; set; } = -8;
    public float? Loudness { get; set; }

    /// <summary>How far the pitch strays each time the sound is played.</summary>
    public float Vary { get; set; } = 0.04f;
    public float Echo { get; set; }
    public float EchoTime { get; set; } = 0.15f;
    public float Room { get; set; }
    public float RoomTime { get; set; } = 0.8f;
    public SoundPart[] Parts { get; set; } = [];

    public static SoundRecipe Read(string file)
    {
        var recipe = JsonSerializer.Deserialize(File.ReadAllBytes(file), SoundJson.Default.SoundRecipe)
            ?? throw new JsonException("empty recipe");
        if (recipe.Base is null) return recipe;
        var tune = Read(Path.Combine(Path.GetDirectoryName(file)!, recipe.Base + ".json"));
        return recipe with { Base = null, Parts = [.. tune.Parts, .. recipe.Parts] };
    }
}

internal enum Instrument { Sine, Triangle, Saw, Noise, Pluck, Flute, Drum }

/// <summary>One instrument of a <see cref="SoundRecipe"/> and the notes it plays.</summary>
internal sealed record SoundPart
{
    public required Instrument Play { get; set; }

    [JsonConverter(typeof(LinesConverter))]
    public string Notes { get; set; } = "x";
    public double At { get; set; }

    /// <summary>Length of a plain note.</summary>
    public double Step { get; set; }
    public int Times { get; set; } = 1;
    public float Level { get; set; } = 1;
    public float Pan { get; set; }

    /// <summary>Levels passed through from the first note to the last.</summary>
    public float[] Dynamics { get; set; } = [];

    public float Attack { get; set; } = 0.005f;
    public float Hold { get; set; }

    /// <summary>Share of its written length for which a note is held.</summary>
    public float Sustain { get; set; }
    public float Ring { get; set; } = 0.2f;

    /// <summary>Seconds that a pitch or filter takes from its first to its second value; 0: the whole note.</summary>
    public float Glide { get; set; }

    /// <summary>Further partials of a sine: multiple of the pitch and level.</summary>
    public float[][] Overtones { get; set; } = [];

    /// <summary>Beats of the pitch: times a second and semitones.</summary>
    public float[] Vibrato { get; set; } = [];

    /// <summary>Beats of the loudness: times a second and depth.</summary>
    public float[] Tremolo { get; set; } = [];

    public Sweep? Lowpass { get; set; }
    public Sweep? Highpass { get; set; }
    public Sweep? Band { get; set; }
    public float Resonance { get; set; } = 0.7f;
    public float Grit { get; set; }

    /// <summary>Seconds by which notes stray in time.</summary>
    public float Scatter { get; set; }

    /// <summary>Share by which notes stray in pitch.</summary>
    public float Detune { get; set; }
}

/// <summary>A frequency, or one that moves: 800, "D4" or "1800>400".</summary>
[JsonConverter(typeof(SweepConverter))]
internal readonly record struct Sweep(float From, float To)
{
    private const string Scale = "C D EF G A B";

    public static Sweep Parse(ReadOnlySpan<char> text)
    {
        var arrow = text.IndexOf('>');
        if (arrow >= 0) return new(Frequency(text[..arrow]), Frequency(text[(arrow + 1)..]));
        var steady = Frequency(text);
        return new(steady, steady);
    }

    /// <summary>Reads hertz, or the name of a note with A4 at 440 Hz.</summary>
    private static float Frequency(ReadOnlySpan<char> text)
    {
        if (text is "x") return 440;
        if (text.Length > 0 && char.IsAsciiDigit(text[0])) return float.Parse(text, System.Globalization.CultureInfo.InvariantCulture);
        var key = text.Length > 1 && text[0] != ' ' ? Scale.IndexOf(text[0]) : -1;
        if (key < 0 || !char.IsAsciiDigit(text[^1]) || text.Length > 3) throw new FormatException($"\"{text}\" is no note");
        if (text.Length == 3) key += text[1] switch { '#' => 1, 'b' => -1, _ => throw new FormatException($"\"{text}\" is no note") };
        return 440 * MathF.Pow(2, (key - 9) / 12f + (text[^1] - '4'));
    }
}

internal sealed class SweepConverter : JsonConverter<Sweep>
{
    public override Sweep Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options) =>
        reader.TokenType == JsonTokenType.Number ? new(reader.GetSingle(), reader.GetSingle()) : Sweep.Parse(reader.GetString());

    public override void Write(Utf8JsonWriter writer, Sweep value, JsonSerializerOptions options) => throw new NotSupportedException();
}

/// <summary>A text, or a list of lines that belong together.</summary>
internal sealed class LinesConverter : JsonConverter<string>
{
    public override string Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options)
    {
        if (reader.TokenType != JsonTokenType.StartArray) return reader.GetString() ?? "";
        var lines = new List<string>();
        while (reader.Read() && reader.TokenType == JsonTokenType.String)
            lines.Add(reader.GetString()!);
        return string.Join(' ', lines);
    }

    public override void Write(Utf8JsonWriter writer, string value, JsonSerializerOptions options) => throw new NotSupportedException();
}

[JsonSourceGenerationOptions(PropertyNamingPolicy = JsonKnownNamingPolicy.CamelCase, UseStringEnumConverter = true,
    UnmappedMemberHandling = JsonUnmappedMemberHandling.Disallow, ReadCommentHandling = JsonCommentHandling.Skip, AllowTrailingCommas = true)]
[JsonSerializable(typeof(SoundRecipe))]
internal sealed partial class SoundJson : JsonSerializerContext;
