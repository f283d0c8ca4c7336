namespace Brimvale;

/// <summary>What the player owns of the shop, and the one way in which products are granted.</summary>
public static partial class ShopPlayerDataService
{
    [ThreadStatic]
    private static Action? _onAnyPurchased;

    public static event Action OnAnyPurchased { add => _onAnyPurchased += value; remove => _onAnyPurchased -= value; }

    public static bool IsAdFree() => throw new NotImplementedException();

    public static void Boot() => throw new NotImplementedException();

    public static void CheckOffers() => throw new NotImplementedException();

    public static bool IsSomethingNewPurchasable(CurrencyType currency) => throw new NotImplementedException();

    public static bool NeedsDailyRewardNew() => throw new NotImplementedException();

    public static BuyableItem? GetBuyableItem(string productId) => throw new NotImplementedException();

    public static bool HasPurchasedItem(string productId) => throw new NotImplementedException();

    public static void OnItemPurchased(string productId, bool hasBought, bool autoSave, bool freePurchase = false) => throw new NotImplementedException();
}
