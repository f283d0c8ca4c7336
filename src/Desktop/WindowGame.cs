using System.Diagnostics;

namespace Brimvale.Desktop;

/// <summary>The game as a player has it: a window, the speakers, and one update for each picture.</summary>
public static class WindowGame
{
    private const int Rest = 50;
    private const int SmoothRate = 60;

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

    /// <summary>
    /// Every how many of the screen's own pictures the game shows one: few to save the battery, a smooth 60 a second, or all that
    /// the screen can show, as the player's quality setting says.
    /// </summary>
    private static int PictureStep(float refreshRate)
    {
        if (!GameSettings.toggleFramerate && GameSettings.TargetFrameRate is 0 or SmoothRate) return 1;
        var rate = GameSettings.toggleFramerate ? SmoothRate : GameSettings.TargetFrameRate;
        return Math.Max(1, (int)MathF.Round(refreshRate / rate));
    }

    /// <summary>Smooths the frame time, so that motion does not shiver with the scheduler, and holds back a loop that nothing else does.</summary>
    private sealed class FramePace(float refreshRate)
    {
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
            // Alone, the screen's own beat decides; this only holds back a loop without one.
            var step = PictureStep(refreshRate);
            var shortest = step == 1 ? 1 / (refreshRate * 1.1) : step / refreshRate;
            var rest = shortest - Stopwatch.GetElapsedTime(_last).TotalSeconds;
            if (rest > 0.001) Thread.Sleep(TimeSpan.FromSeconds(rest));
        }
    }
}
