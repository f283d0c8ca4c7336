using Brimvale.Engine;
using Xunit;

namespace Brimvale.Tests;

public sealed class ErrorReportTests : IDisposable
{
    private readonly SavedGame _game = new();
    private readonly List<string> _told = [];

    public void Dispose() => _game.Dispose();

    [Fact]
    public void Errors_are_reported_but_not_those_of_the_report_itself()
    {
        var sink = new Sink(_told);
        Runtime.Current.Services.Set(new AnalyticsSinks { Analytics = sink });
        Runtime.Current.Scenes.Add(FirebaseManager.Build());
        // Twice, as after a reload.
        Runtime.Current.Scenes.Add(GlobalErrorHandler.Build());
        Runtime.Current.Scenes.Add(GlobalErrorHandler.Build());

        Log.Warning("The milk is sour");
        Log.Error("The bridge is out");
        Assert.Equal(["Brimvale_Exception Message=The bridge is out"], _told);

        sink.IsBroken = true;
        FirebaseManager.SetCustomEvent("Lost");
        Assert.Equal(2, sink.Asked);
    }

    private sealed class Sink(List<string> told) : IAnalyticsSink
    {
        public bool IsBroken { get; set; }

        public int Asked { get; private set; }

        public void Send(string eventName, IReadOnlyList<EventParameter> parameters)
        {
            Asked++;
            if (IsBroken) throw new IOException("The wire is cut");
            told.Add($"{eventName} {parameters[1].Key}={parameters[1].Value}");
        }
    }
}
