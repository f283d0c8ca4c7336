namespace Brimvale;

public static partial class NextTargetService
{
    /// <summary>
    /// At each start of a world: knights and managers belong to the kingdom, so they are for sale again where the player doesn't have them.
    /// Helpers stay his.
    /// </summary>
    public static void FollowKingdom()
    {
        foreach (var item in GameDataService.GameData.ShopPlayerData.PurchasedItems ?? [])
        {
            if (!IsOfKingdom(item.ProductId) || item.hasPurchased == HasTarget(item.ProductId)) continue;
            item.hasPurchased = !item.hasPurchased;
            item.HasSeen &= item.hasPurchased;
        }
    }

    private static bool IsOfKingdom(string name) => name == CollectorManager || KnightIndex(name) != null || FieldIndex(name) != null;
}
