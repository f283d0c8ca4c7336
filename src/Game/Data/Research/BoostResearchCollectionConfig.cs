using System.Text.Json.Serialization;

namespace Brimvale.DTO;

/// <summary>What the research lab sells.</summary>
public sealed class BoostResearchCollectionConfig
{
    public List<BoostResearchItemConfig> ResearchConfigs { get; set; } = null!;
    public List<BoostResearchTierConfig> ResearchTiers { get; set; } = null!;
    public SerializableVersion BoostResearchVersion { get; set; }

    public BoostResearchItemConfig? Get(BoostResearchType type) => ResearchConfigs.Find(type, static (item, type) => item.ResearchType == type);

    public BoostResearchItemConfig? Get(SerializableGuid itemId) => ResearchConfigs.Find(item => item.ItemID == itemId);

    public BoostResearchItemConfig? Get(BoostResearchType type, Predicate<BoostResearchItemConfig> condition) =>
        ResearchConfigs.Find((type, condition), static (item, wanted) => item.ResearchType == wanted.type && wanted.condition(item));

    public List<BoostResearchItemConfig> GetAll(BoostResearchType type) =>
        ResearchConfigs.FindAll(item => item.ResearchType == type);

    public BoostResearchItemConfig? GetResourceUnlock(ParcelDefinitionResource resource) =>
        ResearchConfigs.Find(item => item is BoostResearchResourceConfig unlock && unlock.Resource == resource);

    public BoostResearchTierConfig? GetTier(int index) => ResearchTiers.Find(tier => tier.TierIndex == index);
}

/// <summary>A floor of the lab: its items are for sale once the player has bought so many clicks in all.</summary>
public sealed class BoostResearchTierConfig
{
    public SerializableGuid ID { get; set; }
    public int TierIndex { get; set; }
    public int MinUnlockAmount { get; set; }
    public int MinUnlockAmountEpic { get; set; }
}

[JsonPolymorphic(TypeDiscriminatorPropertyName = "Kind")]
[JsonDerivedType(typeof(BoostResearchItemConfig))]
[JsonDerivedType(typeof(BoostResearchParcelConfig), "Parcel")]
[JsonDerivedType(typeof(BoostResearchResourceConfig), "Resource")]
public class BoostResearchItemConfig
{
    public SerializableGuid ItemID { get; set; }
    public List<BoostResearchTierItem> Tiers { get; set; } = null!;
    public BoostResearchType ResearchType { get; set; }
    [TextId] public string TitleKey { get; set; } = null!;
    [TextId] public string DescKey { get; set; } = null!;
    [TextId] public string StatusKey { get; set; } = null!;
    public Picture ItemSprite { get; set; }
    /// <summary>Another item that must be complete before this one shows.</summary>
    public SerializableGuid ConditionCompleteRefId { get; set; }
    public bool IsHidden { get; set; }

    /// <summary>By its place in the list.</summary>
    public BoostResearchTierItem? GetTier(int index) => Tiers.ElementAtOrDefault(index);

    /// <summary>By its floor of the lab.</summary>
    public BoostResearchTierItem? FindTier(int tierIndex)
    {
        foreach (var tier in Tiers)
            if (tier.TierIndex == tierIndex) return tier;
        return null;
    }
}

/// <summary>Improves one field only.</summary>
public sealed class BoostResearchParcelConfig : BoostResearchItemConfig
{
    public int ParcelID { get; set; }
}

/// <summary>Unlocks a kind of field.</summary>
public sealed class BoostResearchResourceConfig : BoostResearchItemConfig
{
    public ParcelDefinitionResource Resource { get; set; }
}
