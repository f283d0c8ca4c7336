using System.Diagnostics;

namespace Brimvale.Desktop;

/// <summary>The game as a player has it: a window, the speakers, and one update for each picture.</summary>
public static class WindowGame
{
    private const int Rest = 50;

    public static int Run(ProgramOptions options, string data)
    {
        using var window = options.Size is { } size ? GameWindow.Open(size.Width, size.Height) : GameWindow.OpenFitting();
        var (width, height) = window.PixelSize;
        using var app = new GameApp(
            new RuntimeOptions { DataFolder = data, Seed = options.Seed, Width = width, Height = height, Time = new DeviceTime() },
            options.Language,
            ServiceAddresses.Read());
        using var speakers = Speakers.Open(app.Runtime.Services.Find<Mixer>()!);
        var drawer = new SceneDrawer();
        var pace = new FramePace(window.RefreshRate);
        while (!app.Runtime.HasEnded)
        {
            window.ReadEvents(app.Runtime);
            app.Runtime.Turn(pace.Next());
            if (app.Runtime.HasFocus || window.NeedsPicture)
            {
                window.Draw(drawer);
                window.Show();
                pace.Hold();
            }
            else
            {
                Thread.Sleep(Rest);
            }
        }
        return 0;
    }

    /// <summary>Smooths the frame time, so that motion does not shiver with the scheduler, and holds back a loop that nothing else does.</summary>
    private sealed class FramePace(float refreshRate)
    {
        private readonly double _shortest = 1 / (refreshRate * 1.1);
        private long _last = Stopwatch.GetTimestamp();
        private float _smooth = 1 / refreshRate;

        public float Next()
        {
            var now = Stopwatch.GetTimestamp();
            var seconds = (float)Stopwatch.GetElapsedTime(_last, now).TotalSeconds;
            _last = now;
            // A real stutter counts in full; small differences are evened out.
            _smooth = seconds > 3 * _smooth ? seconds : _smooth + (seconds - _smooth) * 0.2f;
            return MathF.Min(_smooth, 0.1f);
        }

        public void Hold()
        {
            var rest = _shortest - Stopwatch.GetElapsedTime(_last).TotalSeconds;
            if (rest > 0.001) Thread.Sleep(TimeSpan.FromSeconds(rest));
        }
    }
}
