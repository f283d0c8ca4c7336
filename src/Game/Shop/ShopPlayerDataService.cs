namespace Brimvale;

/// <summary>What the player owns of the shop, and the one way in which products are granted.</summary>
public static partial class ShopPlayerDataService
{
    [ThreadStatic]
    private static Action? _onAnyPurchased;

    public static event Action OnAnyPurchased { add => _onAnyPurchased += value; remove => _onAnyPurchased -= value; }

    public static bool IsAdFree() => throw new NotImplementedException();

    public static void Boot() => throw new NotImplementedException();

    public static void Destroy() => throw new NotImplementedException();

    public static void CheckOffers() => throw new NotImplementedException();

    public static void OnShopOpen() => throw new NotImplementedException();

    public static void OnItemPurchased(string productId, bool hasBought, bool autoSave, bool freePurchase = false) => throw new NotImplementedException();

    public static BuyableItem? GetBuyableItem(string productId) => throw new NotImplementedException();

    public static ShopItemConfig? GetBuyableItemConfig(string productId) => throw new NotImplementedException();

    public static bool HasPurchasedItem(string productId) => throw new NotImplementedException();

    public static string? HasSpecialFighterAvailable() => throw new NotImplementedException();

    public static void MakeItemAvailableAgain(string productId) => throw new NotImplementedException();

    public static bool IsItemVisible(BuyableItem item, DateTime? altNow = null) => throw new NotImplementedException();

    public static bool HasCurrentOfferVisible() => throw new NotImplementedException();

    public static string? GetCurrentOffer() => throw new NotImplementedException();

    public static TimeSpan GetRunTime(BuyableItem item) => throw new NotImplementedException();

    public static bool IsDailyRewardReady() => throw new NotImplementedException();

    public static bool NeedsDailyRewardNew() => throw new NotImplementedException();

    public static float GetDailyGiftMultiplicator() => throw new NotImplementedException();

    public static void SetLastDailyPickUp(bool autosave) => throw new NotImplementedException();

    public static void OnItemIsSeenFirstTime(string productId) => throw new NotImplementedException();

    public static bool IsSomethingNewPurchasable(CurrencyType currency) => throw new NotImplementedException();

    public static bool NeedsNewBooster() => throw new NotImplementedException();

    public static void SetNewBoosterTime() => throw new NotImplementedException();

    public static TimeSpan GetNewBoosterRestTime() => throw new NotImplementedException();

    public static void ResetUsedBooster() => throw new NotImplementedException();

    public static void SetUsedBooster(string val) => throw new NotImplementedException();

    public static string? GetBoosterFrom(List<string> possibleBooster) => throw new NotImplementedException();

    public static string? GetBoosterFrom(int i) => throw new NotImplementedException();
}
