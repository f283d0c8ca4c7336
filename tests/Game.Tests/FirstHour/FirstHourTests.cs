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

    /// <summary>The king has taught everything, and all guests are friends: still something new comes every other minute at least.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    [InlineData(4)]
    public void Later_kingdoms_begin_as_well(int kingdom)
    {
        var start = Play(Bot.Obedient, seed: 1, minutes: 10, kingdom);
        Assert.InRange(start.LongestSilence(10), 0, 2);
        Assert.Contains("field 2 open", start.FirstTimes.Keys);
    }

    /// <summary>Of the first ten. What comes a few seconds too early or late still counts: whoever plays looks at no clock.</summary>
    private static void HasNewsEachMinute(Timeline hour)
    {
        const double Slack = 0.1;
        Assert.All(Enumerable.Range(0, 10), minute => Assert.Contains(hour.FirstTimes.Values, time => time > minute - Slack && time < minute + 1 + Slack));
        Assert.InRange(hour.LongestSilence(10), 0, 2);
    }

    private Timeline Play(Func<GameHost, Bot> player, int seed, int minutes = 60, int kingdom = 0)
    {
        Timeline hour = null!;
        GameHost.Play(game =>
        {
            var bot = player(game);
            bot.Enter();
            if (kingdom > 0)
            {
                SailTo(game, kingdom);
                bot = player(game);
            }
            bot.Play(TimeSpan.FromMinutes(minutes));
            hour = bot.Timeline;
            // Each journey ends with a night, after which everything must still be there.
            bot.Restart(TimeSpan.FromHours(9));
        }, new HostOptions { Seed = seed });
        using var table = new StringWriter();
        hour.Print(table);
        output.WriteLine(table.ToString());
        return hour;
    }

    private static void SailTo(GameHost game, int kingdom)
    {
        foreach (var guest in DataService.data.QuestDataCollection.QuestItems!) ShopPlayerDataService.GetBuyableItem(guest)!.hasPurchased = true;
        PrestigeService.UnlockPrestigeWithKey(kingdom);
        game.Wait(1);
        game.WaitUntil(() => UI.HasLoadedCompletely && GameDataService.PlayerData.KingdomId == kingdom, "the next kingdom is open");
    }
}
