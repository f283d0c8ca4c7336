namespace Brimvale.DTO;

/// <summary>The collectors that carry the gold from the fields to the bank.</summary>
public sealed class AbholerDefinitionCollection : IAuthored
{
    public SerializableVersion Version { get; set; }
    public List<AbholerDefinitionConfig> AbholerDefinitions { get; set; } = null!;
    /// <summary>How often a capacity step comes up, by its place in the list from 0 to 1.</summary>
    public Curve AbholerStepsRarity { get; set; } = null!;
    public float AbholerPriceDiamonds { get; set; }
    public float AbholerGoldPriceStart { get; set; }
    /// <summary>Seconds.</summary>
    public float AbholerUnloadTimeSchatzkammer { get; set; }

    public AbholerDefinitionConfig? Get(SerializableGuid id) => AbholerDefinitions.Find(collector => collector.ID == id);

    public AbholerDefinitionConfig? GetDefault() => AbholerDefinitions.Find(collector => collector.IsDefault);

    public AbholerDefinitionConfig GetLast() => AbholerDefinitions[^1];

    /// <summary>The collectors on offer to a player who has bought so many.</summary>
    public List<AbholerDefinitionConfig> GetUnlocked(int purchaseCount) => AbholerDefinitions.FindAll(collector =>
        collector.IsForSale && collector.OfferRange.X <= purchaseCount && collector.OfferRange.Y >= purchaseCount);

    /// <summary>The collector that the next purchase brings; any that is for sale when none is on offer.</summary>
    public AbholerDefinitionConfig GetRandomAbholer(int priceStack)
    {
        var offer = GetUnlocked(priceStack);
        if (offer.Count == 0) offer = AbholerDefinitions.FindAll(collector => collector.IsForSale);
        return offer.Find(collector => collector.OfferForce == priceStack) ?? offer[Chance.Random.Next(offer.Count)];
    }

    void IAuthored.Complete()
    {
        foreach (var collector in AbholerDefinitions) collector.StepsRarity = AbholerStepsRarity;
    }
}
