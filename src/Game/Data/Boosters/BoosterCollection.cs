namespace Brimvale.DTO;

public sealed class BoosterCollection
{
    public List<BoosterConfig> BoosterConfigs { get; set; } = null!;
    public Picture MegaBoosterSpecialIcon { get; set; }

    public BoosterConfig? Get(SerializableGuid id) => BoosterConfigs.Find(booster => booster.ID == id);

    /// <summary>Goes along to another kingdom, as do boosters that nobody knows any more.</summary>
    public bool Travels(BoosterPlayerData booster) => Get(booster.BoosterId) is not { AllowNextPrestige: false };

    public bool Has(SerializableGuid id) => Get(id) != null;

    public List<BoosterConfig> Get(BoosterType type) => BoosterConfigs.FindAll(booster => booster.BoosterType == type);

    public BoosterConfig? GetByProductStore(string? productStoreId) => BoosterConfigs.Find(booster =>
        string.Equals(booster.ProductStoreId, productStoreId, StringComparison.OrdinalIgnoreCase));

    public BoosterConfig? GetByName(string? name) =>
        BoosterConfigs.Find(booster => string.Equals(booster.Name, name, StringComparison.OrdinalIgnoreCase));
}

public sealed class BoosterConfig
{
    public string? Name { get; set; }
    public SerializableGuid ID { get; set; }
    [TextId] public string? TitleLabel { get; set; }
    /// <summary>The shop's product that grants this booster.</summary>
    [Product] public string? ProductStoreId { get; set; }
    [TextId] public string? DescLabel { get; set; }
    /// <summary>Added to the income factor while the booster runs.</summary>
    public float BoostPower { get; set; }
    public bool IsPermanent { get; set; }
    /// <summary>Starts as soon as it is granted.</summary>
    public bool AutoStart { get; set; }
    /// <summary>Its product can be bought again once the booster is over.</summary>
    public bool AllowRebuy { get; set; }
    /// <summary>Each grant is a booster of its own; otherwise grants lengthen the one that is there.</summary>
    public bool AllowMultiple { get; set; }
    /// <summary>Survives the move to another kingdom.</summary>
    public bool AllowNextPrestige { get; set; }
    /// <summary>How many further grants can lengthen one booster.</summary>
    public int MaxStackAmount { get; set; }
    public BoosterIcon BoosterIcon { get; set; }
    public BoosterType BoosterType { get; set; }
    public SerializableTimespan? BoostDuration { get; set; }
    public SerializableTimespan? CooldownDuration { get; set; }
    public Picture Icon { get; set; }
    public Picture ShineIcon { get; set; }

    /// <summary>For a grant that runs or cools down longer than the catalogue says.</summary>
    public BoosterConfig Clone()
    {
        var clone = (BoosterConfig)MemberwiseClone();
        clone.BoostDuration = BoostDuration?.Copy();
        clone.CooldownDuration = CooldownDuration?.Copy();
        return clone;
    }
}

public enum BoosterType
{
    GoldIncome,
    /// <summary>What the kingdom earned while the player was away.</summary>
    IdleIncome,
    /// <summary>No income at all.</summary>
    General,
}

public enum BoosterIcon
{
    Default,
    Crystal,
    /// <summary>Never counts as income, whatever its type.</summary>
    None,
}
