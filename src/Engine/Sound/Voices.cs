using System.Runtime.CompilerServices;

namespace Brimvale.Engine;

/// <summary>The instruments: each fills a span with the bare tone, which <see cref="NoteMaker"/> then shapes.</summary>
internal static class Voices
{
    private const float Rate = Synthesizer.Rate;

    public static void Fill(Span<float> tone, SoundPart part, Sweep pitch, float force, ref Noise noise)
    {
        switch (part.Play)
        {
            case Instrument.Sine:
                AddSine(tone, part, pitch, 1, 1);
                foreach (var overtone in part.Overtones)
                    AddSine(tone, part, pitch, overtone[0], overtone[1]);
                break;
            case Instrument.Triangle: Triangle(tone, new Phase(part, pitch, tone.Length)); break;
            case Instrument.Saw: Saw(tone, new Phase(part, pitch, tone.Length)); break;
            case Instrument.Noise: Hiss(tone, ref noise); break;
            case Instrument.Pluck: Pluck(tone, pitch.From, part.Ring, force, ref noise); break;
            case Instrument.Flute: Flute(tone, pitch.From, force, ref noise); break;
            case Instrument.Drum: Drum(tone, pitch.From, part.Ring, force, ref noise); break;
        }
    }

    /// <summary>Higher partials die sooner, as in struck metal.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    private static void AddSine(Span<float> tone, SoundPart part, Sweep pitch, float multiple, float level)
    {
        var phase = new Phase(part, new(pitch.From * multiple, pitch.To * multiple), tone.Length);
        var fade = MathF.Exp(-(multiple - 1) * 2f / (Math.Max(part.Ring, 0.01f) * Rate));
        for (var i = 0; i < tone.Length; i++, level *= fade)
            tone[i] += level * Wave.Sine(phase.Next());
    }

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    private static void Triangle(Span<float> tone, Phase phase)
    {
        for (var i = 0; i < tone.Length; i++)
            tone[i] = 1 - 4 * MathF.Abs(phase.Next() - 0.5f);
    }

    /// <summary>A saw whose jump is rounded over two samples, so that it doesn't alias.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    private static void Saw(Span<float> tone, Phase phase)
    {
        for (var i = 0; i < tone.Length; i++)
        {
            float t = phase.Next(), step = phase.Step, value = 2 * t - 1;
            if (t < step) value += Square(1 - t / step);
            else if (t > 1 - step) value -= Square(1 - (1 - t) / step);
            tone[i] = value;
        }
        static float Square(float x) => x * x;
    }

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    private static void Hiss(Span<float> tone, ref Noise noise)
    {
        for (var i = 0; i < tone.Length; i++)
            tone[i] = noise.Next();
    }

    /// <summary>A string: its shape runs round a delay line as long as the tone's period and loses its highs.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    private static void Pluck(Span<float> tone, float pitch, float ring, float force, ref Noise noise)
    {
        const float damping = 0.42f;
        var period = Rate / pitch - damping;
        var length = (int)(period - 0.2f);
        float rest = period - length, allpass = (1 - rest) / (1 + rest);
        var keep = MathF.Pow(0.001f, 1 / (pitch * ring));
        Span<float> line = stackalloc float[2048];
        line = line[..length];
        // The two kinks that run apart from the finger, rounder when it plucks softly. Twice round, so that the ends meet.
        float round = 0, open = Math.Clamp(0.05f + 0.2f * force, 0.05f, 0.5f);
        int kink = length / 5, apart = length * 3 / 10;
        for (var i = 0; i < 2 * length; i++)
        {
            var at = i % length;
            float shape = at < kink ? 1 : at >= apart && at < apart + kink ? -1 : 0;
            round += open * (shape + 0.2f * noise.Next() - round);
            line[at] = 0.6f * round;
        }
        float last = 0, filteredIn = 0, filteredOut = 0;
        for (int i = 0, at = 0; i < tone.Length; i++)
        {
            var now = line[at];
            var damped = keep * ((1 - damping) * now + damping * last);
            last = now;
            filteredOut = allpass * (damped - filteredOut) + filteredIn;
            filteredIn = damped;
            line[at] = filteredOut;
            tone[i] = filteredOut;
            if (++at == length) at = 0;
        }
    }

