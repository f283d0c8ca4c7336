using Brimvale.Bots;
using Xunit;

namespace Brimvale.Tests;

public class FirstHourTests(ITestOutputHelper output)
{
    [Fact]
    public void The_first_hour_never_bores() => GameHost.Play(game =>
    {
        var bot = Bot.Greedy(game);
        bot.Enter();
        bot.Play(TimeSpan.FromHours(1));
        var hour = bot.Timeline;
        using var table = new StringWriter();
        hour.Print(table);
        output.WriteLine(table.ToString());

        Assert.InRange(hour.FirstTimes["field 2 open"], 8, 12);
        Assert.InRange(hour.Rows.Take(10).Count(row => row.News.Count > 0), 8, 10);
        Assert.InRange(hour.LongestSilence(10), 0, 2.5);
        Assert.All(hour.Rows, row => Assert.InRange(row.LongestWait, 0, 180));
        Assert.Contains("field 6 open", hour.FirstTimes.Keys);
    });
}
