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

    /// <summary>What these steps wait for is gone when the game is opened again: a popup, the wall, a farmer at work.</summary>
    [Theory]
    [InlineData(State.waitForCollector, State.worker)]
    [InlineData(State.closeParcelPopup, State.activateParcelManager)]
    [InlineData(State.closeLevelUpCollectorPopup, State.enableArmy)]
    [InlineData(State.ExpandButton, State.BuildNewWheatParcel)]
    [InlineData(State.ExecuteUseGlobalBooster, State.StartUseGlobalBooster)]
    public void Whoever_closes_the_game_between_two_steps_is_led_on(State left, State found)
    {
        using var game = new SavedGame();
        (game.World.firstParcelData, game.World.turorialState) = (new(), left);
        Tutorial.Init();
        Assert.Equal(found, game.World.turorialState);
    }
}
