using System.Collections;
using System.Text.Json.Serialization.Metadata;

namespace Brimvale;

/// <summary>A date that may lie ahead: something ends or comes back then. All others tell what has happened.</summary>
[AttributeUsage(AttributeTargets.Property)]
public sealed class DeadlineAttribute : Attribute;

/// <summary>
/// Mends what a clock wrote that ran ahead and was put right since. Nothing in a save happened later than now, and what began in
/// the future ends as much earlier.
/// </summary>
public static class FutureDates
{
    /// <param name="record">Any part of a save; all that it holds is looked through.</param>
    public static void BringBack(object? record, DateTime now)
    {
        if (record is null or string or ValueType) return;
        if (record is IEnumerable items)
        {
            foreach (var item in items) BringBack(item, now);
            return;
        }
        var members = RecordJson.Known.GetTypeInfo(record.GetType()).Properties.Where(member => member is { Get: not null, Set: not null }).ToArray();
        var ahead = GetLead(record, members, now);
        foreach (var member in members)
        {
            if (member.Get!(record) is not { } value) continue;
            if (ReadDate(value) is not { } date) BringBack(value, now);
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
