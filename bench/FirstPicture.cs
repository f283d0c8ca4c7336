using System.Diagnostics;
using System.Globalization;
using Brimvale.Desktop;

namespace Brimvale.Bench;

/// <summary>From the start of the process to the first picture in the window, with nothing warmed up.</summary>
internal static class FirstPicture
{
    /// <summary>The word with which this program starts itself as the game.</summary>
    public const string Child = "first-picture";

    private const int Starts = 10;

    public static void Run()
    {
        var folder = Directory.CreateTempSubdirectory("brimvale-bench-").FullName;
        var (passed, worked) = (new List<double>(), new List<double>());
        for (var i = 0; i <= Starts; i++)
        {
            string[] arguments = [typeof(FirstPicture).Assembly.Location, Child, folder];
            using var game = Process.Start(new ProcessStartInfo("dotnet", arguments) { RedirectStandardOutput = true })!;
            var times = game.StandardOutput.ReadToEnd().Split(' ');
            game.WaitForExit();
            // The first start fills the disk's cache.
            if (i == 0) continue;
            passed.Add(double.Parse(times[0], CultureInfo.InvariantCulture));
            worked.Add(double.Parse(times[1], CultureInfo.InvariantCulture));
        }
        Report.Line("first picture, quickest start", passed.At(0), "s");
        Report.Line("first picture, median", passed.At(50), "s");
        Report.Line("work of all threads until then", worked.At(50), "s");
        Directory.Delete(folder, true);
    }

    /// <summary>Does as the game's own program does, and ends with the first picture.</summary>
    public static void Show(string folder)
    {
        WindowGame.Run(new ProgramOptions { Size = (540, 960) }, folder, () =>
        {
            var passed = DateTime.Now - Process.GetCurrentProcess().StartTime;
            Console.Write(string.Create(CultureInfo.InvariantCulture, $"{passed.TotalSeconds} {Environment.CpuUsage.TotalTime.TotalSeconds}"));
            Environment.Exit(0);
        });
    }
}
