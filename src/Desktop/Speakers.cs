using SDL;
using static SDL.SDL3;

namespace Brimvale.Desktop;

/// <summary>Feeds the mixer's sound to the device, a little ahead of time. Without a device the game stays silent.</summary>
public sealed unsafe class Speakers : IDisposable
{
    private const int Block = 512;
    private const int Nap = 50;
    private const int Ahead = 3 * Block * 2 * sizeof(float);

    private readonly SDL_AudioStream* _stream;
    private readonly Thread _thread;
    private volatile bool _ended;

    private Speakers(SDL_AudioStream* stream, Mixer mixer)
    {
        _stream = stream;
        _thread = new Thread(() => Feed(mixer)) { Name = "Speakers", IsBackground = true, Priority = ThreadPriority.AboveNormal };
        _thread.Start();
    }

    public static Speakers? Open(Mixer mixer)
    {
        if (!SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO)) return null;
        var format = new SDL_AudioSpec { format = SDL_AudioFormat.SDL_AUDIO_F32LE, channels = 2, freq = Mixer.Rate };
        var stream = SDL_OpenAudioDeviceStream(SDL_AUDIO_DEVICE_DEFAULT_PLAYBACK, &format, null, 0);
        if (stream == null) return null;
        _ = mixer.Bank.Begin();
        SDL_ResumeAudioStreamDevice(stream);
        return new Speakers(stream, mixer);
    }

    private void Feed(Mixer mixer)
    {
        var block = new float[Block * 2];
        while (!_ended)
        {
            var queued = SDL_GetAudioStreamQueued(_stream);
            if (queued > Ahead || (mixer.IsAsleep && queued > 0))
            {
                Thread.Sleep(4);
                continue;
            }
            if (mixer.IsAsleep) Rest(mixer);
            mixer.Render(block);
            fixed (float* samples = block)
            {
                // Without this a broken stream, whose queue is never full, would keep a processor busy.
                if (!SDL_PutAudioStreamData(_stream, (nint)samples, block.Length * sizeof(float))) return;
            }
        }
    }

    /// <summary>While the window is in the background neither device nor thread has anything to do.</summary>
    private void Rest(Mixer mixer)
    {
        SDL_PauseAudioStreamDevice(_stream);
        while (!_ended && mixer.Paused) Thread.Sleep(Nap);
        SDL_ResumeAudioStreamDevice(_stream);
    }

    public void Dispose()
    {
        _ended = true;
        _thread.Join();
        SDL_DestroyAudioStream(_stream);
    }
}
