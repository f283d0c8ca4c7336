/*
 * Make reads each part's score, sizes one buffer for the whole sound, lets Play add every note to
 * it, sends it through a Room and has Level turn it into a Tape. Score times are in beats, or
 * seconds without a tempo, and Beat converts them to samples. CountFrames must foresee how far
 * Play will write, so the two have to agree on lengths and scatter.
 */
namespace Brimvale.Engine;

/// <summary>Turns a recipe into samples, at first 48,000 pairs a second. The same recipe always gives the same samples.</summary>
internal static class Synthesizer
{
    public const int Rate = 48000;

    /// <summary>Samples that a beat takes, or a second when the recipe has no tempo.</summary>
    public static int Beat(SoundRecipe recipe) => recipe.Tempo > 0 ? (int)Math.Round(60 * Rate / recipe.Tempo) : Rate;

    public static Tape Make(SoundRecipe recipe)
    {
        var scores = Array.ConvertAll(recipe.Parts, part => Score.Read(part, recipe.Beats));
        using var scratch = new Scratch(2 * CountFrames(recipe, scores));
        var dry = scratch.Samples;
        for (var i = 0; i < scores.Length; i++)
            Play(recipe, i, scores[i].Notes, scores[i].Length, dry);
        var room = new Room(recipe);
        if (recipe.Loop)
        {
            // The end of a loop still sounds in the room when it begins anew.
            var tail = Math.Min(dry.Length, 2 * (int)(Rate * (0.1f + Room.Tail(recipe))));
            // With no target this only fills the delay lines; the dry samples stay as they are for
            // the real pass.
            room.Pass(dry[^tail..], []);
        }
        // Works in place, and before Level, because the room changes the peak.
        room.Pass(dry, dry);
        return Level(dry, recipe);
    }

    /// <summary>
    /// Pairs needed: a loop is exactly as long as its longest part, a one-shot lasts until its
    /// latest note and the room have died away.
    /// </summary>
    private static int CountFrames(SoundRecipe recipe, (List<Note> Notes, double Length)[] scores)
    {
        var beat = Beat(recipe);
        double end = 0, length = 0;
        for (var i = 0; i < scores.Length; i++)
        {
            var part = recipe.Parts[i];
            end = Math.Max(end, part.At + scores[i].Length);
            // Counts the largest possible scatter. NoteMaker takes seconds: at tempo 120 a beat is
            // 24000 samples, so one beat becomes 0.5.
            foreach (var note in scores[i].Notes)
                length = Math.Max(length, (part.At + note.At) * beat + part.Scatter * Rate + NoteMaker.Length(part, note.Length * beat / Rate));
        }
        // Zero frames would make Play divide by zero. SoundClip.Make catches this exception and
        // logs it.
        if (recipe.Loop && end <= 0) throw new FormatException("a loop needs notes with a step");
        return recipe.Loop ? (int)Math.Round(end * beat) : (int)(length + Room.Tail(recipe) * Rate) + 1;
    }

    private static void Play(SoundRecipe recipe, int number, List<Note> notes, double length, Span<float> mix)
    {
        var part = recipe.Parts[number];
        int beat = Beat(recipe), frames = mix.Length / 2;
        // Seeded by the part's place, so the result repeats; moving a part changes its noise. The
        // order of draws below matters in the same way.
        var noise = new Noise((uint)(number + 1) * 2654435761);
        // Equal power: pan 0 gives both sides 0.707, -1 only the left and 1 only the right.
        float angle = (part.Pan + 1) * MathF.PI / 4, left = MathF.Cos(angle), right = MathF.Sin(angle);
        // One buffer as long as the longest note serves all notes in turn.
        using var scratch = new Scratch(notes.Select(Count).DefaultIfEmpty().Max());
        foreach (var note in notes)
        {
            var force = note.Force * Dynamics(part, note.At / Math.Max(length, 0.001));
            if (recipe.Tempo > 0) force *= Accent((part.At + note.At) % recipe.Beats, recipe.Beats);
            double stray = part.Scatter * noise.Next();
            if (part.Scatter > 0) force *= 1 + 0.12f * noise.Next();
            var bend = 1 + part.Detune * noise.Next();
            var tone = scratch.Samples[..Count(note)];
            NoteMaker.Make(tone, part, new(note.Pitch.From * bend, note.Pitch.To * bend), force, ref noise);
            // A note can't stray before the start, which also keeps the remainder below from being
            // negative.
            var at = (int)Math.Max(0, (part.At + note.At) * beat + stray * Rate);
            Add(tone, mix, at % frames, force * part.Level * left, force * part.Level * right);
        }

        int Count(Note note) => NoteMaker.Length(part, note.Length * beat / Rate);
    }

    /// <summary>Beat one is strong, the middle of the bar less, what lies between the beats soft.</summary>
    private static float Accent(double beat, int beats) =>
        beat % 1 > 0.01 ? 0.72f : beat < 0.01 ? 1 : beats % 2 == 0 && Math.Abs(beat - beats / 2) < 0.01 ? 0.92f : 0.84f;

    /// <summary>
    /// Levels are spread evenly over the score and blended: with 0.5, 1, 0.8 a share of 0.75 falls
    /// halfway between the last two, giving 0.9.
    /// </summary>
    private static float Dynamics(SoundPart part, double share)
    {
        var levels = part.Dynamics;
        if (levels.Length == 0) return 1;
        var place = Math.Clamp(share, 0, 1) * (levels.Length - 1);
        int before = (int)place, after = Math.Min(before + 1, levels.Length - 1);
        return float.Lerp(levels[before], levels[after], (float)(place - before));
    }

    /// <summary>What rings past the end is heard at the beginning: a one-shot sound has room for all of it.</summary>
    private static void Add(ReadOnlySpan<float> tone, Span<float> mix, int at, float left, float right)
    {
        var place = 2 * at;
        foreach (var sample in tone)
        {
            mix[place] += sample * left;
            mix[place + 1] += sample * right;
            place += 2;
            if (place >= mix.Length) place = 0;
        }
    }

    private static Tape Level(ReadOnlySpan<float> mix, SoundRecipe recipe)
    {
        // Not zero, so that silence doesn't divide by it.
        var peak = 1e-6f;
        double power = 0;
        foreach (var sample in mix)
        {
            peak = Math.Max(peak, Math.Abs(sample));
            power += sample * sample;
        }
        // Loudness aims at an average power but stops where the peak would pass 0.95; otherwise
        // the peak alone decides, -8 decibels being a factor of about 0.398.
        var gain = recipe.Loudness is { } loudness
            ? Math.Min(Gain(loudness) / (float)Math.Sqrt(power / mix.Length + 1e-12), 0.95f / peak)
            : Gain(recipe.Peak) / peak;
        var length = mix.Length;
        // A loop keeps its quiet end, since its length is its timing.
        if (!recipe.Loop)
        {
            while (length > 4 && Math.Abs(mix[length - 1]) * gain < 0.0003f && Math.Abs(mix[length - 2]) * gain < 0.0003f) length -= 2;
            // An even number of pairs, as Tape halves the rate only then: 1002 samples become
            // 1000.
            length -= length % 4;
        }
        return Tape.Record(mix[..length], gain);
    }

    /// <summary>Decibels as a factor.</summary>
    public static float Gain(float decibels) => MathF.Pow(10, decibels / 20);
}
