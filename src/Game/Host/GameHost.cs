using System.Diagnostics.CodeAnalysis;
using System.Runtime.ExceptionServices;
using SkiaSharp;

namespace Brimvale;

/// <summary>
/// Plays the real game without a display, on a clock of its own and as fast as the machine allows: taps, waits, looks.
/// </summary>
public sealed class GameHost : IDisposable
{
    public static readonly DateTimeOffset DefaultStart = new(2030, 1, 1, 10, 0, 0, TimeSpan.Zero);

    private readonly List<string> _errors = [];
    private readonly List<string> _expected = [];
    private readonly HostOptions _options;
    private GameApp _app;
    private int _restarts;
    private readonly SceneDrawer _drawer = new() { IsSharpAtOnce = true };

    public GameHost(HostOptions options)
    {
        _options = options;
        Log.Written += Collect;
        _app = Start(options.Clock ?? DefaultStart);
    }

    public Runtime Runtime => _app.Runtime;

    public VirtualTime Time { get; private set; }

    /// <summary>Length of a frame; a bot plays with longer ones.</summary>
    public float Step { get; set; } = 1 / 60f;

    /// <summary>Shows each frame, when there is a window.</summary>
    public Action? Present { get; set; }

    /// <summary>Reads the window's picture, when there is one.</summary>
    public Func<SKImage>? ReadWindow { get; set; }

    /// <summary>Plays a game on a thread of its own, in a new data folder unless one is given. Fails on any error logged that was not announced.</summary>
    public static void Play(Action<GameHost> play, HostOptions? options = null)
    {
        options ??= new HostOptions { Seed = 1 };
        var ownFolder = options.DataFolder.Length == 0 ? Directory.CreateTempSubdirectory("brimvale-").FullName : null;
        if (ownFolder != null) options = options with { DataFolder = ownFolder };
        ExceptionDispatchInfo? failure = null;
        var thread = new Thread(() =>
        {
            try
            {
                using var host = new GameHost(options);
                play(host);
                host.CheckErrors();
            }
            catch (Exception thrown)
            {
                failure = ExceptionDispatchInfo.Capture(thrown);
            }
        }, maxStackSize: 16 << 20);
        thread.Start();
        thread.Join();
        if (ownFolder != null) Directory.Delete(ownFolder, recursive: true);
        failure?.Throw();
    }

    /// <summary>Announces an error whose text contains these words.</summary>
    public void Expect(string errorWords) => _expected.Add(errorWords);

    public void CheckErrors()
    {
        var unexpected = _errors.Where(error => !_expected.Any(error.Contains)).ToList();
        if (unexpected.Count > 0) throw new InvalidOperationException("The game logged errors:\n" + string.Join("\n", unexpected));
    }

    public void Wait(double seconds)
    {
        for (var left = seconds; left > 1e-6; left -= Step) Frame((float)Math.Min(Step, left));
    }

    /// <summary>Plays on until something is so; fails after the given game seconds.</summary>
    public void WaitUntil(Func<bool> condition, string what, double atMost = 60)
    {
        for (var waited = 0.0; !condition(); waited += Step)
        {
            if (waited > atMost) throw new TimeoutException($"After {atMost} s still not: {what}");
            Frame(Step);
        }
    }

    private void Frame(float seconds)
    {
        // What runs in the background ends before time moves on, so that every run is the same.
        while (Runtime.IsBusy)
        {
            Runtime.Pump();
            Thread.Yield();
        }
        Time.Advance(TimeSpan.FromSeconds(seconds));
        Runtime.Turn(seconds);
        Present?.Invoke();
    }

    public void Tap(float x, float y)
    {
        Runtime.Input.Down(x, y);
        Frame(Step);
        Runtime.Input.Up(x, y);
        Frame(Step);
    }

    /// <summary>Taps the middle of the object whose path ends so, as a finger would.</summary>
    public void Tap(string name)
    {
        var place = Find(name);
        Tap(place.X, place.Y);
    }

