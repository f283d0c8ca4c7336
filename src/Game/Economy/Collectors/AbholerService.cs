namespace Brimvale;

/// <summary>The collectors' cards. All collectors wear the one in use, which decides their look, their speed and what they carry.</summary>
public static class AbholerService
{
    private const double NoPrice = 1000;

    private static ref Action? _onAbholersUpdated => ref Session.Current.AbholersUpdated;

    /// <summary>Another card is in use, or cards came or went.</summary>
    public static event Action OnAbholersUpdated { add => _onAbholersUpdated += value; remove => _onAbholersUpdated -= value; }

    private static AbholerDefinitionCollection Catalogue => GameDataService.GameConfig.AbholerDefinitionCollection;

    private static AbholerInfoCollection Cards => GameDataService.PlayerData.AbholerInfoCollection;

    public static void TriggerUpdateAbholer() => _onAbholersUpdated.Raise();

    /// <summary>The card in use.</summary>
    public static AbholerInfo? GetAbholer() => Cards.Get();

    public static bool HasAnyAbholer() => Cards.HasUsedAbholer();

    public static AbholerDefinitionConfig? GetAbholerDefinition(SerializableGuid id) => Catalogue.Get(id);

    public static AbholerDefinitionConfig? GetDefaultAbholerDefinition() => Catalogue.GetDefault();

    /// <summary>The free card.</summary>
    public static AbholerInfo? GetDefaultAbholer() => GetDefaultAbholerDefinition() is { } definition ? Cards.GetDefaultAbholer(definition.ID) : null;

    /// <summary>The cards that the player bought.</summary>
    public static List<AbholerInfo> GetAll() => Cards.GetAllPlayerPurchased();

    /// <summary>Seconds.</summary>
    public static float GetAbholerUnloadTimeSchatzkammerd() => Catalogue.AbholerUnloadTimeSchatzkammer;

    /// <summary>Makes sure that a card is in use.</summary>
    public static AbholerInfo PatchAbholer()
    {
        if (GetAbholer() is { } used) return used;
        var card = GetDefaultAbholer() ?? GenerateNewAbholer(Price.Empty, ignorePrice: true, GetDefaultAbholerDefinition())!;
        card.IsPurchasedByPlayer = false;
        card.IsUsed = true;
        return card;
    }

    /// <summary>What the player's best card carries, in percent.</summary>
    private static float Best => Cards.AbholerInfos.Count > 0 ? Cards.AbholerInfos.Max(card => card.CapacityBoost) : 0;

    /// <summary>Somebody carries more than all whom the player has.</summary>
    public static bool IsAnyForSale => Catalogue.AbholerDefinitions.Exists(collector => collector.IsForSale && collector.MaxCapa > Best);

    /// <summary>
    /// A new card: of the given kind, or one that is better than all that the player has. Nothing when there is none, or when the price
    /// can't be paid.
    /// </summary>
    public static AbholerInfo? GenerateNewAbholer(Price price, bool ignorePrice, AbholerDefinitionConfig? template)
    {
        var best = template == null ? Best : 0;
        template ??= Catalogue.GetRandomAbholer(Cards.PriceStack, best);
        if (template == null) return null;
        if (!ignorePrice && !CurrenciesService.Purchase(price)) return null;
        var card = Cards.CreateAbholer();
        card.AbholerDefinitionID = template.ID;
        card.CapacityBoost = template.GetCapacityAbove(best);
        card.PurchasedAmount = price.Amount;
        card.PurchasedCurrency = price.Type;
        card.IsPurchasedByPlayer = true;
        if (!ignorePrice) CalculateGoldPrice();
        return card;
    }

    public static void UseAbholer(AbholerInfo card)
    {
        if (GetAbholer() is { } old) old.IsUsed = false;
        if (GetAbholerDefinition(card.AbholerDefinitionID) is { } definition) FirebaseManager.OnAbholerUser(definition);
        card.IsUsed = true;
        TriggerUpdateAbholer();
    }

    /// <summary>Takes a card back for what its record says was paid.</summary>
    public static bool SellAbholer(AbholerInfo card)
    {
        if (!Cards.Remove(card.ID)) return false;
        if (GetAbholerDefinition(card.AbholerDefinitionID) is { } definition) FirebaseManager.OnAbholerSell(definition);
        CurrenciesService.Reward(card.Price, true);
        return true;
    }

    public static double GetNewAbholerPrice(CurrencyType currency) => currency switch
    {
        CurrencyType.Gold => Cards.CurrentAbholerPrice,
        CurrencyType.Diamonds => Catalogue.AbholerPriceDiamonds,
        _ => NoPrice,
    };

    /// <summary>Nothing until the tutorial lets the player buy cards, and once he has the best.</summary>
    public static Price? GetNewAbholerCashPrice() =>
        DataService.data.turorialState > WorldData.TurorialState.BuildNewWheatParcel && IsAnyForSale ? new(GetNewAbholerPrice(CurrencyType.Gold), CurrencyType.Gold) : null;

    /// <summary>While the kingdom earns nothing by itself the old price stays: cards are never free.</summary>
    private static void CalculateGoldPrice()
    {
        Cards.PriceStack++;
        if (CurrenciesService.PriceOfACard() is > 0 and var price) Cards.CurrentAbholerPrice = price;
    }
}

public sealed partial class Session
{
    internal Action? AbholersUpdated;
}
