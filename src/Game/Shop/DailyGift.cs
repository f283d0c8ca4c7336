namespace Brimvale;

/// <summary>Hands out today's gift, in the shop and at the main screen's edge.</summary>
public static class DailyGift
{
    public const string ProductId = "DailyGift";

    private const string FirstGift = "FirstBooster";

    /// <summary>Opens the chest, and calls back when the player has taken what was in it.</summary>
    public static void Take(Action taken)
    {
        var player = GameDataService.PlayerData;
        var isFirst = !player.HasFirstReward;
        if (isFirst) UI.OpenChestPopup(FirstGift, Finish, ChestSkin.silver);
        else UI.OpenChestPopup(DataService.data.simlpeIdleCash * ShopPlayerDataService.GetDailyGiftMultiplicator(), Finish, ChestSkin.silver);

        void Finish()
        {
            player.HasFirstReward = true;
            ShopPlayerDataService.OnItemPurchased(ProductId, false);
            ShopPlayerDataService.SetLastDailyPickUp();
            if (isFirst)
            {
                BoosterService.OnPurchase(FirstGift);
                Purchase.ShowWhereBoostersWait();
            }
            taken();
        }
    }
}
