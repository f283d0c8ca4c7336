using System.Runtime.CompilerServices;

namespace Brimvale.Engine;

/// <summary>A sound that is playing. Gains move over a block, so nothing clicks.</summary>
internal sealed class MixerVoice
{
    private const int Patience = Synthesizer.Rate / 10, Rise = Synthesizer.Rate * 3 / 2, Minute = Synthesizer.Rate * 60;

    /// <summary>Between two waves a tune fades in for a moment only.</summary>
    private const float Audible = 0.02f;

    private float _vary, _gain, _risen;
    private int _waited, _unheard;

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
        (Position, _gain, _risen, _waited, _unheard) = (0, 0, 1, 0, 0);
        (Waits, Ending, Paused) = (true, false, false);
        clip.Voices++;
    }

    public void Mix(Span<float> block, float busGain)
    {
        if (Clip.Tape is not { } tape)
        {
            // Asked for here, not at the start: without a device nobody needs them, nor music that runs along unheard.
            if (!Clip.IsMusic || Source!.Volume * busGain > Audible) Clip.Prepare();
            _waited += block.Length / 2;
            _risen = 0;
            if (Ending) End();
            return;
        }
        // An effect whose samples came late would no longer fit what is seen.
        if (tape.Frames == 0 || (_waited > Patience && !Clip.Loops && !Clip.IsRare))
        {
            End();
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
        double step = tape.Step * Source!.Pitch * (1 + _vary * Clip.Vary);
        _unheard = from == 0 && target == 0 ? _unheard + block.Length / 2 : 0;
        if (_unheard > 0) Position += step * (block.Length / 2);
        else Add(block, tape.Samples, step, from, (target - from) / (block.Length / 2));
        if (Clip.Loops) Position %= tape.Frames;
        if (Clip.IsMusic && _unheard > Minute)
        {
            // A tune takes as much memory as all other sounds together. When it is heard again it begins anew.
            Clip.Forget();
            (Position, Waits, _unheard) = (0, true, 0);
        }
        if (Position < tape.Frames && !(Ending && _gain == 0)) return;
        End();
    }

    public void End()
    {
        Source = null;
        if (--Clip.Voices == 0 && Clip is { IsRare: true, IsMusic: false }) Clip.Forget();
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
            int at = (int)position, before = Place(at - 1), next = Place(at + 1), after = Place(at + 2);
            float share = (float)(position - at), level = gain * scale;
            block[i] += level * Tape.Between(samples[2 * before], samples[2 * at], samples[2 * next], samples[2 * after], share);
            block[i + 1] += level * Tape.Between(samples[2 * before + 1], samples[2 * at + 1], samples[2 * next + 1], samples[2 * after + 1], share);
        }
        Position = position;

        int Place(int frame) => (uint)frame < (uint)frames ? frame : Clip.Loops ? (frame + frames) % frames : Math.Clamp(frame, 0, frames - 1);
    }
}
