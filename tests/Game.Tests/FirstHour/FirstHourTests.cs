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
        Assert.InRange(hour.Rows.Take(10).Count(row => row.News.Count > 0), 8, 10);
        Assert.InRange(hour.LongestSilence(10), 0, 2.5);
        Assert.All(hour.Rows, row => Assert.InRange(row.LongestWait, 0, 180));
        Assert.Contains("field 6 open", hour.FirstTimes.Keys);
    }

    /// <summary>What the game asks for is enough: nobody has to be clever.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    public void Who_does_what_he_is_told_gets_on(int seed)
    {
        var hour = Play(Bot.Obedient, seed);
        Assert.InRange(hour.FirstTimes["field 2 open"], 0, 15);
        Assert.All(hour.Rows, row => Assert.InRange(row.LongestWait, 0, 120));
        Assert.Contains("field 3 open", hour.FirstTimes.Keys);
    }

    private Timeline Play(Func<GameHost, Bot> player, int seed)
    {
        Timeline hour = null!;
        var folder = Directory.CreateTempSubdirectory("brimvale-").FullName;
        GameHost.Play(game =>
        {
            var bot = player(game);
            bot.Enter();
            bot.Play(TimeSpan.FromHours(1));
            hour = bot.Timeline;
        }, new HostOptions { DataFolder = folder, Seed = seed });
        Directory.Delete(folder, recursive: true);
        using var table = new StringWriter();
        hour.Print(table);
        output.WriteLine(table.ToString());
        return hour;
    }
}
