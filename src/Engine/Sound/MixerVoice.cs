using System.Runtime.CompilerServices;

namespace Brimvale.Engine;

/// <summary>A sound that is playing. Gains move over a block, so nothing clicks.</summary>
internal sealed class MixerVoice
{
    private const int Patience = Synthesizer.Rate / 10, Rise = Synthesizer.Rate * 3 / 2;

    private float _vary, _gain, _risen;
    private int _waited;

    public SoundSource? Source { get; private set; }
    public SoundClip Clip { get; private set; } = null!;
    public long Number { get; private set; }
    public double Position { get; set; }
    public bool Waits { get; private set; }
    public bool Ending { get; set; }
    public bool Paused { get; set; }

    public void Begin(SoundSource source, SoundClip clip, long number, float vary)
    {
        (Source, Clip, Number, _vary) = (source, clip, number, vary);
        (Position, _gain, _risen, _waited) = (0, 0, 1, 0);
        (Waits, Ending, Paused) = (true, false, false);
    }

    public void Mix(Span<float> block, float busGain)
    {
        if (Clip.Samples is not { } samples)
        {
            // Asked for here, not at the start: without a device nobody needs them.
            Clip.Prepare();
            _waited += block.Length / 2;
            _risen = 0;
            if (Ending) Source = null;
            return;
        }
        // An effect whose samples came late would no longer fit what is seen.
        if (samples.Length == 0 || (_waited > Patience && !Clip.Loops))
        {
            Source = null;
            return;
        }
        // Music that was still being made steals in.
        _risen = Math.Min(1, _risen + block.Length / 2f / Rise);
        var target = Ending || Paused ? 0 : Source!.Volume * busGain * (Clip.Loops ? _risen : 1);
        if (Waits && Position == 0) _gain = target;
        Waits = false;
        var from = _gain;
        _gain = target;
        if (Paused && from == 0 && !Ending) return;
        double step = Source!.Pitch * (1 + _vary * Clip.Vary);
        if (from == 0 && target == 0) Position += step * (block.Length / 2);
        else Add(block, samples, step, from, (target - from) / (block.Length / 2));
        var frames = samples.Length / 2;
        if (Clip.Loops) Position %= frames;
        if (Position >= frames || (Ending && _gain == 0)) Source = null;
    }

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    private void Add(Span<float> block, short[] samples, double step, float gain, float gainStep)
    {
        const float scale = 1f / short.MaxValue;
        var frames = samples.Length / 2;
        var position = Position;
        for (var i = 0; i < block.Length; i += 2, position += step, gain += gainStep)
        {
            if (position >= frames)
            {
                if (!Clip.Loops) break;
                position -= frames;
            }
            int at = (int)position, next = at + 1 < frames ? at + 1 : Clip.Loops ? 0 : at;
            float share = (float)(position - at), level = gain * scale;
            block[i] += level * float.Lerp(samples[2 * at], samples[2 * next], share);
            block[i + 1] += level * float.Lerp(samples[2 * at + 1], samples[2 * next + 1], share);
        }
        Position = position;
    }
}
