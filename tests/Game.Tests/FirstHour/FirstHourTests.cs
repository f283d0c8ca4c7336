using Brimvale.Bots;
using Xunit;

namespace Brimvale.Tests;

public class FirstHourTests(ITestOutputHelper output)
{
    [Fact]
    public void The_first_hour_never_bores()
    {
        var hours = PlayAll(Bot.Greedy, (1, 60), (2, 15), (3, 15));
        Assert.All(hours, hour => Assert.InRange(hour.FirstTimes["field 2 open"], 7.5, 12));
        HasNewsEachMinute(hours);
        HoldsMostly(hours.SelectMany(hour => hour.Rows), row => row.LongestWait <= 180);
        Assert.Contains("field 6 open", hours[0].FirstTimes.Keys);
    }

    /// <summary>What the game asks for is enough: nobody has to be clever.</summary>
    [Fact]
    public void Who_does_what_he_is_told_gets_on()
    {
        var hours = PlayAll(Bot.Obedient, (1, 60), (2, 20), (3, 20));
        Assert.All(hours, hour => Assert.InRange(hour.FirstTimes["field 2 open"], 0, 15));
        HasNewsEachMinute(hours);
        HoldsMostly(hours.SelectMany(hour => hour.Rows), row => row.LongestWait <= 120);
        Assert.All(hours, hour => Assert.Contains("field 3 open", hour.FirstTimes.Keys));
    }

    /// <summary>The king has taught everything, and all guests are friends: still something new comes every other minute at least.</summary>
    [Fact]
    public void Later_kingdoms_begin_as_well()
    {
        var starts = InParallel([1, 2, 3, 4], kingdom => Play(Bot.Obedient, seed: 1, minutes: 10, kingdom));
        HasNewsEachMinute(starts);
        Assert.All(starts, start => Assert.Contains("field 2 open", start.FirstTimes.Keys));
    }

    /// <summary>Of the first ten. What comes a few seconds too early or late still counts: whoever plays looks at no clock.</summary>
    private static void HasNewsEachMinute(Timeline[] hours)
    {
        const double Slack = 0.1;
        HoldsMostly(hours.SelectMany(hour => Enumerable.Range(0, 10).Select(minute => (hour, minute))),
            at => at.hour.FirstTimes.Values.Any(time => time > at.minute - Slack && time < at.minute + 1 + Slack));
        Assert.All(hours, hour => Assert.InRange(hour.LongestSilence(10), 0, 2.5));
    }

    /// <summary>Chance may spoil a moment, but not one in ten.</summary>
    private static void HoldsMostly<T>(IEnumerable<T> moments, Func<T, bool> holds) =>
        Assert.InRange(moments.Average(moment => holds(moment) ? 1.0 : 0), 0.9, 1);

    private Timeline[] PlayAll(Func<GameHost, Bot> player, params (int Seed, int Minutes)[] runs) => InParallel(runs, run => Play(player, run.Seed, run.Minutes));

    private static Timeline[] InParallel<T>(T[] runs, Func<T, Timeline> play) => [.. runs.AsParallel().AsOrdered().Select(play)];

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
