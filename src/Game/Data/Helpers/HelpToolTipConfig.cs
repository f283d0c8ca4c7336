using System.Text.Json.Serialization;

namespace Brimvale.DTO;

public sealed class HelpToolTipsCollection
{
    public List<HelpToolTipConfig> ToolTips { get; set; } = null!;

    public HelpToolTipConfig? Get(SerializableGuid id) => ToolTips.Find(tip => tip.ID == id);
}

/// <summary>A bubble that points at a better move; its class says when.</summary>
[JsonPolymorphic(TypeDiscriminatorPropertyName = "Kind")]
[JsonDerivedType(typeof(HelpToolTipFieldOutputConfig), "FieldOutput")]
[JsonDerivedType(typeof(HelpToolTipFieldLevelUpConfig), "FieldLevelUp")]
[JsonDerivedType(typeof(HelpToolTipOneTimeConfig), "OneTime")]
[JsonDerivedType(typeof(HelpToolTipBuyKnightsConfig), "BuyKnights")]
[JsonDerivedType(typeof(HelpToolTipBuySpecialFighterConfig), "BuySpecialFighter")]
[JsonDerivedType(typeof(HelpToolTipDefaultManagerCooldownConfig), "DefaultManagerCooldown")]
public class HelpToolTipConfig
{
    public SerializableGuid ID { get; set; }
    [TextId] public string TextKey { get; set; } = null!;
    /// <summary>How long a dismissed tip stays away.</summary>
    public SerializableTimespan RecheckTime { get; set; } = null!;
}

/// <summary>A field earns more than the collectors carry away.</summary>
public sealed class HelpToolTipFieldOutputConfig : HelpToolTipConfig
{
    /// <summary>Set to the field in question whenever the tip applies.</summary>
    public int ParcelId { get; set; }
    public SerializableTimespan CreditsFullInTime { get; set; } = null!;
}

/// <summary>A field's level lags behind.</summary>
public sealed class HelpToolTipFieldLevelUpConfig : HelpToolTipConfig
{
    /// <summary>Set to the field in question whenever the tip applies.</summary>
    public int ParcelId { get; set; }
    public int PreviousLevelDiff { get; set; }
    public SerializableTimespan ParcelAliveTime { get; set; } = null!;
}

public sealed class HelpToolTipOneTimeConfig : HelpToolTipConfig
{
    public WorldData.TurorialState AfterTutorial { get; set; }
}

/// <summary>There is gold for this many knights.</summary>
public sealed class HelpToolTipBuyKnightsConfig : HelpToolTipConfig
{
    public int KnightCashAmount { get; set; }
}

/// <summary>A boss stands who is too hard without magic.</summary>
public sealed class HelpToolTipBuySpecialFighterConfig : HelpToolTipConfig
{
    public int AmountTriesBossLost { get; set; }
    public SerializableTimespan TimeNeededToBeatTheBoss { get; set; } = null!;
    /// <summary>Set to the fighter on offer whenever the tip applies.</summary>
    public string? SpecialFighter { get; set; }
}

public sealed class HelpToolTipDefaultManagerCooldownConfig : HelpToolTipConfig;
