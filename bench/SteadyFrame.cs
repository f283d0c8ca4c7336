/*
 * Measures what the game adds to the cost of bare drawing. Both scenes live in one runtime and
 * share one window and drawer, and Measure makes one of them active at a time. Run lets them take
 * turns in each round, so that a machine that slows down meets both, and prints medians over the
 * rounds. Frame does a single picture and tells how long it took before it was shown.
 */
using System.Diagnostics;
using System.Globalization;
using Brimvale.Desktop;

namespace Brimvale.Bench;

/// <summary>
/// A frame with 200 characters, 300 particles and 60 labels, beside a bare loop that puts as many of the same pictures onto the
/// same window with nothing around it.
/// </summary>
internal sealed class SteadyFrame : IDisposable
{
    /// <summary>
    /// Odd, so that the median is a real middle: the fifth of nine.
    /// </summary>
    private const int Rounds = 9;
    private const int Frames = 100;
    private const int Width = 540;
    private const int Height = 960;

    private readonly string _folder = Directory.CreateTempSubdirectory("brimvale-bench-").FullName;
    private readonly GameWindow _window = GameWindow.Open(Width, Height, exactPixels: true);
    private readonly SceneDrawer _drawer = new();
    private readonly Runtime _game;
    private readonly SceneObject _crowd;
    private readonly SceneObject _bare;

    private SteadyFrame()
    {
        _game = new Runtime(new RuntimeOptions { DataFolder = _folder, Seed = 1, Width = Width, Height = Height });
        _crowd = _game.Scenes.Add(CrowdScene.Build());
        _bare = _game.Scenes.Add(new SceneObject("Bare", new BarePictures()));
    }

    /// <summary>Milliseconds of a frame, and the part before the graphics card paints it.</summary>
    private readonly record struct Cost(double Whole, double List, long Bytes);

    public static void Run()
    {
        using var bench = new SteadyFrame();
        var (game, bare) = (new List<Cost>(), new List<Cost>());
        for (var round = 0; round <= Rounds; round++)
        {
            var (one, other) = (bench.Measure(bench._crowd, true), bench.Measure(bench._bare, false));
            // The first round only warms up.
            if (round == 0) continue;
            game.Add(one);
            bare.Add(other);
        }
        Print("steady frame", game, cost => cost.Whole);
        Print("bare loop", bare, cost => cost.Whole);
        Print("update and draw list", game, cost => cost.List);
        Print("bare draw list", bare, cost => cost.List);
        // Median by median: 3 ms against 2 ms gives 1.50.
        Console.WriteLine(string.Create(CultureInfo.InvariantCulture, $"{"ratio",-22}{Median(game, cost => cost.Whole) / Median(bare, cost => cost.Whole):0.00}"));
        // From the last round alone, not a median.
        Console.WriteLine($"{"allocated a frame",-22}{game[^1].Bytes} bytes");
    }

    private Cost Measure(SceneObject shown, bool updates)
    {
        // Both off first, so that whichever was shown before doesn't run or draw along.
        _crowd.Active = _bare.Active = false;
        shown.Active = true;
        // Half as many frames again go unmeasured, so that the change of scene doesn't count.
        for (var i = 0; i < Frames / 2; i++) Frame(updates);
        var bytes = GC.GetAllocatedBytesForCurrentThread();
        var start = Stopwatch.GetTimestamp();
        long list = 0;
        for (var i = 0; i < Frames; i++) list += Frame(updates);
        var whole = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        // Ticks become milliseconds a frame: 5,000,000 ticks at 10,000,000 a second are 500 ms,
        // over 100 frames 5 ms. The bytes are this thread's alone, rounded down.
        return new Cost(whole / Frames, list * 1000.0 / Stopwatch.Frequency / Frames, (GC.GetAllocatedBytesForCurrentThread() - bytes) / Frames);
    }

    /// <summary>
    /// The bare loop leaves out the game's turn, so its time is the drawing alone.
    /// </summary>
    private long Frame(bool updates)
    {
        var start = Stopwatch.GetTimestamp();
        if (updates) _game.Turn(1 / 60f);
        _window.Draw(_drawer);
        // Taken before Show, which hands over the picture and may wait. That part is in the whole
        // time only.
        var listed = Stopwatch.GetTimestamp() - start;
        _window.Show();
        return listed;
    }

    private static double Median(List<Cost> costs, Func<Cost, double> part) => costs.Select(part).Order().ElementAt(costs.Count / 2);

    private static void Print(string name, List<Cost> costs, Func<Cost, double> part) =>
        Console.WriteLine(string.Create(CultureInfo.InvariantCulture, $"{name,-22}{Median(costs, part):0.00} ms"));

    public void Dispose()
    {
        // The drawer goes before the window that it drew on, and the folder last, when the game
        // that was given it is closed.
        _drawer.Dispose();
        _game.Dispose();
        _window.Dispose();
        Directory.Delete(_folder, true);
    }
}
