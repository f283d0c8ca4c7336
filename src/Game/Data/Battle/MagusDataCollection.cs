namespace Brimvale.DTO;

/// <summary>The special fighters of a kingdom, and who stands in the two places.</summary>
public sealed class MagusDataCollection
{
    public SerializableVersion Version { get; set; }
    public List<MagusData> MagusDatas { get; set; } = null!;
    public SerializableGuid LeftSpecialfighter { get; set; }
    public SerializableGuid RightSpecialfighter { get; set; }

    public MagusData? Get(MagusData.Type side) => MagusDatas.Find(fighter => fighter.type == side);

    public MagusData? Get(SerializableGuid id) => MagusDatas.Find(fighter => fighter.SpecialFighterId == id);

    public MagusDataCollection Clone()
    {
        var clone = (MagusDataCollection)MemberwiseClone();
        clone.MagusDatas = MagusDatas.ConvertAll(fighter => fighter.Clone());
        return clone;
    }

    public void Clear()
    {
        MagusDatas.Clear();
        LeftSpecialfighter = default;
        RightSpecialfighter = default;
    }
}

public sealed class MagusData
{
    public enum Type
    {
        /// <summary>The druid's side.</summary>
        right,
        /// <summary>The wizard's side.</summary>
        left,
    }

    public enum State
    {
        inactive,
        available,
        /// <summary>Casting in a fight.</summary>
        magic,
        active,
        pause,
        /// <summary>Boosted without a fight, or cooling down.</summary>
        blocked,
    }

    public Type type { get; set; }
    public State state { get; set; }
    /// <summary>Seconds, before research.</summary>
    public float boosterTime { get; set; }
    public SerializableDatetime? LastActiveTime { get; set; }
    public float startBoosterTime { get; set; }
    public float powerFactor { get; set; }
    /// <summary>Diamonds for a boost.</summary>
    public int supercashPrice { get; set; }
    public int startParcelID { get; set; }
    public float CooldownDecrease { get; set; }
    public float BoostTimeIncrease { get; set; }
    public bool HasUnlocked { get; set; }
    public int MagusIndex { get; set; }
    /// <summary>Empty while the fighter has no booster.</summary>
    public SerializableGuid BoosterInstanceId { get; set; }
    public SerializableGuid SpecialFighterId { get; set; }
    public SerializableDatetime? BoostStartTime { get; set; }
    [Deadline] public SerializableDatetime? BoostStopTime { get; set; }
    [Deadline] public SerializableDatetime? CooldownTime { get; set; }
    [Deadline] public SerializableDatetime? CooldownEndTime { get; set; }
    public BoostState BoostRunningState { get; set; }

    /// <summary>The fighter goes to another kingdom without its booster: it gets a new one there.</summary>
    public MagusData Clone() => new()
    {
        type = type,
        state = state,
        boosterTime = boosterTime,
        LastActiveTime = LastActiveTime?.Copy(),
        startBoosterTime = startBoosterTime,
        powerFactor = powerFactor,
        supercashPrice = supercashPrice,
        startParcelID = startParcelID,
        HasUnlocked = HasUnlocked,
        SpecialFighterId = SpecialFighterId,
        BoostRunningState = BoostRunningState,
    };
}

public enum BoostState
{
    None,
    Running,
    Paused,
    Cooldown,
}
