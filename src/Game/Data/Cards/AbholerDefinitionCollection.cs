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

    /// <summary>
    /// The collector that the next purchase brings, one who can carry more than the player's best; any such that is for sale when none is
    /// on offer. Nobody when the player has the best.
    /// </summary>
    public AbholerDefinitionConfig? GetRandomAbholer(int priceStack, float best)
    {
        var offer = GetUnlocked(priceStack).FindAll(collector => collector.MaxCapa > best);
        if (offer.Count == 0) offer = AbholerDefinitions.FindAll(collector => collector.IsForSale && collector.MaxCapa > best);
        if (offer.Count == 0) return null;
        return offer.Find(collector => collector.OfferForce == priceStack) ?? offer[Chance.Random.Next(offer.Count)];
    }

    void IAuthored.Complete()
    {
        foreach (var collector in AbholerDefinitions) collector.StepsRarity = AbholerStepsRarity;
    }
}
