namespace Brimvale;

/// <summary>What packages save against buying the same things one by one.</summary>
public static class Bargain
{
    /// <summary>As a part of what the things would cost.</summary>
    public static double Of(ShopItemConfig package) =>
        1 - package.Price / package.PackageContent.Select(ShopPlayerDataService.GetBuyableItemConfig).Sum(item => Worth(item!));

    /// <summary>In real money: diamonds count as in their smallest pack.</summary>
    private static double Worth(ShopItemConfig item)
    {
        if (item.PriceCurrency == CurrencyType.RealMoney) return item.Price;
        var pack = ShopPlayerDataService.Config.BuyableItems.First(pack => pack.Shelf == ShopShelf.Diamonds);
        return item.Price * pack.Price / pack.PurchasedValue;
    }
}
