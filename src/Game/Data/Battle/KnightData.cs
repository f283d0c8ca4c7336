using System.Text.Json.Serialization;

namespace Brimvale.DTO;

/// <summary>A knight of a kingdom's roster; the first entry is the weapon that the player's finger swings.</summary>
public sealed class KnightData
{
    public enum State
    {
        inactive,
        /// <summary>Can be hired.</summary>
        available,
        /// <summary>Hired.</summary>
        active,
    }

    public enum Type
    {
        knight,
        finger,
    }

    public State state { get; set; }
    public Type type { get; set; }
    /// <summary>Gold for the next level; 0 for the start price.</summary>
    public double currentPrice { get; set; }
    /// <summary>Two more than the level that the player sees.</summary>
    public int levelCount { get; set; }
    /// <summary>Damage a second before research; 0 for the start damage.</summary>
    public double attack { get; set; }
    public int id { get; set; }
    public int skillCount { get; set; }
    public string? knightName { get; set; }
    public bool HasReachedLevel100Once { get; set; }
    public List<KnightSkillData> skills { get; set; } = null!;

    [JsonIgnore] public double FinalPrice => currentPrice / BoostResearchService.GetEffectPower(BoostResearchType.KnightPriceDecrease, 1);

    [JsonIgnore] public double FinalDPS => attack * BoostResearchService.GetEffectPower(BoostResearchType.KnightDPSIncrease, 1);

    public KnightData Clone()
    {
        var clone = (KnightData)MemberwiseClone();
        clone.skills = skills.ConvertAll(skill => skill.Clone());
        return clone;
    }
}

/// <summary>A skill loads for an hour; then the player claims it, and the knight hits harder for good.</summary>
public sealed class KnightSkillData
{
    public enum State
    {
        /// <summary>The knight's level is too low.</summary>
        inactive,
        /// <summary>Can be loaded.</summary>
        active,
        loading,
        /// <summary>Can be claimed.</summary>
        available,
        claimed,
    }

    public State state { get; set; }
    public int startLevel { get; set; }
    /// <summary>Gold.</summary>
    public double price { get; set; }
    /// <summary>Diamonds for not waiting.</summary>
    public int supercashPrice { get; set; }
    public float countdownTime { get; set; }
    public DateTime lastSessionDate { get; set; }
    public SerializableDatetime? StartTime { get; set; }
    [Deadline] public SerializableDatetime? EndTime { get; set; }
    /// <summary>What research adds to the end time: zero or less.</summary>
    public float DecreaseSeconds { get; set; }

    public SerializableDatetime? FinalEndTime =>
        EndTime is null or { IsEmpty: true } ? EndTime : End;

    /// <summary>The same for who asks in each frame: no new object. There must be an end time.</summary>
    internal DateTime End => EndTime!.dateTime + Spans.Seconds(DecreaseSeconds);

    /// <summary>The copy has dates of its own and no help from research yet.</summary>
    public KnightSkillData Clone()
    {
        var clone = (KnightSkillData)MemberwiseClone();
        clone.StartTime = StartTime?.Copy();
        clone.EndTime = EndTime?.Copy();
        clone.DecreaseSeconds = 0;
        return clone;
    }
}
