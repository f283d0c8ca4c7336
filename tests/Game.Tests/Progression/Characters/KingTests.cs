using Brimvale.DTO;
using Xunit;

namespace Brimvale.Tests;

public class KingTests
{
    [Fact]
    public void Left_alone_he_sleeps_and_whoever_wakes_him_is_rewarded() => GameHost.Play(game =>
    {
        game.Enter();
        game.Step = 0.05f;
        var (world, king) = (DataService.data, King.Current!);
        foreach (var (income, isResearched, reward) in new[] { (0, false, 10), (50, false, 10), (20_000, false, 2_000), (20_000, true, 80_000) })
        {
            if (isResearched) BoostResearchService.UnlockCompletely(BoostResearchService.Get(BoostResearchType.KingWakeUpRewardIncrease), false);
            game.WaitUntil(() => king.state == King.State.sleeping, "he sleeps", 310);
            (world.simlpeIdleCash, world.bankBalance) = (income, 0);
            game.Tap("World/King");
            Assert.Equal((reward, King.State.wakeUp), (world.bankBalance, king.state));
            game.Tap("World/King");
            Assert.Equal(reward, world.bankBalance);
        }
    });

    [Fact]
    public void He_calls_once_for_a_solved_quest_and_never_in_the_first_steps() => GameHost.Play(game =>
    {
        game.Enter();
        var king = King.Current!;
        DataService.data.turorialState = WorldData.TurorialState.BuildNewWheatParcel;
        king.SetSolvedQuest();
        Assert.False(king.HasRewardProcessed);
        DataService.data.turorialState = WorldData.TurorialState.NextTargetPurchased;
        king.SetSolvedQuest();
        Assert.Equal((King.State.solvedQuest, true), (king.state, king.HasRewardProcessed));
        UI.SetState(UI.State.quests);
        king.SetSolvedQuest();
        Assert.Equal((King.State.idle, false), (king.state, king.HasRewardProcessed));
    });
}
