/*
 * Measures what a frame of the filled kingdom costs, and sets it against the drawing alone.
 * Measure turns the game by a sixtieth of a second, draws and shows it, and then has PlayBack
 * record the same scene and replay it on the same surface. Ground sits in the scene only to get
 * hold of that surface. The reports give medians, the slowest hundredth and the garbage.
 */
using System.Diagnostics;
using Brimvale.Desktop;
using SkiaSharp;

namespace Brimvale.Bench;

/// <summary>A frame of the busiest kingdom, beside a bare loop: the same strokes, recorded and played back with nothing around them.</summary>
internal static class KingdomFrame
{
    private const int Width = 540;
    private const int Height = 960;
    private const int WarmUp = 300;
    private const int Frames = 1200;

    public static void Run() => GameHost.Play(Measure, new HostOptions { Seed = 1, Width = Width, Height = Height });

    private static void Measure(GameHost host)
    {
        BusyKingdom.Enter(host);
        using var window = GameWindow.Open(Width, Height, exactPixels: true);
        using var drawer = new SceneDrawer();
        var ground = new Ground();
        host.Runtime.Scenes.Add(new SceneObject("Ground", ground));
        window.Draw(drawer);
        var (updates, lists, bare) = (new List<double>(Frames), new List<double>(Frames), new List<double>(Frames));
        var passed = new List<double>(Frames);
        var (clean, garbage) = (0, 0L);
        // Frames below zero do all the work of the others but aren't counted, so 300 pass before
        // the first of the 1200.
        for (var i = -WarmUp; i < Frames; i++)
        {
            var bytes = GC.GetAllocatedBytesForCurrentThread();
            var real = Stopwatch.GetTimestamp();
            var start = ThreadTime.Now;
            host.Time.Advance(TimeSpan.FromSeconds(1 / 60.0));
            host.Runtime.Turn(1 / 60f);
            var updated = ThreadTime.Now;
            window.Draw(drawer);
            var drawn = ThreadTime.Now;
            // Covers the update and the drawing on this thread; showing and PlayBack lie outside,
            // so their garbage isn't counted.
            bytes = GC.GetAllocatedBytesForCurrentThread() - bytes;
            window.Show();
            var whole = Stopwatch.GetElapsedTime(real).TotalMilliseconds;
            var played = PlayBack(drawer, ground);
            window.Show();
            if (i < 0) continue;
            updates.Add(updated - start);
            lists.Add(drawn - updated);
            bare.Add(played);
            passed.Add(whole);
            garbage += bytes;
            if (bytes == 0) clean++;
        }
        Report.Line("update", updates.At(50), "ms");
        Report.Line("draw list", lists.At(50), "ms");
        Report.Line("bare draw list", bare.At(50), "ms");
        Report.Line("ratio of both to the bare list", (updates.At(50) + lists.At(50)) / bare.At(50), "");
        // Adds both parts frame by frame before ranking: frames of 3 + 1 and 1 + 3 ms are 4 ms
        // each, though the worst parts would add up to 6.
        Report.Line("99 of 100 frames below", updates.Zip(lists, (update, list) => update + list).ToList().At(99), "ms");
        Report.Line("shown, with all waiting", passed.At(50), "ms");
        Report.Line("99 of 100 shown within", passed.At(99), "ms");
        Report.Line("frames without garbage", 100.0 * clean / Frames, "%", "0");
        // Scales to 60 frames a second: 1024 bytes in each frame make 60 KB a second.
        Report.Line("garbage", garbage * 60.0 / Frames / 1024, "KB a second", "0");
    }

    private static double PlayBack(SceneDrawer drawer, Ground ground)
    {
        using var recorder = new SKPictureRecorder();
        drawer.Draw(ground.Surface!, ground.Gpu, recorder.BeginRecording(new SKRect(0, 0, Width, Height)));
        using var picture = recorder.EndRecording();
        var canvas = ground.Surface!.Canvas;
        // The clock starts after the recording is finished, so only clearing and replaying count
        // as the bare list.
        var start = ThreadTime.Now;
        canvas.Clear(SKColors.Black);
        canvas.DrawPicture(picture);
        return ThreadTime.Now - start;
    }

    /// <summary>Remembers what the window draws on.</summary>
    private sealed class Ground : Component
    {
        public SKSurface? Surface { get; private set; }

        public GRContext? Gpu { get; private set; }

        /// <summary>
        /// Runs within window.Draw, which comes before PlayBack in each frame; without that,
        /// Surface would still be null there.
        /// </summary>
        protected internal override void Draw(Painter painter) => (Surface, Gpu) = (painter.Surface, painter.Gpu);
    }
}
