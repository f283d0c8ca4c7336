using System.Text.Json.Serialization;

namespace Brimvale.DTO;

/// <summary>One condition of an achievement; its class says which.</summary>
[JsonPolymorphic(TypeDiscriminatorPropertyName = "Kind")]
[JsonDerivedType(typeof(AchievementDPSSlotConfig), "DPS")]
[JsonDerivedType(typeof(AchievementCalenderConfig), "Calendar")]
[JsonDerivedType(typeof(AchievementResourceConfig), "Resource")]
[JsonDerivedType(typeof(AchievementKnightConfig), "Knight")]
[JsonDerivedType(typeof(AchievementFieldConfig), "Field")]
[JsonDerivedType(typeof(AchievementIdleCashConfig), "IdleCash")]
public class AchievementSlotConfig
{
    public int SlotIndex { get; set; }
}

public sealed class AchievementDPSSlotConfig : AchievementSlotConfig
{
    public float NeededDPS { get; set; }
}

public sealed class AchievementCalenderConfig : AchievementSlotConfig
{
    public int LastSessionDaysAmount { get; set; }
}

public sealed class AchievementResourceConfig : AchievementSlotConfig
{
    /// <summary>The title shows the text "Resource_" + this.</summary>
    public string ResourceType { get; set; } = null!;
    public ParcelDefinitionResource ResourceDef { get; set; }
}

public sealed class AchievementKnightConfig : AchievementSlotConfig
{
    public int KnightId { get; set; }
}

public sealed class AchievementFieldConfig : AchievementSlotConfig
{
    public int FieldId { get; set; }
}

/// <summary>Complete when the idle income opens the next kingdom.</summary>
public sealed class AchievementIdleCashConfig : AchievementSlotConfig;
