namespace Brimvale.Bench;

/// <summary>The busiest kingdom comes back from thirty days in the background: all that the first frame does.</summary>
internal static class LongAbsence
{
    private const int Times = 5;

    public static void Run() => GameHost.Play(host =>
    {
        BusyKingdom.Enter(host);
        var times = new List<double>();
        for (var i = 0; i < Times; i++)
        {
            var start = ThreadTime.Now;
            host.Away(TimeSpan.FromDays(30).TotalSeconds);
            times.Add(ThreadTime.Now - start);
            host.Wait(1);
            host.Key("Escape");
            host.Wait(1);
        }
        Report.Line("thirty days away, first", times[0], "ms", "0");
        Report.Line("thirty days away, again", times.At(50), "ms", "0");
    });
}