    /// <summary>A few soft partials, a little breath, and a vibrato that only long notes reach.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    private static void Flute(Span<float> tone, float pitch, float force, ref Noise noise)
    {
        float phase = 0, sway = noise.Next() * 0.5f + 0.5f, low = 0, band = 0;
        float tune = 2 * MathF.Sin(MathF.PI * Math.Min(pitch * 2, 6000) / Rate), second = 0.22f * force, third = 0.1f * force;
        for (var i = 0; i < tone.Length; i++)
        {
            float time = i / Rate, depth = Math.Clamp((time - 0.25f) * 2.5f, 0, 1);
            sway += 4.9f / Rate;
            sway -= (int)sway;
            var swing = Wave.Sine(sway) * depth;
            var scoop = -0.012f * MathF.Exp(-time * 45);
            phase += pitch * (1 + scoop + 0.0045f * swing) / Rate;
            phase -= (int)phase;
            float s = Wave.Sine(phase), c = Wave.Sine(phase < 0.75f ? phase + 0.25f : phase - 0.75f);
            // sin 2x and sin 3x from sin x and cos x.
            var partials = s + second * 2 * s * c + third * s * (3 - 4 * s * s);
            low += tune * band;
            band += tune * (noise.Next() - low - 0.6f * band);
            var breath = band * (0.018f + 0.05f * MathF.Exp(-time * 30));
            tone[i] = (partials * (1 + 0.12f * swing) + breath) * 0.8f;
        }
    }

    /// <summary>A skin: the pitch falls as the stroke relaxes, a second mode and a slap of noise colour its start.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    private static void Drum(Span<float> tone, float pitch, float ring, float force, ref Noise noise)
    {
        float body = 0, mode = 0, slap = 0;
        float bend = 0.5f * force, second = 0.35f, hit = 0.5f * force;
        float relax = Fade(40), dull = Fade(14 / ring), soften = Fade(90);
        for (var i = 0; i < tone.Length; i++, bend *= relax, second *= dull, hit *= soften)
        {
            var step = pitch * (1 + bend) / Rate;
            body += step;
            body -= (int)body;
            mode += step * 1.593f;
            mode -= (int)mode;
            slap += 0.25f * (noise.Next() - slap);
            tone[i] = Wave.Sine(body) + second * Wave.Sine(mode) + hit * slap;
        }
        static float Fade(float speed) => MathF.Exp(-speed / Rate);
    }
}

/// <summary>Runs round a wave from 0 to 1 at a pitch that may glide and sway.</summary>
internal struct Phase
{
    private readonly float _bend, _last, _swayStep, _swayDepth;
    private float _at, _sway;

    /// <summary>Share of a wave that one sample takes.</summary>
    public float Step;

    public Phase(SoundPart part, Sweep pitch, int length)
    {
        var glide = part.Glide > 0 ? part.Glide * Synthesizer.Rate : length;
        Step = pitch.From / Synthesizer.Rate;
        _last = pitch.To / Synthesizer.Rate;
        _bend = MathF.Pow(pitch.To / pitch.From, 1 / glide);
        if (part.Vibrato is [var rate, var depth]) (_swayStep, _swayDepth) = (rate / Synthesizer.Rate, depth * 0.0578f);
    }

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public float Next()
    {
        float now = _at, step = Step;
        if (_swayDepth > 0)
        {
            _sway += _swayStep;
            _sway -= (int)_sway;
            step *= 1 + _swayDepth * Wave.Sine(_sway);
        }
        _at += step;
        _at -= (int)_at;
        if (_bend < 1 ? Step > _last : Step < _last) Step *= _bend;
        return now;
    }
}

internal static class Wave
{
    /// <summary>The sine of a phase from 0 to 1, exact to a millionth and much faster than the library's.</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public static float Sine(float phase)
    {
        float x = MathF.Abs(MathF.Abs(phase - 0.25f) - 0.5f) - 0.25f, square = x * x;
        return x * (6.283168f - square * (41.33752f - square * (81.35168f - square * 71.08736f)));
    }
}

/// <summary>White noise from -1 to 1, the same for the same seed.</summary>
internal struct Noise(uint seed)
{
    private uint _state = seed | 1;

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public float Next()
    {
        _state ^= _state << 13;
        _state ^= _state >> 17;
        _state ^= _state << 5;
        return (int)_state * (1f / int.MaxValue);
    }
}
