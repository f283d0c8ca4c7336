using Xunit;

namespace Brimvale.Tests;

public class ShopCatalogueTests
{
    private static readonly BalanceFolder balance = new(Engine.ContentFolder.File("balance"));

    [Fact]
    public void Packages_and_offers_hold_products_that_are_sold()
    {
        var shop = balance.Read<ShopConfig>("ShopConfig");
        var products = shop.BuyableItems.ToDictionary(item => item.ProductId, StringComparer.OrdinalIgnoreCase);

        Assert.True(shop.ShopVersion > default(SerializableVersion));
        foreach (var id in shop.AvailableOffers.Concat(shop.BuyableItems.SelectMany(item => item.PackageContent)))
            Assert.True(products.TryGetValue(id, out var product) && product.AvailableTime.timeSpan > TimeSpan.Zero, id);
        // A package inside a package could hold itself.
        Assert.All(shop.BuyableItems.SelectMany(item => item.PackageContent), id => Assert.Empty(products[id].PackageContent));
    }

    [Fact]
    public void A_new_game_starts_with_an_empty_shop()
    {
        var fresh = new ShopPlayerData { CurrentOffer = "x", PurchasedItems = [new()] }.Clone();

        Assert.Null(fresh.CurrentOffer);
        Assert.Empty(fresh.PurchasedItems!);
        Assert.True(fresh.LastDailyPickUp!.IsEmpty);
    }
}
