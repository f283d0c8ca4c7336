using Xunit;

namespace Brimvale.Tests;

public class LeftMenuTests
{
    [Fact]
    public void An_offer_takes_the_bundles_place_until_its_time_is_up() => GameHost.Play(game =>
    {
        game.Enter();
        var offer = ShopPlayerDataService.GetBuyableItem(ShopPlayerDataService.GetCurrentOffer()!)!;
        var now = TimeService.Current.UTCTime;
        (offer.ActivatedTime, offer.AvailableTime, offer.OffTime) = (now, TimeSpan.FromSeconds(45), now + TimeSpan.FromSeconds(45));
        var menu = UI.instance!.leftUI;
        menu.Boot();
        Assert.Equal((true, false), (IsShown("OfferWithTime"), IsShown("Bundle")));
        game.Wait(47);
        Assert.Equal((false, true), (IsShown("OfferWithTime"), IsShown("Bundle")));

        bool IsShown(string name) => menu.Object.Find(name)!.Active;
    });

    [Fact]
    public void The_first_gift_is_a_booster_later_ones_are_money_and_a_declined_one_waits() => GameHost.Play(game =>
    {
        game.Enter();
        game.Tap("LeftMenu/DailyGift");
        game.Wait(0.6);
        game.Key("Escape");
        Assert.True(ShopPlayerDataService.IsDailyRewardReady());
        Assert.Equal("FirstBooster", Take());

        game.Away(TimeSpan.FromDays(1).TotalSeconds);
        if (UI.currentPopup is PopupBackAgain back) back.Exit();
        game.Wait(1);
        Assert.Equal("", Take());

        string Take()
        {
            game.Tap("LeftMenu/DailyGift");
            game.Wait(0.6);
            game.Tap("PopupShop/Panel/Content/Buy");
            game.Wait(1);
            var item = UI.PopupOf<PopupChest>().ItemId;
            game.Tap("PopupChest/Open");
            game.Wait(1);
            // Whoever leaves with the chest open has had his gift.
            Assert.False(ShopPlayerDataService.IsDailyRewardReady());
            game.Tap("Collect");
            game.Wait(1);
            Assert.True(UI.IsGameFree);
            return item;
        }
    });
}
