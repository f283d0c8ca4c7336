namespace Brimvale;

/// <summary>Pays and credits a <see cref="Price"/> in its own currency.</summary>
public static class CurrenciesService
{
    private static PlayerWorldData World => DataService.data;

    /// <summary>Crowns are taken without a look at how many there are: ask <see cref="CanPurchase"/> before.</summary>
    public static bool Purchase(Price price)
    {
        switch (price.Type)
        {
            case CurrencyType.Gold:
                return DataService.Buy(price.Amount);
            case CurrencyType.Diamonds:
                return DataService.BuyWithSuperCash(price.Amount);
            case CurrencyType.Crowns:
                GameDataService.PlayerData.Crowns -= ToolCollection.DoubleToBigInteger(price.Amount);
                return true;
            default:
                return false;
        }
    }

    public static bool CanPurchase(Price price) =>
        Balance(price.Type) is { } balance && ToolCollection.DoubleToBigInteger(price.Amount) <= balance;

    public static void Reward(Price price, bool ignoreQuestService = false)
    {
        switch (price.Type)
        {
            case CurrencyType.Gold:
                DataService.PayInMoney(price.Amount, ignoreQuestService);
                break;
            case CurrencyType.Diamonds:
                DataService.AddSuperCash((int)price.Amount, ignoreQuestService);
                break;
            case CurrencyType.Crowns:
                GameDataService.PlayerData.Crowns += ToolCollection.DoubleToBigInteger(price.Amount);
                InGameNotificationService.Call_OnSuperCashEarned();
                break;
        }
    }

    public static double Get(CurrencyType val) => Balance(val) is { } balance ? ToolCollection.BigIntegerToDouble(balance) : 0;

    /// <summary>The gold that a watched film is worth.</summary>
    public static double PriceOfAnAd() => World.simlpeIdleCash * GameDataService.GameConfig.RewardConfig.FilmSeconds;

    /// <summary>Gold for a new card of a field or the collectors.</summary>
    public static double PriceOfACard() => World.simlpeIdleCash * ValueLibrary.Instance!.CardPriceSeconds;

    private static BigInteger? Balance(CurrencyType currency) => currency switch
    {
        CurrencyType.Gold => World.bankBalance,
        CurrencyType.Diamonds => World.superCash,
        CurrencyType.Crowns => GameDataService.PlayerData.Crowns,
        _ => null,
    };
}
