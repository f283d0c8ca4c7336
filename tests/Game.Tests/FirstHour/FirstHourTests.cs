using Brimvale.Bots;
using Xunit;

namespace Brimvale.Tests;

public class FirstHourTests(ITestOutputHelper output)
{
    [Fact]
    public void The_first_hour_never_bores()
    {
        var hour = Play(Bot.Greedy, seed: 1);
        Assert.InRange(hour.FirstTimes["field 2 open"], 8, 12);
        HasNewsEachMinute(hour);
        Assert.All(hour.Rows, row => Assert.InRange(row.LongestWait, 0, 180));
        Assert.Contains("field 6 open", hour.FirstTimes.Keys);
    }

    /// <summary>What the game asks for is enough: nobody has to be clever.</summary>
    [Theory]
    [InlineData(1, 60)]
    [InlineData(2, 20)]
    [InlineData(3, 20)]
    public void Who_does_what_he_is_told_gets_on(int seed, int minutes)
    {
        var hour = Play(Bot.Obedient, seed, minutes);
        Assert.InRange(hour.FirstTimes["field 2 open"], 0, 15);
        HasNewsEachMinute(hour);
        Assert.All(hour.Rows, row => Assert.InRange(row.LongestWait, 0, 120));
        Assert.Contains("field 3 open", hour.FirstTimes.Keys);
    }

    /// <summary>Of the first ten. What comes a few seconds too early or late still counts: whoever plays looks at no clock.</summary>
    private static void HasNewsEachMinute(Timeline hour)
    {
        const double Slack = 0.1;
        Assert.All(Enumerable.Range(0, 10), minute => Assert.Contains(hour.FirstTimes.Values, time => time > minute - Slack && time < minute + 1 + Slack));
        Assert.InRange(hour.LongestSilence(10), 0, 2);
    }

    private Timeline Play(Func<GameHost, Bot> player, int seed, int minutes = 60)
    {
        Timeline hour = null!;
        var folder = Directory.CreateTempSubdirectory("brimvale-").FullName;
        GameHost.Play(game =>
        {
            var bot = player(game);
            bot.Enter();
            bot.Play(TimeSpan.FromMinutes(minutes));
            hour = bot.Timeline;
        }, new HostOptions { DataFolder = folder, Seed = seed });
        Directory.Delete(folder, recursive: true);
        using var table = new StringWriter();
        hour.Print(table);
        output.WriteLine(table.ToString());
        return hour;
    }
}
