namespace Brimvale;

public static partial class ShopPlayerDataService
{
    /// <summary>
    /// Takes the price unless the product is free, and gives the player all that it stands for. Products that are owned already
    /// are neither charged nor given again.
    /// </summary>
    /// <param name="productId">The product.</param>
    /// <param name="hasBought">The player owns it from now on; a gift can come again.</param>
    /// <param name="freePurchase">Nothing is charged.</param>
    public static void OnItemPurchased(string productId, bool hasBought, bool freePurchase = false)
    {
        if (GetBuyableItem(productId) is not { } item || GetBuyableItemConfig(productId) == null)
        {
            Log.Info($"Item can not be bought {productId}");
            return;
        }
        if (item.hasPurchased) return;
        if (!freePurchase && !Pay(item))
        {
            Log.Error($"Player tried to buy '{productId}', but he has no enough money");
            return;
        }
        Reward(item);
        item.HasSeen = true;
        item.hasPurchased = hasBought && !item.CanPurchasedUnlimited;
        // Offers cost nothing: one that can come again is over for this time.
        if (item.CanPurchasedUnlimited && Is(productId, Player.CurrentOffer)) item.OffTime = Now;
        foreach (var content in item.PackageContent ?? []) OnItemPurchased(content, true, true);
        ApplyBoughtItem(item);
        SpecialPurchaseHandling(item);
        BoosterService.OnPurchase(productId);
        _onAnyPurchased.Raise();
        FirebaseManager.SetCustomEvent("PurchasedProduct", ("ProductId", productId));
    }

    /// <summary>What would cost real money is today's gift; crowns buy nothing here.</summary>
    private static bool Pay(BuyableItem item) => item.PriceCurrency switch
    {
        CurrencyType.RealMoney => TakeGift(),
        CurrencyType.Gold or CurrencyType.Diamonds => CurrenciesService.CanPurchase(item.BuyPrice) && CurrenciesService.Purchase(item.BuyPrice),
        _ => false,
    };

    private static void Reward(BuyableItem item)
    {
        if (item.PurchasedValue <= 0 || item.PurchasedCurrency is not (CurrencyType.Gold or CurrencyType.Diamonds)) return;
        CurrenciesService.Reward(new(GetPurchasedValue(item), item.PurchasedCurrency));
    }

    /// <summary>What the product pays; research lets films pay more.</summary>
    public static double GetPurchasedValue(BuyableItem item) => Is(item.ProductId, FilmGift)
        ? Math.Floor(item.PurchasedValue * BoostResearchService.GetEffectPower(BoostResearchType.ADSuperCashRewardIncrease, 1))
        : item.PurchasedValue;

    /// <summary>What a product changes for good; also at each start of a world.</summary>
    private static void ApplyBoughtItem(BuyableItem item)
    {
        switch (item.ProductId)
        {
            case Prefix + "permaboosterdps":
                Values.permanentDPSBoosterFactor = 1 + Config.PermaBoosterDPS;
                Controls.Battlefield.RefreshBattleStatus();
                break;
            case Prefix + "permaboosterspeed":
                Values.permanentSpeedBoosterFactor = 1 + Config.PermaBoosterSpeed;
                break;
            case Prefix + "permaboostercapacity":
                Values.permanentCapacityBoosterFactor = 1 + Config.PermaBoosterCapacity;
                if (World.Exists) World.instance.parcelList.ForEach(parcel => parcel.Refresh());
                break;
            case Prefix + "permaboosterwelcomeback":
                Values.permanentWelcomeBoosterFactor = Config.PermaBoosterWelcomeBack;
                break;
            case Prefix + "permaboosterballonfrequency":
                Values.permanentBallonFrequencyBoosterFactor = Config.PermaBoosterBallonFrequency;
                break;
            case Prefix + "permaboosterjokerfrequency":
                Values.permanentJokerFrequencyBoosterFactor = Config.PermaBoosterJokerFrequency;
                break;
        }
    }

    private static ValueLibrary Values => ValueLibrary.Instance!;

    private static void SpecialPurchaseHandling(BuyableItem item)
    {
        if (IsForAWhile(item.ProductId)) item.hasPurchased = false;
        switch (item.ProductId)
        {
            // Offers that hold what the player has just bought for good are not made again.
            case Prefix + "permaboosterdps":
                SetOwned(Prefix + "dailyoffer03", true);
                break;
            case Prefix + "permaboosterspeed":
                SetOwned(Prefix + "dailyoffer02", true);
                break;
            case Prefix + "permaboostercapacity":
                SetOwned(Prefix + "dailyoffer01", true);
                break;
            case Prefix + "globalboosts.idle.income.0":
                SetOwned(Prefix + "dailyoffer04", true);
                SetOwned(Prefix + "globalboosts.idle.economy.bundle.0", true);
                break;
            case Prefix + "globalboosts.economy.income.0":
                SetOwned(Prefix + "dailyoffer05", true);
                SetOwned(Prefix + "globalboosts.idle.economy.bundle.0", true);
                break;
            case "ThreeChest":
                GiveChests();
                break;
            case "Ballon":
                GameDataService.PlayerData.IsFirstBalloonReward = true;
                break;
            case Prefix + "prison.piggybank":
                if (World.Exists) CoinBlast.SetCoinBlast(World.instance.ThiefPrisonLocation, CoinBlast.CoinType.ruby, Math.Min(8, (int)item.PurchasedValue), true);
                item.hasPurchased = false;
                item.PurchasedValue = 0;
                GameDataService.PlayerData.ThiefData.ThiefsInPrison = 0;
                if (World.Exists) World.instance.PrisonControl.Recheck(true);
                break;
        }
        if (item.ProductId != "Ballon" && DataService.data.turorialState is WorldData.TurorialState.BuyNextTarget or WorldData.TurorialState.NextTargetPurchased)
            Tutorial.SetNextState();
    }

    /// <summary>Three, each for some minutes of the kingdom's income.</summary>
    private static void GiveChests()
    {
        OwnedChests.Give([Roll(), Roll(), Roll()], ChestSkin.silver, forceCoins: true);

        static double Roll()
        {
            var (least, most) = (Config.ShopChestMinMax.X, Config.ShopChestMinMax.Y);
            return Math.Max(Config.ShopChestLeastGold, DataService.data.simlpeIdleCash * (least + (most - least) * Chance.Random.NextSingle()));
        }
    }
}
