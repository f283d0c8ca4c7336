/*
 * Pairs the joker's tuning with the player's record of him.
 */
namespace Brimvale.DTO;

public sealed class JokerConfig
{
    public float CooldownTime { get; set; }
    public int UnlockByParcelAmount { get; set; }
    /// <summary>Of the kingdom's income: the gold that he brings.</summary>
    public double SecondsOfIncome { get; set; }
}

public sealed class JokerPlayerData
{
    public SerializableDatetime? StartTime { get; set; }
    public JokerState JokerState { get; set; }

    /// <summary>
    /// Copies member by member, so that setting a member of the copy leaves this record as it was.
    /// </summary>
    public JokerPlayerData Clone() => (JokerPlayerData)MemberwiseClone();
}

public enum JokerState
{
    inactive,
    wait,
    active,
    rest,
}
