using Brimvale.Bots;
using Xunit;

namespace Brimvale.Tests;

public class FirstHourTests(ITestOutputHelper output)
{
    [Fact]
    public void The_first_hour_never_bores() => GameHost.Play(game =>
    {
        var bot = new Bot(game);
        bot.Enter();
        bot.Play(TimeSpan.FromHours(1));
        var hour = bot.Timeline;
        using var table = new StringWriter();
        hour.Print(table);
        output.WriteLine(table.ToString());

        Assert.InRange(hour.FirstTimes["field 2 open"], 8, 12);
        Assert.True(hour.LongestSilence(10) < 2, "Something new comes every minute or two.");
        Assert.All(hour.Rows, row => Assert.InRange(row.LongestWait, 0, 180));
        Assert.True(hour.FirstTimes.ContainsKey("field 6 open"), "The kingdom goes on growing.");
    });
}
