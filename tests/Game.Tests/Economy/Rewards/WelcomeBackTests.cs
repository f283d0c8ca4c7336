using Xunit;

namespace Brimvale.Tests;

public class WelcomeBackTests
{
    public enum Offer
    {
        Plain,
        Film,
        Diamonds,
    }

    [Theory]
    [InlineData(44, 12.5, Offer.Plain, 0)]
    [InlineData(7200, 12.5, Offer.Plain, 4_500)]
    [InlineData(7200, 12.5, Offer.Film, 9_000)]
    [InlineData(7200, 12.5, Offer.Diamonds, 13_500)]
    public void The_kingdom_pays_for_the_time_away(int seconds, double income, Offer offer, int gold) => GameHost.Play(game =>
    {
        game.Enter();
        var world = DataService.data;
        (world.idleCash, world.superCash, world.bankBalance) = (income, 12, 0);
        game.Away(seconds);
        game.Wait(0.5);
        Assert.Equal(gold > 0, UI.IsWelcomeBackOpen());
        if (gold == 0) return;
        var popup = UI.PopupOf<PopupBackAgain>();
        // A film that isn't seen to its end changes nothing, and no other one begins.
        popup.OnVideoComplete(false);
        Assert.Equal((false, 0), (UI.adIsOpen, world.bankBalance));
        if (offer == Offer.Film) popup.OnVideoComplete(true);
        if (offer == Offer.Diamonds) game.Tap("PopupBackAgain/Panel/Content/Offers/Diamonds/Pay");
        game.Wait(0.5);
        game.Tap("PopupBackAgain/Panel/Content/Take/Collect");
        game.Wait(0.5);
        Assert.Equal((gold, offer == Offer.Diamonds ? 0 : 12), (world.bankBalance, world.superCash));
        Assert.False(UI.IsAnyPopupOpen);
        Assert.Null(world.welcomeBackBonus);
    });

    [Fact]
    public void Gold_that_was_offered_when_the_game_was_closed_is_offered_again_and_paid_once()
    {
        var folder = Directory.CreateTempSubdirectory("brimvale-").FullName;
        var start = GameHost.DefaultStart;
        GameHost.Play(game =>
        {
            game.Enter();
            DataService.data.idleCash = 2;
            game.Away(600);
            game.Wait(0.5);
            Assert.True(UI.IsWelcomeBackOpen());
            game.Runtime.Quit();
        }, new HostOptions { DataFolder = folder, Seed = 1, Clock = start });
        GameHost.Play(game =>
        {
            game.Enter();
            var world = DataService.data;
            Assert.True(UI.IsWelcomeBackOpen());
            // The ten minutes before and the hour since, but for the seconds of playing.
            Assert.Equal(4200, world.welcomeBackBonus!.Value.TotalSeconds, 15d);
            var (gold, earned) = (world.bankBalance, world.welcomeBackBonus.Value.TotalSeconds * 2 * 0.05);
            game.Tap("PopupBackAgain/Panel/Content/Take/Collect");
            game.Wait(0.5);
            Assert.Equal(earned, (double)(world.bankBalance - gold), 1d);
            game.Away(30);
            game.Wait(0.5);
            Assert.False(UI.IsWelcomeBackOpen());
        }, new HostOptions { DataFolder = folder, Seed = 1, Clock = start.AddSeconds(600 + 3600) });
        Directory.Delete(folder, recursive: true);
    }
}
