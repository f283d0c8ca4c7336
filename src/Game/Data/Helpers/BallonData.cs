namespace Brimvale.DTO;

public sealed class BallonConfig
{
    public float CooldownTime { get; set; }
    public int UnlockByParcelAmount { get; set; }
    /// <summary>Of the kingdom's income: the gold that he brings.</summary>
    public double SecondsOfIncome { get; set; }
}

public sealed class BallonPlayerData
{
    public SerializableDatetime? StartTime { get; set; }
    public BallonState BallonState { get; set; }

    public BallonPlayerData Clone() => (BallonPlayerData)MemberwiseClone();
}

public enum BallonState
{
    inactive,
    wait,
    active,
    claimed,
}
