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

    /// <summary>When all is researched.</summary>
    public float MaxAttack => Attack + BoostResearchService.GetMaxEffectPower(DPSResearchType);

    /// <summary>Seconds, with research.</summary>
    public float FinalBoostDuration =>
        (1 + Power(BoostResearchType.SpecialFightersDPSBoostTimeIncrease) + Power(AttackTimeResearchType)) * Seconds(BoostDuration);

    /// <summary>Seconds, with research.</summary>
    public float FinalCooldownDuration => CooldownAt(
        (1 - Power(BoostResearchType.SpecialFightersDPSCoolDownDecrease)) * Power(CooldownTimeResearchType),
        (1 - BoostResearchService.GetMaxEffectPower(BoostResearchType.SpecialFightersDPSCoolDownDecrease))
            * BoostResearchService.GetMaxEffectPower(CooldownTimeResearchType));

    /// <summary>Seconds, with the fighter's own research only.</summary>
    public float FinalCooldownDurationWithGlobalBoost =>
        CooldownAt(Power(CooldownTimeResearchType), BoostResearchService.GetMaxEffectPower(CooldownTimeResearchType));

    /// <summary>From the whole cool-down, nothing researched, straight down to its part <paramref name="most"/>.</summary>
    private float CooldownAt(float done, float most)
    {
        if (most == 0) most = 1;
        double full = Seconds(CooldownDuration);
        return (float)(full + Math.Clamp(done / most, 0, 1) * (full * most - full));
    }

    private static float Power(BoostResearchType type) => BoostResearchService.GetEffectPower(type, 0);

    private static float Seconds(TimeSpan time) => (float)time.TotalSeconds;
}
