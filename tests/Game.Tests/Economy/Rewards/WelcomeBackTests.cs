using Xunit;

namespace Brimvale.Tests;

public class WelcomeBackTests
{
    [Theory]
    [InlineData(44, false, 0)]
    [InlineData(600, false, 60)]
    [InlineData(600, true, 180)]
    public void The_kingdom_pays_for_the_time_away(int seconds, bool triples, int gold) => GameHost.Play(game =>
    {
        game.Enter();
        var world = DataService.data;
        (world.idleCash, world.superCash, world.bankBalance) = (2, 12, 0);
        game.Away(seconds);
        game.Wait(0.5);
        Assert.Equal(gold > 0, UI.IsWelcomeBackOpen());
        if (gold == 0) return;
        if (triples) game.Tap("PopupBackAgain/Panel/Content/Offers/Diamonds/Pay");
        game.Wait(0.5);
        game.Tap("PopupBackAgain/Panel/Content/Take/Collect");
        game.Wait(0.5);
        Assert.Equal((gold, triples ? 0 : 12), (world.bankBalance, world.superCash));
        Assert.False(UI.IsAnyPopupOpen);
        Assert.Null(world.welcomeBackBonus);
    });
}
