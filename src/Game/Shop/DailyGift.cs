namespace Brimvale;

/// <summary>Hands out today's gift, in the shop and at the main screen's edge.</summary>
public static class DailyGift
{
    public const string ProductId = "DailyGift";

    private const string FirstGift = "FirstBooster";

    /// <summary>Opens the chest, and calls back when it has gone. The gift is taken as soon as the chest has paid: nobody gets it twice.</summary>
    public static void Take(Action taken)
    {
        if (GameDataService.PlayerData.HasFirstReward)
        {
            UI.OpenChestPopup(DataService.data.simlpeIdleCash * ShopPlayerDataService.GetDailyGiftMultiplicator(), taken, ChestSkin.silver, paid: MarkTaken);
            return;
        }
        UI.OpenChestPopup(FirstGift, () =>
        {
            Purchase.ShowWhereBoostersWait();
            taken();
        }, ChestSkin.silver, paid: () =>
        {
            GameDataService.PlayerData.HasFirstReward = true;
            BoosterService.OnPurchase(FirstGift);
            MarkTaken();
        });
    }

    private static void MarkTaken()
    {
        ShopPlayerDataService.OnItemPurchased(ProductId, false);
        ShopPlayerDataService.SetLastDailyPickUp();
    }
}
