using System.Runtime.CompilerServices;

namespace Brimvale.Engine;

/// <summary>Makes one note: the bare tone, its envelope and its filters.</summary>
internal static class NoteMaker
{
    private const float Rate = Synthesizer.Rate;

    public static int Length(SoundPart part, double seconds) =>
        (int)((part.Attack + part.Hold + part.Sustain * seconds + part.Ring) * Rate) + 1;

    public static void Make(Span<float> tone, SoundPart part, Sweep pitch, float force, ref Noise noise)
    {
        tone.Clear();
        Voices.Fill(tone, part, pitch, force, ref noise);
        if (part.Grit > 0) Roughen(tone, 1 + 8 * part.Grit);
        if (part.Lowpass is { } low) Filter(tone, low, part, 'l');
        if (part.Highpass is { } high) Filter(tone, high, part, 'h');
        if (part.Band is { } band) Filter(tone, band, part, 'b');
        if (part.Tremolo is [var rate, var depth]) Tremble(tone, rate, depth);
        Shape(tone, part);
    }

    private static void Roughen(Span<float> tone, float drive)
    {
        for (var i = 0; i < tone.Length; i++)
            tone[i] = MathF.Tanh(tone[i] * drive);
    }

    private static void Tremble(Span<float> tone, float rate, float depth)
    {
        for (var i = 0; i < tone.Length; i++)
            tone[i] *= 1 - depth * (0.5f + 0.5f * MathF.Cos(MathF.Tau * rate * i / Rate));
    }

    /// <summary>A rounded rise, the held part, and a decay to a thousandth. A string or drum skin decays by itself.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    private static void Shape(Span<float> tone, SoundPart part)
    {
        int rise = (int)(part.Attack * Rate), ring = (int)(part.Ring * Rate), end = Math.Min(ring, 480);
        var held = part.Play == Instrument.Pluck ? tone.Length - end : tone.Length - ring;
        for (var i = 0; i < rise && i < tone.Length; i++)
            tone[i] *= 0.5f - 0.5f * MathF.Cos(MathF.PI * i / rise);
        float level = 1, fade = MathF.Pow(0.001f, 1f / Math.Max(1, ring));
        for (var i = Math.Max(0, held); i < tone.Length; i++, level *= fade)
            tone[i] *= level;
        for (var i = 1; i <= end && i <= tone.Length; i++)
            tone[^i] *= (i - 1f) / end;
    }

    /// <summary>A state-variable filter that stays stable while its frequency moves.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    private static void Filter(Span<float> tone, Sweep at, SoundPart part, char kind)
    {
        float frequency = at.From, span = part.Glide > 0 ? part.Glide * Rate : tone.Length;
        var bend = MathF.Pow(at.To / at.From, 16 / span);
        float k = 1 / part.Resonance, a1 = 0, a2 = 0, a3 = 0, first = 0, second = 0;
        for (var i = 0; i < tone.Length; i++)
        {
            if (i % 16 == 0)
            {
                var g = MathF.Tan(MathF.PI * Math.Min(frequency, 20000) / Rate);
                a1 = 1 / (1 + g * (g + k));
                a2 = g * a1;
                a3 = g * a2;
                if (i < span) frequency *= bend;
            }
            float input = tone[i], v3 = input - second;
            float band = a1 * first + a2 * v3, low = second + a2 * first + a3 * v3;
            first = 2 * band - first;
            second = 2 * low - second;
            tone[i] = kind switch { 'l' => low, 'b' => k * band, _ => input - k * band - low };
        }
    }
}
