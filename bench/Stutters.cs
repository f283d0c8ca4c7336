using System.Diagnostics;
using Brimvale.Desktop;
using SDL;

namespace Brimvale.Bench;

/// <summary>
/// The longest frames of a visit, as a player has it, with nothing warmed up: the start page, the kingdom appears, the view runs through
/// it, every screen and popup opens for the first time.
/// </summary>
internal sealed class Stutters : IDisposable
{
    private const int Width = 540;
    private const int Height = 960;
    private const int Listed = 12;

    private readonly string _folder = Directory.CreateTempSubdirectory("brimvale-bench-").FullName;
    private readonly GameWindow _window;
    private readonly GameApp _app;
    private readonly SceneDrawer _drawer = new();
    private readonly Dictionary<string, (double Worked, double Passed)> _longest = [];

    private Stutters()
    {
        GameApp.WarmUp();
        var start = Stopwatch.GetTimestamp();
        _window = GameWindow.Open(Width, Height, exactPixels: true);
        Report.Line("window opens", Stopwatch.GetElapsedTime(start).TotalMilliseconds, "ms", "0");
        _app = new GameApp(new RuntimeOptions { DataFolder = _folder, Seed = 1, Width = Width, Height = Height }, "en");
        Preferences.Set(StartPage.AcceptPrivacy, 1);
    }

    /// <param name="showMemory">Tells what the visit leaves in memory instead of how long its frames took.</param>
    public static void Run(bool showMemory = false)
    {
        using var visit = new Stutters();
        visit.Play("first picture", 1);
        // Nobody hears this device, but it wants its sound all the same.
        SDL3.SDL_SetHint(SDL3.SDL_HINT_AUDIO_DRIVER, "dummy");
        using var speakers = Speakers.Open(visit._app.Runtime.Services.Get<Mixer>());
        _ = Task.Run(CodeWarmUp.Run);
        visit.Play("start page", 100);
        while (!UI.HasLoadedCompletely) visit.Play("kingdom appears", 1);
        visit.Play("first seconds", 300);
        BusyKingdom.Fill();
        visit.Play("kingdom grows", 120);
        for (var i = 0; i <= 300; i++)
        {
            BusyKingdom.LookAt(0.5f - 0.5f * MathF.Cos(i * MathF.Tau / 300));
            visit.Play("view runs through", 1);
        }
        visit.OpenScreens();
        if (showMemory)
        {
            // What nobody sees any more goes within a minute.
            visit.Play("rest", 3600);
            Report.Line("resident after every screen", Environment.WorkingSet / 1048576.0, "MB", "0");
            GC.Collect(2, GCCollectionMode.Aggressive);
            Report.Line("of it objects", GC.GetGCMemoryInfo().TotalCommittedBytes / 1048576.0, "MB", "0");
            return;
        }
        foreach (var (moment, (worked, passed)) in visit._longest.OrderByDescending(item => item.Value.Worked).Take(Listed))
            Report.Line(moment, worked, $"ms, {passed:0} with waiting", "0");
    }

    private void OpenScreens()
    {
        var screens = _app.Runtime.Services.Get<ScreenDirectory>();
        foreach (var name in screens.Names.ToArray())
        {
            screens.Open(name);
            Play(name, 40);
            _app.Runtime.Input.Key("Escape");
            Play(name + " closes", 25);
        }
    }

    private void Play(string moment, int frames)
    {
        for (var i = 0; i < frames; i++)
        {
            var real = Stopwatch.GetTimestamp();
            var start = ThreadTime.Now;
            _app.Runtime.Turn(1 / 60f);
            _window.Draw(_drawer);
            _window.Show();
            var passed = Stopwatch.GetElapsedTime(real).TotalMilliseconds;
            var longest = _longest.GetValueOrDefault(moment);
            _longest[moment] = (Math.Max(longest.Worked, ThreadTime.Now - start), Math.Max(longest.Passed, passed));
            // In the rhythm of a screen: what is prepared in the background gets the time that it has in play.
            var rest = 1000 / 60.0 - passed;
            if (rest > 1) Thread.Sleep((int)rest);
        }
    }

    public void Dispose()
    {
        _drawer.Dispose();
        _app.Dispose();
        _window.Dispose();
        Directory.Delete(_folder, true);
    }
}
