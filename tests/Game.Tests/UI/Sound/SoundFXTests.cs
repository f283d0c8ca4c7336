using Brimvale.Engine;
using Xunit;

namespace Brimvale.Tests;

public class SoundFXTests
{
    [Fact]
    public void Missing_sounds_are_skipped_and_all_fall_silent_with_their_scene()
    {
        using var game = new TestRuntime();
        game.Runtime.Scenes.Add(new SceneObject("SFX", new SoundFX()));
        SoundFX.PlaySound("NoSuchSound");
        Assert.Equal((1, 0, 0), (SoundFX.GetVolume("ButtonClick"), SoundFX.GetVolume("NoSuchSound"), SoundFX.GetVolume("ButtonClick", "Other")));

        SoundFX.Current!.DestroyObject();
        SoundFX.PlaySound("ButtonClick");
        SoundFX.SetGlobalVolumeMusic(0);
        Assert.Equal((0, 0), (SoundFX.GetVolume("ButtonClick"), SoundFX.GlobalMixer.Music.Decibels));
    }

    [Theory]
    [InlineData(0.5f, -40)]
    [InlineData(7, 0)]
    [InlineData(-1, -80)]
    public void Volumes_become_decibels(float volume, float decibels)
    {
        using var game = new TestRuntime();
        game.Runtime.Scenes.Add(new SceneObject("SFX", new SoundFX()));
        SoundFX.SetGlobalVolumeMusic(volume);
        SoundFX.SetGlobalVolumeSFX(volume);
        Assert.Equal((decibels, decibels), (SoundFX.Current!.MusicVolume, SoundFX.Current.SFXVolume));
    }

    [Fact]
    public void A_sound_fades_and_stops_only_in_silence()
    {
        using var game = new TestRuntime();
        var sound = new Sound("JokerLoop");
        game.Runtime.Scenes.Add(new SceneObject("Joker", sound));
        sound.FadeIn();
        Assert.Equal(0, sound.Volume);
        game.Wait(1.2);
        Assert.Equal((1, true), (sound.Volume, sound.Source.IsPlaying));
        sound.FadeVolume(0.2f, 0.5f);
        game.Wait(0.6);
        Assert.Equal((0.2f, true), (sound.Volume, sound.Source.IsPlaying));
        sound.FadeOut();
        game.Wait(1.2);
        Assert.False(sound.Source.IsPlaying);

        sound.FadeIn();
        sound.Active = false;
        Assert.False(sound.Source.IsPlaying);
    }

    [Fact]
    public void The_music_fades_in_and_the_drummers_wait()
    {
        using var game = new TestRuntime();
        game.Runtime.Scenes.Add(new SceneObject("SFX", new SoundFX()));
        SoundFX.StartMusic();
        Assert.Equal(0, SoundFX.GetVolume("Music"));
        game.Wait(2.2);
        Assert.Equal((1, 0), (SoundFX.GetVolume("Music"), SoundFX.GetVolume("TrommlerMusic")));
    }

    [Fact]
    public void Battle_music_takes_over_and_gives_back()
    {
        using var game = new TestRuntime();
        game.Runtime.Scenes.Add(new SceneObject("SFX", new SoundFX()));
        SoundFX.StartMusic();
        SoundFX.SetBattleMusic(true);
        game.Wait(2.2);
        Assert.Equal((0, 1), (SoundFX.GetVolume("Music"), SoundFX.GetVolume("BattleMusic")));
        SoundFX.SetBattleMusic(false);
        game.Wait(2.2);
        Assert.Equal((1, 0), (SoundFX.GetVolume("Music"), SoundFX.GetVolume("BattleMusic")));
    }
}
