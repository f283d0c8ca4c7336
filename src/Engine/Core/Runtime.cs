using System.Diagnostics;

namespace Brimvale.Engine;

/// <summary>
/// One running game: its scenes, time, motion and input. Lives on one thread; the static entries of the engine lead to the
/// game of the calling thread, so that many games can run side by side in one process.
/// </summary>
public sealed class Runtime : IDisposable
{
    private const double SleepGap = 10;

    private static readonly TimeSpan longestEnd = TimeSpan.FromSeconds(2);

    [ThreadStatic]
    private static Runtime? _current;

    private readonly LoopContext _context;
    private readonly SynchronizationContext? _outerContext;
    private double _lastTurn;
    private bool _quitting;

    public Runtime(RuntimeOptions options)
    {
        Options = options;
        _current = this;
        _outerContext = SynchronizationContext.Current;
        _context = new LoopContext();
        SynchronizationContext.SetSynchronizationContext(_context);
        Time = new Clock(options.Time);
        Preferences = new PreferenceFile(options.DataFolder);
        Scenes = new Scenes();
        Screen = new Screen(options.Width, options.Height);
        Input = new PointerInput();
        Random = new Random(options.Seed ?? Environment.TickCount);
    }

    public static Runtime Current => _current ?? throw new InvalidOperationException("No game runs on this thread.");

    public static bool Exists => _current != null;

    public RuntimeOptions Options { get; }

    public Clock Time { get; }

    public Scenes Scenes { get; }

    public Screen Screen { get; }

    public PointerInput Input { get; }

    public PreferenceFile Preferences { get; }

    /// <summary>Chance for what is only seen or heard. Rules have a generator of their own, so a new picture changes no balance.</summary>
    public Random Random { get; }

    /// <summary>The game lives on: its window is in front, or at least seen.</summary>
    public bool HasFocus { get; private set; } = true;

    /// <summary>Another window has the keyboard. As long as this one is seen, the game lives on beside it, but nobody plays.</summary>
    public bool IsBeside { get; private set; }

    /// <summary>Somebody sits before the game.</summary>
    public bool IsPlayed => HasFocus && !IsBeside;

    public bool IsPaused { get; private set; }

    public bool HasEnded { get; private set; }

    internal Life Life { get; } = new();

    internal TweenList Tweens { get; } = new();

    internal RoutineList Routines { get; } = new();

    /// <summary>Services of the layers above (pictures, sound …), one of each kind.</summary>
    public ServiceTable Services { get; } = new();

    /// <summary>
    /// One turn of the loop. With focus it is a frame that moves game time by the given seconds; without, only events and
    /// awaited work go on.
    /// </summary>
    public void Turn(float seconds)
    {
        if (HasEnded) return;
        var now = Time.Real;
        if (now - _lastTurn > SleepGap && _lastTurn > 0 && HasFocus)
        {
            // The computer slept with the game open.
            SetFocus(false);
            SetFocus(true);
        }
        _lastTurn = now;
        if (IsPlayed) Input.Dispatch();
        else Input.Forget();
        _context.Pump();
        if (HasFocus && !IsPaused)
        {
            Frame(seconds);
            return;
        }
        // The window may get another size meanwhile.
        Services.Get<LayoutQueue>().Arrange();
        Life.Bury();
    }

    private void Frame(float seconds)
    {
        Time.Advance(seconds);
        Scenes.Advance();
        Life.Start();
        Life.Frame();
        Routines.Advance(RoutineMoment.Frame);
        Tweens.Advance(Time.Delta, Time.UnscaledDelta);
        Life.AfterFrame();
        Services.Get<LayoutQueue>().Arrange();
        Routines.Advance(RoutineMoment.EndOfFrame);
        Life.EndOfFrame();
        Life.Bury();
    }

    public void SetFocus(bool hasFocus)
    {
        // Some window systems give a minimised window the focus before they restore it.
        if (HasFocus == hasFocus || (hasFocus && IsPaused)) return;
        HasFocus = hasFocus;
        if (!hasFocus) Input.Release();
        Life.Focus(hasFocus);
        if (!IsBeside) Life.Played(hasFocus);
        _lastTurn = Time.Real;
    }

    /// <summary>Who hears that the player turns away can still act as if he were there.</summary>
    public void SetBeside(bool isBeside)
    {
        if (IsBeside == isBeside) return;
        if (isBeside) Input.Release();
        else IsBeside = false;
        if (HasFocus) Life.Played(!isBeside);
        IsBeside = isBeside;
    }

    public void SetPause(bool isPaused)
    {
        if (IsPaused == isPaused) return;
        if (isPaused) SetFocus(false);
        IsPaused = isPaused;
        Life.Pause(isPaused);
        if (!isPaused) SetFocus(true);
    }

    /// <summary>Asks everybody to finish and lets awaited work end, as long as that is quick; the process may end when this returns.</summary>
    public void Quit()
    {
        if (_quitting) return;
        _quitting = true;
        Life.Quit();
        var start = Stopwatch.GetTimestamp();
        for (_context.Pump(); IsBusy && Stopwatch.GetElapsedTime(start) < longestEnd; _context.Pump()) Thread.Sleep(1);
        HasEnded = true;
    }

    /// <summary>Runs awaited work that is ready, without a frame.</summary>
    public void Pump() => _context.Pump();

    /// <summary>True while work runs in the background whose end a virtual clock has to wait for.</summary>
    public bool IsBusy => Background.IsBusy || _context.HasWork;

    internal BackgroundWork Background { get; } = new();

    public void Dispose()
    {
        Services.Dispose();
        SynchronizationContext.SetSynchronizationContext(_outerContext);
        if (_current == this) _current = null;
    }
}

public sealed record RuntimeOptions
{
    /// <summary>Where saves, preferences and logs live.</summary>
    public required string DataFolder { get; init; }

    public TimeProvider Time { get; init; } = TimeProvider.System;

    public int? Seed { get; init; }

    public int Width { get; init; } = 1080;

    public int Height { get; init; } = 1920;
}
