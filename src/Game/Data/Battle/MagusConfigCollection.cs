namespace Brimvale.DTO;

public sealed class MagusConfigCollection
{
    public List<MagusConfig> MagusConfigs { get; set; } = null!;

    public MagusConfig? Get(MagusData.Type side, int index) =>
        MagusConfigs.Find(fighter => fighter.type == side && fighter.Index == index);

    public MagusConfig? Get(SerializableGuid id) => MagusConfigs.Find(fighter => fighter.Id == id);

    /// <summary>The fighter that this research unlocks.</summary>
    public MagusConfig? Get(BoostResearchType researchType) =>
        MagusConfigs.Find(fighter => fighter.ResearchType == researchType);
}

/// <summary>A special fighter, who stands in one of two places and casts for a limited time.</summary>
public sealed class MagusConfig
{
    public SerializableGuid Id { get; set; }
    /// <summary>The place among the fighters of the same side.</summary>
    public int Index { get; set; }
    public MagusData.Type type { get; set; }
    /// <summary>The fighter's figure.</summary>
    [Figure] public string AssetRef { get; set; } = null!;
    public SerializableTimespan? BoostDuration { get; set; }
    public SerializableTimespan? CooldownDuration { get; set; }
    /// <summary>The part of the knights' damage that each spell adds.</summary>
    public float Attack { get; set; }
    public BoostResearchType ResearchType { get; set; }
    public BoostResearchType DPSResearchType { get; set; }
    public BoostResearchType AttackTimeResearchType { get; set; }
    public BoostResearchType CooldownTimeResearchType { get; set; }
    public SerializableGuid SpecialFighterBoosterDefId { get; set; }
    /// <summary>The entry of the knights' catalogue that stands for this fighter.</summary>
    public int KnightId { get; set; }

    /// <summary>The research that makes him better.</summary>
    public BoostResearchType[] Improvements => [DPSResearchType, AttackTimeResearchType, CooldownTimeResearchType];

    /// <summary>The player has him. Research decides, and nothing else.</summary>
    public bool IsHired => BoostResearchService.Get(ResearchType)?.GetTier(0) is { } tier
        && BoostResearchService.GetBoostResearchProgress(ResearchType, tier.TierIndex, tier.IsEpic).IsCompleted(tier);

    /// <summary>What general research does to all fighters' spells.</summary>
    public static float GeneralPower => BoostResearchService.GetEffectPower(BoostResearchType.SpecialFightersDPSIncrease, 1);

    /// <summary>The part of the others' damage that he adds while he strikes.</summary>
    public float Power => FinalAttack * GeneralPower;

    /// <summary>With the fighter's own research.</summary>
    public float FinalAttack => Attack + PowerOf(DPSResearchType);

    /// <summary>Seconds, before research.</summary>
    public float BaseBoostDuration => Seconds(BoostDuration);

    /// <summary>Seconds, with research.</summary>
    public float FinalBoostDuration =>
        (1 + PowerOf(BoostResearchType.SpecialFightersDPSBoostTimeIncrease) + PowerOf(AttackTimeResearchType)) * BaseBoostDuration;

    /// <summary>Seconds, with research.</summary>
    public float FinalCooldownDuration =>
        (1 - PowerOf(BoostResearchType.SpecialFightersDPSCoolDownDecrease)) * (1 - PowerOf(CooldownTimeResearchType)) * Seconds(CooldownDuration);

    private static float PowerOf(BoostResearchType type) => BoostResearchService.GetEffectPower(type, 0);

    private static float Seconds(TimeSpan time) => (float)time.TotalSeconds;
}
