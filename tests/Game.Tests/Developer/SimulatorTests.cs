using Brimvale.Developer;
using Xunit;

namespace Brimvale.Tests;

public class SimulatorTests
{
    [Fact]
    public void Nothing_simulated_is_a_table_with_a_summary()
    {
        using var game = new SavedGame();
        var lines = new GameSimulationEfficiencyCalc(GameContent.Balance).ExecuteSimulationForRunSeconds(0).Write().Split(Environment.NewLine);
        Assert.Equal((2, 31), (lines.Length, lines[0].Split(',').Length));
        Assert.Equal("0,,0,0,0,0,0,0,0,0,0,0,0,0,0,,0,,,00:00:00,0,00:00:00,1,0,0,0,0,0,,0,0", lines[1]);
    }

    [Fact]
    public void The_land_is_won_field_by_field_and_the_played_game_knows_nothing_of_it()
    {
        using var game = new SavedGame();
        var (world, gold) = (game.World, game.World.bankBalance);
        var run = new GameSimulationEfficiencyCalc(GameContent.Balance).ExecuteTillParcel(2);
        Assert.Same(world, DataService.data);
        Assert.Equal(gold, world.bankBalance);

        var victories = run.Output.Where(row => row.Action.EndsWith("Boss Dead", StringComparison.Ordinal)).ToList();
        Assert.Equal([0, 1, 2], run.Output.Skip(1).Where(row => row.Action.StartsWith("Parcel", StringComparison.Ordinal)).Select(row => row.ParcelID).Distinct());
        Assert.Equal(2, victories.Count);
        Assert.True(victories[0].IterationNumber < victories[1].IterationNumber);
        Assert.Equal(run.Output.Skip(1).Max(row => TimeSpan.Parse(row.ActionTimeDelta, null)), TimeSpan.Parse(run.Output[0].Summary_LargestWaitTime, null));
    }

    [Fact]
    public void An_income_that_is_there_ends_the_run_at_once()
    {
        using var game = new SavedGame();
        Assert.Equal("Simple Idle Cash End", new GameSimulationEfficiencyCalc(GameContent.Balance).RunSimpleIdleCash(0).Output[1].Action);
    }

    [Fact]
    public void A_long_run_can_be_stopped_and_keeps_its_table()
    {
        using var game = new SavedGame();
        GameSimulationEfficiencyCalc run = null!;
        run = new(GameContent.Balance) { Progress = (_, _) => run.Stop() };
        Assert.Equal("00:00:01", run.RunTillLastBossIsDead().Output[0].Summary_TotalNeededTime);
    }
}
