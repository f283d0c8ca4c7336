using System.Diagnostics;
using System.Globalization;
using System.Numerics;
using Brimvale.Desktop;
using SkiaSharp;

namespace Brimvale.Bench;

/// <summary>
/// A frame with 200 characters, 300 particles and 60 labels, beside a bare loop that puts as many of the same pictures onto the
/// same window with nothing around it.
/// </summary>
internal static class SteadyFrame
{
    private const int Rounds = 7;
    private const int Frames = 100;
    private const int Width = 540;
    private const int Height = 960;

    public static void Run()
    {
        var folder = Directory.CreateTempSubdirectory("brimvale-bench-").FullName;
        using (var window = GameWindow.Open(Width, Height, exactPixels: true))
        using (var game = new Runtime(new RuntimeOptions { DataFolder = folder, Seed = 1, Width = Width, Height = Height }))
        using (var drawer = new SceneDrawer())
        {
            var crowd = game.Scenes.Add(CrowdScene.Build());
            var bare = game.Scenes.Add(new SceneObject("Bare", new BarePictures()));

            void Game()
            {
                game.Turn(1 / 60f);
                window.Draw(drawer);
                window.Show();
            }

            void Bare()
            {
                window.Draw(drawer);
                window.Show();
            }

            var (gameTimes, bareTimes) = (new List<double>(), new List<double>());
            long allocated = 0;
            for (var round = 0; round <= Rounds; round++)
            {
                (crowd.Active, bare.Active) = (true, false);
                for (var i = 0; i < Frames; i++) Game();
                var before = GC.GetAllocatedBytesForCurrentThread();
                var time = Measure(Game);
                allocated = GC.GetAllocatedBytesForCurrentThread() - before;
                (crowd.Active, bare.Active) = (false, true);
                for (var i = 0; i < Frames / 4; i++) Bare();
                var bareTime = Measure(Bare);
                // The first round only warms up.
                if (round == 0) continue;
                gameTimes.Add(time);
                bareTimes.Add(bareTime);
            }
            var (ours, least) = (Median(gameTimes), Median(bareTimes));
            Print($"steady frame      {ours:0.00} ms");
            Print($"bare loop         {least:0.00} ms");
            Print($"ratio             {ours / least:0.00}");
            Print($"allocated a frame {allocated / Frames} bytes");
        }
        Print($"update, draw list {UpdateAndList(folder):0.00} ms");
        Directory.Delete(folder, true);
    }

    /// <summary>The game's own share: everything but the painting of pixels.</summary>
    private static double UpdateAndList(string folder)
    {
        using var game = new Runtime(new RuntimeOptions { DataFolder = folder, Seed = 1, Width = Width, Height = Height });
        using var drawer = new SceneDrawer();
        using var nothing = SKSurface.CreateNull(Width, Height);
        game.Scenes.Add(CrowdScene.Build());
        var times = new List<double>();
        for (var round = 0; round <= Rounds; round++)
        {
            times.Add(Measure(() =>
            {
                game.Turn(1 / 60f);
                drawer.Draw(nothing);
            }));
        }
        return Median(times);
    }

    private static void Print(FormattableString line) => Console.WriteLine(line.ToString(CultureInfo.InvariantCulture));

    private static double Measure(Action frame)
    {
        var start = Stopwatch.GetTimestamp();
        for (var i = 0; i < Frames; i++) frame();
        return Stopwatch.GetElapsedTime(start).TotalMilliseconds / Frames;
    }

    private static double Median(List<double> times)
    {
        times.Sort();
        return times[times.Count / 2];
    }
}
