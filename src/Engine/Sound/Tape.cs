namespace Brimvale.Engine;

/// <summary>
/// A finished sound: left and right samples in turn. Where nothing shrill is in it, every second pair is enough: the others can be
/// told from their neighbours. That halves the tune, the largest of all.
/// </summary>
/// <param name="Step">Pairs that play in the time of one at full rate: 1 or a half.</param>
internal sealed record Tape(short[] Samples, double Step)
{
    /// <summary>How much of the power may be missing: nobody hears what is 37 decibels below the rest.</summary>
    private const double Unheard = 2e-4;

    public static Tape Empty { get; } = new([], 1);

    public int Frames => Samples.Length / 2;

    public static Tape Record(ReadOnlySpan<float> mix, float gain)
    {
        var pairs = IsSmooth(mix) ? 2 : 1;
        var samples = new short[mix.Length / pairs];
        for (var i = 0; i < samples.Length; i++)
            samples[i] = (short)MathF.Round(mix[i / 2 * 2 * pairs + i % 2] * gain * short.MaxValue);
        return new(samples, 1.0 / pairs);
    }

    /// <summary>The value between two samples, on a curve through them that also follows those before and after.</summary>
    public static float Between(float before, float from, float to, float after, float share) =>
        from + 0.5f * share * (to - before + share * (2 * before - 5 * from + 4 * to - after + share * (3 * (from - to) + after - before)));

    private static bool IsSmooth(ReadOnlySpan<float> mix)
    {
        // A loop of an odd length would get out of step with the others.
        if (mix.Length % 4 != 0) return false;
        double power = 0, missed = 0;
        for (var i = 6; i < mix.Length - 6; i++)
        {
            power += mix[i] * mix[i];
            // Every second pair.
            if (i % 4 < 2) continue;
            var miss = mix[i] - Between(mix[i - 6], mix[i - 2], mix[i + 2], mix[i + 6], 0.5f);
            missed += miss * miss;
        }
        return missed < Unheard * power;
    }
}
