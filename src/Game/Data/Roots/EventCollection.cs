using System.Text.Json.Serialization;

namespace Brimvale.DTO;

/// <summary>The live events, as the remote document "Events" lists them.</summary>
public sealed class EventCollection
{
    public List<EventConfig>? Events { get; set; }

    [JsonIgnore]
    public bool IsValid => Events is { Count: > 0 };

    public EventConfig? GetByName(string name) =>
        Events?.Find(item => string.Equals(item.Name, name, StringComparison.OrdinalIgnoreCase));

    public EventConfig? GetActive(DateTime now) => Events?.Find(item => item.IsActive(now));

    public bool HasActiveEvent(DateTime now) => GetActive(now) != null;
}

/// <summary>A kingdom that is open for a while, with formulas of its own.</summary>
public sealed class EventConfig
{
    [Deadline] public SerializableDatetime? StartTime { get; set; }
    [Deadline] public SerializableDatetime? EndTime { get; set; }
    public int KingdomId { get; set; }
    public string Name { get; set; } = null!;
    public FormulaContext? FormulaContext { get; set; }
    public FormulaExtensions FormulaExtensions { get; set; } = null!;
    public PrestigeConfig PrestigeConfig { get; set; } = null!;
    public string? AndroidLeaderBoardId { get; set; }
    public string? iOSLeaderBoardId { get; set; }

    /// <summary>How long it still lasts; nothing when it is over.</summary>
    public TimeSpan GetRest(DateTime now) => now < EndTime ? (DateTime)EndTime - now : TimeSpan.Zero;

    /// <summary>Both ends count.</summary>
    public bool IsActive(DateTime now) => now >= StartTime && now <= EndTime;
}
