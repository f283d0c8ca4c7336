namespace Brimvale.Engine;

/// <summary>Somebody's handle on a sound: plays it once at a time, with a volume and pitch that may change while it sounds.</summary>
public sealed class SoundSource
{
    private readonly Mixer _mixer;

    internal SoundSource(Mixer mixer, SoundClip? clip) => (_mixer, Clip) = (mixer, clip);

    /// <summary>None when no sound has the name that was asked for; such a source is silent.</summary>
    public SoundClip? Clip { get; }
    public float Volume { get; set; } = 1;
    public float Pitch { get; set; } = 1;
    public bool IsPlaying => _mixer.IsPlaying(this);

    /// <summary>Plays from the beginning, or goes on after a pause.</summary>
    public void Play() => _mixer.Start(this);
    public void Stop() => _mixer.Stop(this);
    public void Pause() => _mixer.Pause(this);
}
