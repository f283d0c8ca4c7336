using Brimvale.DTO;
using Xunit;

namespace Brimvale.Tests;

public sealed class ShopGrantTests : IDisposable
{
    private readonly SavedGame _game = new();

    public void Dispose() => _game.Dispose();

    private void Sell(params ShopItemConfig[] products)
    {
        ShopPlayerDataService.Config.BuyableItems.AddRange(products);
        ShopPlayerDataService.Boot();
    }

    private static void Buy(string product) => ShopPlayerDataService.OnItemPurchased(product, true);

    [Fact]
    public void A_package_pays_out_once_and_skips_what_the_player_has()
    {
        ShopItemConfig Item(string id) => new() { ProductId = id, PurchasedValue = 5, PurchasedCurrency = CurrencyType.Diamonds };
        Sell(Item("old"), Item("new"), new()
        {
            ProductId = "package", Price = 1000, PurchasedValue = 50, PurchasedCurrency = CurrencyType.Diamonds, PackageContent = ["old", "nothing", "new"],
        });
        ShopPlayerDataService.GetBuyableItem("old")!.hasPurchased = true;

        _game.World.bankBalance = 999;
        Buy("package");
        Assert.Equal((0, 999, 1), (_game.World.superCash, _game.World.bankBalance, _game.Errors.Count));

        _game.World.bankBalance = 1000;
        Buy("PACKAGE");
        _game.World.bankBalance += 1000;
        Buy("package");
        Assert.Equal((55, 1000), (_game.World.superCash, _game.World.bankBalance));
    }

    [Fact]
    public void Gifts_and_endless_products_come_again()
    {
        Sell(new() { ProductId = "gift", PurchasedValue = 3, PurchasedCurrency = CurrencyType.Diamonds },
            new() { ProductId = "endless", Price = 12.9, PriceCurrency = CurrencyType.Diamonds, PurchasedValue = 7, CanPurchasedUnlimited = true });
        for (var i = 0; i < 8; i++) ShopPlayerDataService.OnItemPurchased("gift", false);
        Buy("endless");
        // Older saves may call it owned.
        ShopPlayerDataService.GetBuyableItem("endless")!.hasPurchased = true;
        ShopPlayerDataService.Boot();
        Buy("endless");
        Assert.Equal((0, 14), (_game.World.superCash, _game.World.bankBalance));

        _game.World.superCash = 1000;
        Buy("Booster10x_1h");
        Buy("Booster10x_1h");
        Assert.Equal(2, BoosterService.GetAllPlayerBooster(BoosterType.GoldIncome).Count);
    }

    [Fact]
    public void Chests_are_worth_their_diamonds_where_nothing_is_earned_yet()
    {
        Sell();
        _game.World.superCash = 40;
        Buy("ThreeChest");
        _game.World.simlpeIdleCash = 1e6;
        Buy("ThreeChest");
        Assert.Equal([10000, 10000, 10000], _game.World.UnopenedChests!.Take(3).Select(chest => chest.Content.Amount));
        Assert.All(_game.World.UnopenedChests!.Skip(3), chest => Assert.InRange(chest.Content.Amount, 6e8, 1.2e9));
    }

    [Fact]
    public void What_is_bought_for_good_still_works_after_a_restart()
    {
        Sell();
        string[] bought =
        [
            "permaboosterspeed", "permaboosterdps", "permaboosterwelcomeback", "permaboostercapacity", "permaboosterballonfrequency", "permaboosterjokerfrequency",
            "adfree", "globalboosts.idle.income.0", "globalboosts.economy.income.0",
        ];
        foreach (var product in bought) ShopPlayerDataService.OnItemPurchased("de.quarn.brimvale." + product, true, freePurchase: true);
        Assert.All(bought, product => Assert.True(ShopPlayerDataService.GetBuyableItem("de.quarn.brimvale." + product) is { hasPurchased: true, HasSeen: true }));
        Assert.True(ShopPlayerDataService.HasPurchasedItem("de.quarn.brimvale.dailyoffer02"));
        _game.Values.permanentDPSBoosterFactor = _game.Values.permanentWelcomeBoosterFactor = 1;
        ShopPlayerDataService.Boot();

        Assert.Equal((1.5f, 1.5f, 3f), (_game.Values.permanentSpeedBoosterFactor, _game.Values.permanentDPSBoosterFactor, _game.Values.permanentWelcomeBoosterFactor));
        Assert.True(ShopPlayerDataService.IsAdFree());
        _game.Player.GameData.ShopPlayerData = new();
        Assert.False(ShopPlayerDataService.IsAdFree());
    }
}
