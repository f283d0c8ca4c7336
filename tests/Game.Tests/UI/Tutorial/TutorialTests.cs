using Xunit;
using State = Brimvale.WorldData.TurorialState;

namespace Brimvale.Tests;

public class TutorialTests
{
    [Theory]
    [InlineData(State.KingWakeUp, State.worker)]
    [InlineData(State.startLevelUpParcel, State.waitForLevelUpCollector)]
    [InlineData(State.waitForLevelUpCollector, State.activateParcelManager, false, 5)]
    [InlineData(State.activateParcelManager, State.activateCollectManager)]
    [InlineData(State.closeLevelUpCollectorPopup, State.enableArmy)]
    [InlineData(State.BuildNewWheatParcel, State.StartUseGlobalBooster)]
    [InlineData(State.BuildNewWheatParcel, State.BuyNextTarget, true)]
    [InlineData(State.NextTargetPurchased, State.NextTargetPurchased)]
    [InlineData(State.finished, State.finished)]
    public void Each_step_leads_to_the_next(State from, State to, bool hasSeenMegaBooster = false, int fieldLevel = 1)
    {
        using var game = new SavedGame();
        game.World.firstParcelData = new() { levelCount = fieldLevel };
        game.World.HasSeenMegaBooster = hasSeenMegaBooster;
        game.World.turorialState = from;
        Tutorial.SetNextState();
        Assert.Equal(to, game.World.turorialState);
    }
}
