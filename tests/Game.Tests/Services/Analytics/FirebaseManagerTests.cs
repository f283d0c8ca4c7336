using Brimvale.Engine;
using Xunit;

namespace Brimvale.Tests;

public sealed class FirebaseManagerTests : IDisposable
{
    private readonly TestRuntime _game = new();
    private readonly List<string> _told = [];
    private readonly AnalyticsSinks _sinks;

    public FirebaseManagerTests()
    {
        _sinks = new() { Attribution = new Sink("1", _told), Analytics = new Sink("3", _told), Engine = new Sink("4", _told) };
        _game.Runtime.Services.Set(_sinks);
        _game.Runtime.Services.Set(new ServiceAddresses { SurveyKey = "0123456789abcdef0123456789ABCDEF" });
        DataService.data = new();
    }

    public void Dispose() => _game.Dispose();

    private void Start() => _game.Runtime.Scenes.Add(FirebaseManager.Build());

    [Fact]
    public void All_hear_in_order_and_one_that_fails_stops_nobody()
    {
        FirebaseManager.SetCustomEvent("Too.Early");
        Start();
        FirebaseManager.SetCustomEvent("Boost.0", ("Level", 3), ("IsNew", true));
        Assert.Equal(["1 Boost.0 Level=3 IsNew=True", "3 Boost.0 Level=3 IsNew=True", "4 Boost.0 Level=3 IsNew=True"], _told);

        _told.Clear();
        _sinks.Attribution = new Sink("1", null!);
        _sinks.SocialNetwork = new Sink("2", _told);
        FirebaseManager.SetCustomEvent("Boost.0");
        Assert.Equal(["2 Boost_0", "3 Boost_0", "4 Boost_0"], _told);
        Assert.Single(_game.Errors);
    }

    [Fact]
    public void Films_of_a_day_are_counted()
    {
        Start();
        _sinks.Analytics = _sinks.Engine = null;
        string[] Watch(int films)
        {
            _told.Clear();
            for (var i = 0; i < films; i++) FirebaseManager.CountAndHandleEvent();
            return [.. _told];
        }

        Assert.Empty(Watch(4));
        Assert.Equal(["1 AdWatched_Day_5x"], Watch(1));
        Assert.Equal(["1 AdWatched_Day_10x", "1 AdWatched_Day_20x"], Watch(20));
        _game.Time.Advance(TimeSpan.FromHours(24.1));
        Assert.Equal(["1 AdWatched_Day_5x"], Watch(5));
        Assert.Equal(5, DataService.data.AdCount);
    }

    [Fact]
    public void Developers_find_events_in_a_file_and_no_stored_id()
    {
        var file = Path.Combine(_game.Folder, FirebaseManager.EventFileName);
        File.WriteAllText(file, "");
        Start();
        FirebaseManager.GoNextPrestige(1, TimeSpan.FromHours(25), TimeSpan.FromSeconds(5));

        var lines = File.ReadAllLines(file);
        Assert.Equal(4, lines.Length);
        Assert.EndsWith(" IdleTime=01:00:00 GameTime=00:00:05 PrestigeIndex=1", lines[0]);
        Assert.DoesNotContain(Preferences.GetString("InstallationId", "?"), lines[0]);
    }

    private sealed class Sink(string name, List<string> told) : IAnalyticsSink
    {
        public void Send(string eventName, IReadOnlyList<EventParameter> parameters)
        {
            Assert.Equal(("BrimvalePlayerId", 96), (parameters[0].Key, parameters[0].Value.Length));
            told.Add(string.Join(' ', [$"{name} {eventName}", .. parameters.Skip(1).Select(parameter => $"{parameter.Key}={parameter.Value}")]));
        }
    }
}
