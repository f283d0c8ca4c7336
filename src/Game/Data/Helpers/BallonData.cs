namespace Brimvale.DTO;

public class BallonConfig
{
    public float CooldownTime { get; set; }
    public int UnlockByParcelAmount { get; set; }
}

public class BallonPlayerData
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
