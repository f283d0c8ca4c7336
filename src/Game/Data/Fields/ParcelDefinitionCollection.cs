namespace Brimvale.DTO;

public sealed class ParcelDefinitionCollection : IAuthored
{
    /// <summary>When it rises, the gold price of the next card starts again.</summary>
    public SerializableVersion Version { get; set; }

    public List<ParcelDefinitionConfig> ParcelDefinitions { get; set; } = null!;
    public Curve ParcelStepsRarity { get; set; } = null!;
    public float ParcelPriceDiamonds { get; set; }
    public float ParcelGoldPriceStart { get; set; }
    public float ParcelGoldPriceIncrease { get; set; }

    /// <summary>The number of purchases after which the gold price stays.</summary>
    public int MaxPriceSteps { get; set; }

    public ParcelDefinitionConfig? Get(ParcelDefinitionResource resource) =>
        ParcelDefinitions.Find(resource, static (definition, resource) => definition.ParcelResource == resource);

    public ParcelDefinitionConfig? Get(string id) => ParcelDefinitions.Find(id, static (definition, id) => definition.ID == id);

    public ParcelDefinitionConfig? GetDefault() => ParcelDefinitions.Find(definition => definition.IsDefault);

    public ParcelDefinitionConfig GetLast() => ParcelDefinitions[^1];

    /// <summary>What can be offered to somebody who has bought so many cards.</summary>
    public List<ParcelDefinitionConfig> GetUnlocked(int count) => ParcelDefinitions.FindAll(definition =>
        definition.OfferRange.X <= count && definition.OfferRange.Y >= count && !definition.IsDefault);

    void IAuthored.Complete()
    {
        foreach (var definition in ParcelDefinitions) definition.StepsRarity = ParcelStepsRarity;
    }
}
