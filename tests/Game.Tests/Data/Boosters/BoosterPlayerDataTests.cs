using Brimvale.DTO;
using Xunit;

namespace Brimvale.Tests;

public class BoosterPlayerDataTests
{
    private static readonly DateTime noon = new(2030, 1, 1, 12, 0, 0, DateTimeKind.Utc);
    private readonly VirtualTime _clock = new(noon);

    public BoosterPlayerDataTests() => TimeService.Current = new(_clock);

    /// <summary>Runs from 12:01 to 12:06 and cools down until 12:16.</summary>
    private static BoosterPlayerData Started() => new()
    {
        BoostExecutedTime = noon.AddMinutes(1),
        BoosterBreakTime = noon.AddMinutes(1),
        EnteredCooldownTime = noon.AddMinutes(6),
        ExitCooldownTime = noon.AddMinutes(16),
        BoosterRunningState = BoosterRunningState.Running,
    };

    [Fact]
    public void Research_lengthens_the_run_and_shortens_the_cool_down()
    {
        var booster = Started();
        booster.DurationIncreaseSecs = (float)booster.GetExecutionDuration().TotalSeconds * 0.5f;
        booster.CooldownReduceSecs = (float)booster.GetCooldownDuration().TotalSeconds / 2;

        Assert.Equal(new TimeSpan(12, 8, 30), ((DateTime)booster.FinalEnteredCooldownTime).TimeOfDay);
        Assert.Equal(new TimeSpan(12, 11, 0), ((DateTime)booster.FinalExitCooldownTime).TimeOfDay);
        Assert.Equal(TimeSpan.FromMinutes(7.5), booster.GetFinalExecutionDuration());
        Assert.Equal(TimeSpan.FromMinutes(2.5), booster.GetFinalCooldownDuration());
    }

    [Theory]
    [InlineData(0, false, false, true)]
    [InlineData(1, true, false, false)]
    [InlineData(5.99, true, false, false)]
    [InlineData(6, false, true, true)]
    public void A_run_lasts_until_just_before_its_end(double minutes, bool running, bool done, bool available)
    {
        _clock.Advance(TimeSpan.FromMinutes(minutes));
        var booster = Started();

        Assert.Equal((running, done, available), (booster.IsBoosterRunning(), booster.IsBoosterRunningDone(), booster.IsBoosterAvailable()));
    }

    [Theory]
    [InlineData(0, 11, 0)]
    [InlineData(3, 4, 1)]
    [InlineData(3, 11, 3)]
    [InlineData(7, 11, 0)]
    public void The_time_away_counts_as_far_as_the_booster_ran(double leftAt, double backAt, double minutes)
    {
        _clock.Advance(TimeSpan.FromMinutes(backAt));
        var booster = Started();
        if (leftAt == 0) booster.EnteredCooldownTime = new();

        Assert.Equal(TimeSpan.FromMinutes(minutes), booster.GetExecutedTime(noon.AddMinutes(leftAt)));
    }

    [Theory]
    [InlineData(-41.95, 42)]
    [InlineData(-41.85, 41.85)]
    [InlineData(5, 0)]
    public void The_rest_at_a_pause_shows_whole_seconds_when_nearly_whole(double breakAfterEnd, double rest)
    {
        var booster = Started();
        booster.BoosterBreakTime = noon.AddMinutes(6).AddSeconds(breakAfterEnd);

        Assert.Equal(TimeSpan.FromSeconds(rest), booster.GetExecutionRestTimeFromLastBreak());
    }

    [Fact]
    public void A_run_of_another_length_takes_the_whole_cool_down_along()
    {
        var booster = Started();

        booster.SetDuration(90);

        Assert.Equal((TimeSpan.FromSeconds(90), TimeSpan.FromMinutes(10)), (booster.GetExecutionDuration(), booster.GetCooldownDuration()));
    }

    [Fact]
    public void Another_kingdom_keeps_the_boosters_that_may_go_along_or_are_unknown()
    {
        BoosterConfig staying = new() { ID = "staying" }, travelling = new() { ID = "travelling", AllowNextPrestige = true };
        var boosters = new BoosterPlayerDataCollection { Boosters = [] };
        boosters.AddBooster(staying);
        var kept = new[] { boosters.AddBooster(travelling), boosters.AddBooster(new() { ID = "unknown" }) };

        boosters.Clear(new() { BoosterConfigs = [staying, travelling] });

        Assert.Equal(kept, boosters.Boosters);
        Assert.NotEqual(kept[0].InstanceId, kept[1].InstanceId);
        Assert.True(kept[0].BoostExecutedTime!.IsEmpty);
    }

    [Fact]
    public void Saves_from_before_the_states_keep_their_running_boosters()
    {
        var boosters = new BoosterPlayerDataCollection { Boosters = [new() { IsRunning = true }] };

        boosters.Patch(new(1, 0, 0));
        boosters.Boosters.Add(new() { IsRunning = true });
        boosters.Patch(new(1, 0, 0));

        Assert.Equal([BoosterRunningState.Running, BoosterRunningState.None], boosters.Boosters.Select(booster => booster.BoosterRunningState));
    }
}
