namespace Brimvale;

/// <summary>A sound that belongs to an object: it fades, and ends when the object is hidden.</summary>
public sealed class Sound : Component
{
    private readonly string? _name;
    private SoundSource? _source;
    private Tween? _fade;

    public Sound(string name) => _name = name;

    internal Sound(SoundSource source) => _source = source;

    public SoundSource Source => _source ??= SoundFX.Source(_name!);

    /// <summary>What <see cref="FadeIn"/> fades to.</summary>
    public float MaxVolume { get; set; } = 1;

    /// <summary>Stops when a fade has ended in silence; otherwise it plays on unheard.</summary>
    public bool StopEnable { get; set; } = true;

    public float Volume
    {
        get => Source.Volume;
        set
        {
            _fade?.Cancel();
            Source.Volume = value;
        }
    }

    public void FadeIn(float seconds = 1)
    {
        Volume = 0;
        Source.Play();
        FadeVolume(MaxVolume, seconds);
    }

    public void FadeOut() => FadeVolume(0, 1);

    public void FadeVolume(float volume, float seconds)
    {
        _fade?.Cancel();
        _fade = Object.Value(Source.Volume, volume, seconds, step => Source.Volume = step).With(Ease.OutCubic).Then(() =>
        {
            if (Source.Volume <= 0 && StopEnable) Source.Stop();
        });
    }

    protected override void OnDisabled() => Source.Stop();
}
