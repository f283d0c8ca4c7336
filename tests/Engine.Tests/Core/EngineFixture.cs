/*
 * Gives tests a runtime on a clock moved by hand, with its data in a temporary folder and its log
 * in a list. Turn moves the clock and the runtime together, Sleep the clock alone. Witness writes
 * the callbacks it gets into a list handed to it, so that tests can compare their order.
 */
using Brimvale.Engine;

namespace Brimvale.Tests;

/// <summary>An engine on a clock that stands still between turns.</summary>
internal sealed class EngineFixture : IDisposable
{
    private readonly string _folder = Directory.CreateTempSubdirectory("brimvale-").FullName;
    private readonly StillTime _time = new();

    public EngineFixture(int width = 1080, int height = 1920)
    {
        // Subscribed before the runtime exists, so entries from its construction are collected
        // too. The event is static, so Dispose has to unsubscribe.
        Log.Written += Collect;
        Runtime = new Runtime(new RuntimeOptions { DataFolder = _folder, Time = _time, Seed = 1, Width = width, Height = height });
    }

    public Runtime Runtime { get; }

    public List<LogEntry> Entries { get; } = [];

    public void Turn(int frames = 1, float seconds = 0.1f)
    {
        for (var i = 0; i < frames; i++)
        {
            _time.Ticks += (long)(seconds * TimeSpan.TicksPerSecond);
            Runtime.Turn(seconds);
        }
    }

    /// <summary>
    /// The next turn finds a larger gap on the clock than the seconds it is given: after
    /// Sleep(3600), 3600.1 against 0.1.
    /// </summary>
    public void Sleep(double seconds) => _time.Ticks += (long)(seconds * TimeSpan.TicksPerSecond);

    public T Add<T>(T component, string name = "Thing") where T : Component
    {
        Runtime.Scenes.Add(new SceneObject(name, component));
        return component;
    }

    private void Collect(LogEntry entry) => Entries.Add(entry);

    public void Dispose()
    {
        // The runtime goes first: what it logs while closing is still collected, and its folder
        // still exists.
        Runtime.Dispose();
        Log.Written -= Collect;
        Directory.Delete(_folder, recursive: true);
    }

    private sealed class StillTime : TimeProvider
    {
        public long Ticks { get; set; } = TimeSpan.TicksPerSecond;

        /// <summary>
        /// Has to match the unit of Ticks, or elapsed times come out wrong: 0.1 seconds are
        /// 1,000,000 ticks.
        /// </summary>
        public override long TimestampFrequency => TimeSpan.TicksPerSecond;

        public override long GetTimestamp() => Ticks;
    }
}

/// <summary>Writes down what it hears.</summary>
internal sealed class Witness(List<string> heard, string name = "") : Component
{
    public Action? InFrame { get; init; }

    protected internal override void OnCreated() => heard.Add(name + "created");

    protected internal override void OnEnabled() => heard.Add(name + "enabled");

    protected internal override void OnStarted() => heard.Add(name + "started");

    protected internal override void OnFrame()
    {
        // Noted before InFrame runs, so a frame that throws is in the list as well.
        heard.Add(name + "frame");
        InFrame?.Invoke();
    }

    protected internal override void OnDisabled() => heard.Add(name + "disabled");

    protected internal override void OnDestroyed() => heard.Add(name + "destroyed");

    protected internal override void OnFocus(bool hasFocus) => heard.Add(name + (hasFocus ? "focus" : "blur"));

    protected internal override void OnPlayed(bool isPlayed) => heard.Add(name + (isPlayed ? "back" : "left"));

    protected internal override void OnPause(bool isPaused) => heard.Add(name + (isPaused ? "pause" : "resume"));

    protected internal override void OnQuit() => heard.Add(name + "quit");
}
