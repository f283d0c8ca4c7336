namespace Brimvale;

/// <summary>The scene's sounds and how loud they are.</summary>
public sealed class SoundFX : Component
{
    private const float Silence = -80;

    [field: ThreadStatic]
    public static SoundFX? Current { get; private set; }

    /// <summary>In decibels.</summary>
    public float MusicVolume { get; private set; }

    /// <inheritdoc cref="MusicVolume"/>
    public float SFXVolume { get; private set; }

    /// <summary>From 0, silent, to 1.</summary>
    public static void SetGlobalVolumeMusic(float volume)
    {
        if (Current.Live() is { } sounds) sounds.MusicVolume = ToDecibels(volume);
    }

    /// <inheritdoc cref="SetGlobalVolumeMusic"/>
    public static void SetGlobalVolumeSFX(float volume)
    {
        if (Current.Live() is { } sounds) sounds.SFXVolume = ToDecibels(volume);
    }

    protected override void OnCreated() => Current = this;

    private static float ToDecibels(float volume) => float.Lerp(Silence, 0, Math.Clamp(volume, 0, 1));
}
