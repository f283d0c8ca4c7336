namespace Brimvale;

/// <summary>Hands over what the player has just decided to buy, and lets him see what he got.</summary>
public static class Purchase
{
    /// <param name="productId">The product, which is paid for now.</param>
    /// <param name="from">Where its coins and diamonds fly from.</param>
    public static void Complete(string productId, SceneObject from)
    {
        var (gold, diamonds) = (CurrenciesService.Get(CurrencyType.Gold), CurrenciesService.Get(CurrencyType.Diamonds));
        ShopPlayerDataService.OnItemPurchased(productId, true);
        SoundFX.PlaySound("Buy");
        if (CurrenciesService.Get(CurrencyType.Diamonds) > diamonds) CoinBlast.SetQuestCoinBlast(from, CoinBlast.CoinType.ruby, 12, true);
        if (CurrenciesService.Get(CurrencyType.Gold) > gold) CoinBlast.SetQuestCoinBlast(from, CoinBlast.CoinType.money, 16, true);
        if (HasWaitingBooster(productId)) ShowWhereBoostersWait();
        Report(productId);
    }

    public static void ShowWhereBoostersWait() => Alert.SetAlert(ContentData.getLabelText("Shop_BoosterWaits"));

    private static bool HasWaitingBooster(string productId) =>
        BoosterService.GetBoosterByProductId(productId) is { AutoStart: false }
        || ShopPlayerDataService.GetBuyableItemConfig(productId) is { } product && product.PackageContent.Exists(HasWaitingBooster);

    private static void Report(string productId)
    {
        if (ShopPlayerDataService.GetBuyableItemConfig(productId) is { Shelf: ShopShelf.Gold }) FirebaseManager.SetCustomEvent("BuyExtraGold", ("ProductId", "BuyExtraGold" + productId));
        var boost = productId switch
        {
            "TempBoosts.Economy.Income.0" => "GlobalBoost_Temporary_10x_10m",
            "TempBoosts.Economy.Income.1" => "GlobalBoost_Temporary_20x_10m",
            "TempBoosts.Economy.Income.2" => "GlobalBoost_Temporary_4x_7d",
            _ => null,
        };
        if (boost != null) FirebaseManager.SetCustomEvent(boost);
    }
}
