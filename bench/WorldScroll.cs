/*
 * Measures frames of a full kingdom while the view moves. Run gives the game a temporary folder,
 * Fill clicks through the start page and builds the kingdom up, and Measure scrolls through it
 * twice and counts the second time. Fill must come first, since Scroll needs the open kingdom and
 * its camera.
 */
using System.Diagnostics;
using System.Globalization;
using System.Numerics;
using Brimvale.Desktop;
using Brimvale.DTO;

namespace Brimvale.Bench;

/// <summary>The busiest kingdom there is, 18 fields with 8 collectors and a battle, while the view runs from the castle to the wall and back.</summary>
internal static class WorldScroll
{
    private const int Width = 540;
    private const int Height = 960;
    private const int Frames = 1200;
    private const int Fields = 18;
    private const int Collectors = 8;

    public static void Run()
    {
        var folder = Directory.CreateTempSubdirectory("brimvale-bench-").FullName;
        GameHost.Play(Measure, new HostOptions { DataFolder = folder, Seed = 1, Width = Width, Height = Height });
        // Only after Play has returned, as the game uses the folder until then.
        Directory.Delete(folder, true);
    }

    private static void Measure(GameHost host)
    {
        Fill(host);
        using var window = GameWindow.Open(Width, Height, exactPixels: true);
        using var drawer = new SceneDrawer();
        // The first run makes the pictures.
        Scroll(host, window, drawer);
        // Counts this thread alone, and includes the list of times: 1200 values of 8 bytes add
        // about 8 bytes a frame.
        var bytes = GC.GetAllocatedBytesForCurrentThread();
        var times = Scroll(host, window, drawer);
        bytes = GC.GetAllocatedBytesForCurrentThread() - bytes;
        times.Sort();
        // Needs the sorted list. Of 1200 times this is the one at 600, and the next line takes the
        // one at 1188, which 11 follow.
        Print("world: update and list", times[Frames / 2]);
        Print("world: 99 of 100 below", times[Frames * 99 / 100]);
        Console.WriteLine($"{"world: allocated",-24}{bytes / Frames} bytes a frame");
    }

    private static void Fill(GameHost host)
    {
        host.WaitUntil(() => StartPage.Current != null, "the start page is there");
        host.Wait(1);
        host.Tap("PrivacyPanel/Content/Buttons/Confirm");
        host.WaitUntil(() => UI.HasLoadedCompletely, "the game is open");
        // Set before the fields are made, so that the kingdom isn't built in the state of a new
        // player.
        DataService.data.turorialState = WorldData.TurorialState.NextTargetPurchased;
        var world = World.instance;
        DataService.data.bankBalance = BigInteger.Pow(10, 15);
        while (world.parcelList.Count < Fields) world.CreateParcel(true);
        foreach (var field in world.parcelList)
        {
            field.SetParcelState(ParcelData.ParcelState.active);
            field.LevelUp(460);
            field.AddNewWorker();
            field.ActivateManager();
        }
        while (world.collectorManager.collectorList.Count < Collectors) world.collectorManager.UpdateCollectorList(true);
        CollectorManager.LevelUp(60);
        world.collectorManager.StartManager();
        // The battle is placed at the last field, and its position has to be there before Init is
        // called.
        DataService.data.obstaclePosition = world.parcelList[^1].data.yPos;
        world.obstacle.Init();
        // Lets the workers and collectors get going before the measuring starts.
        host.Wait(30);
    }

    private static List<double> Scroll(GameHost host, GameWindow window, SceneDrawer drawer)
    {
        var view = CameraDrag.instance!;
        // Has its full size from the start, so that it doesn't grow and allocate during the run.
        var times = new List<double>(Frames);
        for (var i = 0; i < Frames; i++)
        {
            // One smooth way there and back: the factor is 0 at frame 0, 0.5 at 300, 1 at 600 and
            // 0.5 again at 900.
            view.JumpToPosition(-view.bottomBorder * (0.5f - 0.5f * MathF.Cos(i * MathF.Tau / Frames)));
            var start = Stopwatch.GetTimestamp();
            host.Runtime.Turn(1 / 60f);
            window.Draw(drawer);
            // Taken before Show, so waiting for the screen isn't in it. The jump of the view isn't
            // either.
            times.Add(Stopwatch.GetElapsedTime(start).TotalMilliseconds);
            window.Show();
        }
        return times;
    }

    private static void Print(string name, double milliseconds) => Console.WriteLine(string.Create(CultureInfo.InvariantCulture, $"{name,-24}{milliseconds:0.00} ms"));
}
