namespace Brimvale.DTO;

public sealed class TrommlerPlayerData
{
    public int ID { get; set; }
    public SerializableDatetime? StartTime { get; set; }
    public SerializableDatetime? StartWorkingTime { get; set; }
    public TrommlerState TrommlerState { get; set; }
    public string? WorkingOnParcel { get; set; }
    public int ParcelId { get; set; }
    public float BoostFactor { get; set; }
    public float Duration { get; set; }
    /// <summary>The next field, time and factor may be rolled: once for each activation.</summary>
    public bool AllowedToShuffleWorkData { get; set; }

    public TrommlerPlayerData Clone() => (TrommlerPlayerData)MemberwiseClone();
}

/// <summary>Records hold only inactive, wait, cooldown and active; the others are phases of the drummer on screen.</summary>
public enum TrommlerState
{
    inactive,
    wait,
    moveDown,
    load,
    moveUp,
    cooldown,
    active,
}
