using System.Collections;
using System.Text.Json.Serialization.Metadata;

namespace Brimvale;

/// <summary>A date that may lie ahead: something ends or comes back then. All others tell what has happened.</summary>
[AttributeUsage(AttributeTargets.Property)]
public sealed class DeadlineAttribute : Attribute;

/// <summary>
/// Mends what a wrong clock wrote that was put right since. Nothing in a save happened later than now, and what began in the future
/// ends as much earlier. A clock that starts from nothing, for its battery is empty, tells of years before the game: what was saved by
/// it happened just now.
/// </summary>
public static class SavedDates
{
    /// <summary>The game is no older.</summary>
    private static readonly DateTime first = new(2026, 12, 1, 0, 0, 0, DateTimeKind.Utc);

    public static void Mend(PlayerData save, DateTime now)
    {
        var left = save.CurrentWorld.lastSessionDate;
        Mend(save, now, IsTooEarly(left) && now >= first ? now - left : TimeSpan.Zero);
    }

    /// <param name="record">Any part of a save; all that it holds is looked through.</param>
    /// <param name="late">How late the clock was that wrote dates before the game.</param>
    private static void Mend(object? record, DateTime now, TimeSpan late)
    {
        if (record is null or string or ValueType) return;
        if (record is IEnumerable items)
        {
            foreach (var item in items) Mend(item, now, late);
            return;
        }
        var members = RecordJson.Known.GetTypeInfo(record.GetType()).Properties.Where(member => member is { Get: not null, Set: not null }).ToArray();
        if (late > TimeSpan.Zero)
            foreach (var member in members)
                if (ReadDate(member.Get!(record)) is { } early && IsTooEarly(early)) Write(member, record, early + late);
        var ahead = GetLead(record, members, now);
        foreach (var member in members)
        {
            if (member.Get!(record) is not { } value) continue;
            if (ReadDate(value) is not { } date) Mend(value, now, late);
            else if (IsDeadline(member) && ahead > TimeSpan.Zero && date.Ticks > ahead.Ticks) Write(member, record, date - ahead);
            else if (!IsDeadline(member) && date > now) Write(member, record, now);
        }
    }

    /// <summary>How far ahead the record was written.</summary>
    private static TimeSpan GetLead(object record, JsonPropertyInfo[] members, DateTime now)
    {
        // A booster that rests has ended its run, whatever its record says.
        var latest = record is BoosterPlayerData { IsInCooldownState: true } booster ? (DateTime)booster.EnteredCooldownTime : now;
        foreach (var member in members)
            if (!IsDeadline(member) && ReadDate(member.Get!(record)) is { } date && date > latest) latest = date;
        return Spans.Between(now, latest);
    }

    private static bool IsTooEarly(DateTime date) => date.Ticks > 0 && date < first;

    private static bool IsDeadline(JsonPropertyInfo member) => member.AttributeProvider?.IsDefined(typeof(DeadlineAttribute), true) == true;

    private static DateTime? ReadDate(object? value) => value switch
    {
        DateTime date => date,
        SerializableDatetime date => date,
        _ => null,
    };

    private static void Write(JsonPropertyInfo member, object record, DateTime date) =>
        member.Set!(record, member.PropertyType == typeof(DateTime) ? date : new SerializableDatetime { dateTime = date });
}
