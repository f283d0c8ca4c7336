using System.Diagnostics;
using System.Globalization;
using Brimvale.Desktop;

namespace Brimvale.Bench;

/// <summary>From the start of the process to the first picture in the window, with nothing warmed up.</summary>
internal static class FirstPicture
{
    private const int Starts = 5;

    public static void Run()
    {
        var folder = Directory.CreateTempSubdirectory("brimvale-bench-").FullName;
        var picture = Path.Combine(folder, "first.png");
        var script = Path.Combine(folder, "first.play");
        // At 0 the scene is not there yet: the picture would be black.
        File.WriteAllText(script, $"0.02 shot {picture}\n0.02 quit\n");
        var times = new List<double>();
        for (var i = 0; i <= Starts; i++)
        {
            File.Delete(picture);
            var start = Stopwatch.GetTimestamp();
            string[] arguments = [typeof(GameWindow).Assembly.Location, "--play", script, "--data", Path.Combine(folder, "data"), "--size", "540x960", "--window"];
            using var game = Process.Start(new ProcessStartInfo("dotnet", arguments) { RedirectStandardError = true })!;
            while (!File.Exists(picture) && !game.HasExited) Thread.Sleep(2);
            var time = Stopwatch.GetElapsedTime(start).TotalSeconds;
            var errors = game.StandardError.ReadToEnd();
            game.WaitForExit();
            if (!File.Exists(picture)) throw new InvalidOperationException($"The game did not start: {errors}");
            if (i > 0) times.Add(time);
        }
        times.Sort();
        Console.WriteLine(string.Create(CultureInfo.InvariantCulture, $"{"first picture",-22}{times[Starts / 2]:0.00} s"));
        Directory.Delete(folder, true);
    }
}