    public void Drag(Vector2 from, Vector2 to, float seconds = 0.25f)
    {
        Runtime.Input.Down(from.X, from.Y);
        var frames = Math.Max(2, (int)(seconds / Step));
        for (var i = 1; i <= frames; i++)
        {
            var place = Vector2.Lerp(from, to, i / (float)frames);
            Runtime.Input.Move(place.X, place.Y);
            Frame(Step);
        }
        Runtime.Input.Up(to.X, to.Y);
        Frame(Step);
    }

    public void Key(string name)
    {
        Runtime.Input.Key(name);
        Frame(Step);
    }

    /// <summary>Shows a screen or popup by its name.</summary>
    public void Open(string name)
    {
        Runtime.Services.Get<ScreenDirectory>().Open(name);
        Frame(Step);
    }

    /// <summary>The player leaves the window, comes back after so many seconds.</summary>
    public void Away(double seconds)
    {
        Runtime.SetFocus(false);
        Runtime.Turn(0);
        Time.Advance(TimeSpan.FromSeconds(seconds));
        Runtime.SetFocus(true);
        Frame(Step);
    }

    /// <summary>The player closes the game and opens it again so much later by the device's clock: all that is left is what was saved.</summary>
    public void Restart(TimeSpan later)
    {
        Runtime.Quit();
        _app.Dispose();
        _restarts++;
        _app = Start(Time.GetUtcNow() + later);
    }

    [MemberNotNull(nameof(Time))]
    private GameApp Start(DateTimeOffset clock)
    {
        Time = new VirtualTime(clock);
        // Each start has its own chance, the same in every run.
        return new GameApp(
            new RuntimeOptions { DataFolder = _options.DataFolder, Time = Time, Seed = _options.Seed + _restarts, Width = _options.Width, Height = _options.Height },
            _options.Language);
    }

    public SKImage Picture()
    {
        if (ReadWindow != null) return ReadWindow();
        using var surface = SKSurface.Create(new SKImageInfo(Runtime.Screen.Width, Runtime.Screen.Height));
        _drawer.Draw(surface, null, SKColors.Black);
        return surface.Snapshot();
    }

    public void Shot(string file)
    {
        using var image = Picture();
        using var data = image.Encode(SKEncodedImageFormat.Png, 90);
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(file))!);
        File.WriteAllBytes(file, data.ToArray());
    }

    private Vector2 Find(string name)
    {
        string? why = null;
        foreach (var item in Runtime.Scenes.Roots.SelectMany(root => root.WithChildren()))
        {
            if (!EndsWith(item, name) || item.GetInChildren<IPointerTarget>() is not Component target) continue;
            if (!target.IsActive)
            {
                why ??= "is hidden";
                continue;
            }
            var place = Vector2.Transform(((IPointerTarget)target).Centre, target.Object.ScreenMatrix);
            if (place.X < 0 || place.Y < 0 || place.X >= Runtime.Screen.Width || place.Y >= Runtime.Screen.Height)
            {
                why = "lies outside the picture";
                continue;
            }
            var found = HitTest.Find(place);
            if (found == target) return place;
            why = $"is covered by {(found as Component)?.Object.Path ?? "nothing that can be touched"}";
        }
        throw new InvalidOperationException($"'{name}' {why ?? "does not exist"}.");
    }

    private static bool EndsWith(SceneObject item, string name)
    {
        var path = item.Path;
        return path.EndsWith(name, StringComparison.Ordinal) && (path.Length == name.Length || path[^(name.Length + 1)] == '/');
    }

    private void Collect(LogEntry entry)
    {
        if (entry.Level == LogLevel.Error) _errors.Add(entry.Exception == null ? entry.Message : $"{entry.Message}\n{entry.Exception}");
    }

    public void Dispose()
    {
        _drawer.Dispose();
        _app.Dispose();
        Log.Written -= Collect;
    }
}

public sealed record HostOptions
{
    /// <summary>Left out, <see cref="GameHost.Play"/> makes a new one that goes with the game.</summary>
    public string DataFolder { get; init; } = "";

    public int? Seed { get; init; }

    public DateTimeOffset? Clock { get; init; }

    public int Width { get; init; } = 1080;

    public int Height { get; init; } = 1920;

    public string? Language { get; init; } = "en";
}
