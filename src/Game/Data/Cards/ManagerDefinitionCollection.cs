namespace Brimvale.DTO;

public sealed class ManagerDefinitionCollection
{
    public SerializableVersion Version { get; set; }
    public List<ManagerDefinitionConfig> ManagerDefinitions { get; set; } = null!;
    public float ManagerPriceDiamonds { get; set; }
    public Picture RunSpeedIcon { get; set; }
    public Picture LoadSpeedIcon { get; set; }
    public ManagerPrice ManagerPrice { get; set; } = null!;

    public ManagerDefinitionConfig? Get(SerializableGuid id) => ManagerDefinitions.Find(manager => manager.ID == id);

    public ManagerDefinitionConfig? GetDefault() => ManagerDefinitions.Find(manager => manager.IsDefault);

    public ManagerDefinitionConfig GetLast() => ManagerDefinitions[^1];

    /// <summary>The managers on offer to a player who has bought so many.</summary>
    public List<ManagerDefinitionConfig> GetUnlocked(int purchaseCount) => ManagerDefinitions.FindAll(manager =>
        !manager.IsDefault && manager.OfferRange.X <= purchaseCount && manager.OfferRange.Y >= purchaseCount);

    /// <summary>The manager that the next purchase brings; any that can be bought when none is on offer.</summary>
    public ManagerDefinitionConfig SelectManager(int purchaseCount)
    {
        var offer = GetUnlocked(purchaseCount);
        if (offer.Count == 0) offer = ManagerDefinitions.FindAll(manager => !manager.IsDefault);
        return offer.Find(manager => manager.OfferForce == purchaseCount) ?? offer[Chance.Random.Next(offer.Count)];
    }
}
