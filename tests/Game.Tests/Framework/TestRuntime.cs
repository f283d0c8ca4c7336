using Brimvale.Engine;
using Halcyforge;

namespace Brimvale.Tests;

/// <summary>An empty game with a data folder and a clock of its own.</summary>
public sealed class TestRuntime : IDisposable
{
    public TestRuntime()
    {
        Log.Written += Collect;
        Device.Begin();
        Session.Begin();
        Runtime = new Runtime(new RuntimeOptions { DataFolder = Folder, Time = Time, Seed = 1 });
        TimeService.Current = new TimeService(Time);
        GameServices.Register(IoCContainer.Root);
    }

    public string Folder { get; } = Directory.CreateTempSubdirectory("brimvale-").FullName;

    public VirtualTime Time { get; } = new(new DateTimeOffset(2030, 1, 1, 10, 0, 0, TimeSpan.Zero));

    public Runtime Runtime { get; }

    /// <summary>What the game logged as an error.</summary>
    public List<string> Errors { get; } = [];

    /// <summary>Plays on in steps of a tenth of a second.</summary>
    public void Wait(double seconds)
    {
        for (var i = 0; i < Math.Round(seconds * 10); i++)
        {
            Time.Advance(TimeSpan.FromSeconds(0.1));
            Runtime.Turn(0.1f);
        }
    }

    public void Dispose()
    {
        Runtime.Dispose();
        // The next test on this thread has no language but its own.
        Device.Begin();
        Log.Written -= Collect;
        Directory.Delete(Folder, recursive: true);
    }

    private void Collect(LogEntry entry)
    {
        if (entry.Level == LogLevel.Error) Errors.Add(entry.Message);
    }
}
