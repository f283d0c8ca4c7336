namespace Brimvale.DTO;

public sealed class AbholerInfoCollection
{
    public SerializableVersion Version { get; set; }
    public List<AbholerInfo> AbholerInfos { get; set; } = null!;
    public double CurrentAbholerPrice { get; set; }
    /// <summary>Collectors bought since the prices last started anew.</summary>
    public int PriceStack { get; set; }

    public AbholerInfo? Get(SerializableGuid id) => AbholerInfos.Find(collector => collector.ID == id);

    /// <summary>The card that the collectors use.</summary>
    public AbholerInfo? Get() => AbholerInfos.Find(collector => collector.IsUsed);

    public bool HasUsedAbholer() => Get() != null;

    public AbholerInfo? GetDefault(SerializableGuid definitionId) =>
        AbholerInfos.Find(collector => collector.AbholerDefinitionID == definitionId);

    public AbholerInfo? GetDefaultAbholer(SerializableGuid definitionId) =>
        AbholerInfos.Find(collector => collector.AbholerDefinitionID == definitionId && !collector.IsPurchasedByPlayer);

    public List<AbholerInfo> GetAllPlayerPurchased() => AbholerInfos.FindAll(collector => collector.IsPurchasedByPlayer);

    public AbholerInfo CreateAbholer()
    {
        var collector = new AbholerInfo { ID = SerializableGuid.New() };
        AbholerInfos.Add(collector);
        return collector;
    }

    public bool Remove(SerializableGuid instanceId) => Get(instanceId) is { } found && AbholerInfos.Remove(found);

    /// <summary>Follows a newer catalogue; a price lost in a kingdom change starts anew.</summary>
    public void Patch(AbholerDefinitionCollection catalogue)
    {
        if (catalogue.Version > Version)
        {
            PriceStack = 0;
            CurrentAbholerPrice = catalogue.AbholerGoldPriceStart;
            NormalizeNotUsedAbholer(catalogue);
        }
        if (CurrentAbholerPrice is not > 0) CurrentAbholerPrice = catalogue.AbholerGoldPriceStart;
        Version = catalogue.Version;
    }

    /// <summary>Collectors that are no longer for sale keep no boost that today's rolls can't give.</summary>
    public void NormalizeNotUsedAbholer(AbholerDefinitionCollection catalogue)
    {
        foreach (var collector in AbholerInfos)
        {
            if (catalogue.Get(collector.AbholerDefinitionID) is { IsAllowed: false } definition
                && collector.CapacityBoost > definition.CapacityBoostMultiplicator)
                collector.CapacityBoost = definition.GetCapacity();
        }
    }

    public void Clear()
    {
        AbholerInfos.Clear();
        PriceStack = 0;
        CurrentAbholerPrice = 0;
    }
}

/// <summary>A collector card that the player owns.</summary>
public sealed class AbholerInfo
{
    public SerializableGuid ID { get; set; }
    public SerializableGuid AbholerDefinitionID { get; set; }
    /// <summary>Percent.</summary>
    public float CapacityBoost { get; set; }
    public bool IsUsed { get; set; }
    /// <summary>False for the free card.</summary>
    public bool IsPurchasedByPlayer { get; set; }
    public CurrencyType PurchasedCurrency { get; set; }
    public double PurchasedAmount { get; set; }

    public Price Price => new(PurchasedAmount, PurchasedCurrency);
}
