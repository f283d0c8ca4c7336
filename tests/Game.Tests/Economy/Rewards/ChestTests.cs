using Xunit;

namespace Brimvale.Tests;

public class ChestTests
{
    [Fact]
    public void Chests_pay_what_their_kind_and_the_moment_say() => Kingdom.Play(game =>
    {
        var (world, player) = (DataService.data, GameDataService.PlayerData);
        var chest = UI.PopupOf<PopupChest>();
        Price Open(double reward, ChestSkin skin, bool forceCoins)
        {
            chest.OpenPanel(reward, null, skin, forceCoins);
            return chest.Content;
        }

        (world.turorialState, world.simlpeIdleCash) = (WorldData.TurorialState.GetReward, 1500);
        Assert.Equal(new(10, CurrencyType.Diamonds), Open(500, ChestSkin.wood, true));
        world.turorialState = WorldData.TurorialState.BuyNextTarget;
        Assert.Equal(new(1000, CurrencyType.Gold), Open(0, ChestSkin.wood, false));
        Assert.Equal(new(10, CurrencyType.Gold), Open(4, ChestSkin.wood, false));
        player.IsFirstBalloonReward = true;
        Assert.True(Open(500, ChestSkin.golden, true) is { Type: CurrencyType.Diamonds, Amount: >= 10 and < 20 });
        player.IsFirstBalloonReward = false;

        for (var i = 0; i < 60; i++)
        {
            Assert.Equal(CurrencyType.Gold, Open(500, ChestSkin.silver, true).Type);
            Assert.Equal(CurrencyType.Gold, Open(500, ChestSkin.wood, false).Type);
        }
        Assert.Contains(Enumerable.Range(0, 60), _ => Open(500, ChestSkin.silver, false) is { Type: CurrencyType.Diamonds, Amount: 3 or 4 });
    });

    [Fact]
    public void A_chest_is_tapped_open_pays_once_and_tells_when_it_has_gone() => Kingdom.Play(game =>
    {
        var closed = 0;
        var crowns = GameDataService.PlayerData.Crowns;
        UI.OpenChestPopupCrowns(3, () => closed++, ChestSkin.crown);
        var chest = UI.PopupOf<PopupChest>();
        chest.Exit();
        game.Wait(1.5);
        Assert.Equal((true, 3, crowns), (chest.Active, chest.Content.Amount, GameDataService.PlayerData.Crowns));

        game.Tap("PopupChest/Open");
        game.Wait(1);
        Assert.Equal((crowns + 3, 0), (GameDataService.PlayerData.Crowns, closed));
        game.Tap("Collect");
        game.Wait(1);
        Assert.Equal((crowns + 3, 1, true), (GameDataService.PlayerData.Crowns, closed, UI.IsGameFree));
    });

    [Fact]
    public void Bought_chests_wait_for_whoever_closes_the_game_before_they_are_open() => Kingdom.Restart(game =>
    {
        (DataService.data.simlpeIdleCash, DataService.data.superCash) = (1000, 60);
        ShopPlayerDataService.OnItemPurchased("ThreeChest", true);
        game.Wait(1.5);
        game.TakeChest();
    }, TimeSpan.FromSeconds(5), game =>
    {
        for (var left = 2; left > 0; left--)
        {
            game.WaitUntil(() => UI.IsAnyPopupOpen, "a chest lies there", 3);
            var (gold, content) = (DataService.data.bankBalance, Assert.IsType<PopupChest>(UI.currentPopup).Content);
            Assert.True(content is { Type: CurrencyType.Gold, Amount: > 1000 });
            game.Wait(1.5);
            game.TakeChest();
            Assert.Equal((double)gold + content.Amount, (double)DataService.data.bankBalance, 1d);
        }
        game.Wait(1);
        Assert.True(UI.IsGameFree);
    });
}
