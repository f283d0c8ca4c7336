using System.Collections;
using System.Text.Json.Serialization.Metadata;

namespace Brimvale;

/// <summary>A date that may lie ahead: something ends or comes back then. All others tell what has happened.</summary>
[AttributeUsage(AttributeTargets.Property)]
public sealed class DeadlineAttribute : Attribute;

/// <summary>
/// Mends what a wrong clock wrote that was put right since. When the last visit lies ahead, all dates move back with it: what was begun
/// is as far as it was then. A clock that starts from nothing, for its battery is empty, tells of years before the game: what was saved
/// by it happened just now. Whatever else lies ahead happened now, too.
/// </summary>
public static class SavedDates
{
    /// <summary>The game is no older.</summary>
    private static readonly DateTime first = new(2026, 12, 1, 0, 0, 0, DateTimeKind.Utc);

    public static void Mend(PlayerData save, DateTime now)
    {
        if (save.PlayerWorldCollection.PlayerWorldDatas is not [{ lastSessionDate: var left }, ..]) return;
        Mend(save, now, left > now || (IsTooEarly(left) && now >= first) ? now - left : TimeSpan.Zero);
    }

    /// <param name="record">Any part of a save; all that it holds is looked through.</param>
    /// <param name="late">How late the clock was that wrote the save; less than nothing when it ran ahead.</param>
    private static void Mend(object? record, DateTime now, TimeSpan late)
    {
        // A festival's dates come from its calendar.
        if (record is null or string or ValueType or EventConfig) return;
        if (record is IEnumerable items)
        {
            foreach (var item in items) Mend(item, now, late);
            return;
        }
        foreach (var member in RecordJson.Known.GetTypeInfo(record.GetType()).Properties)
        {
            if (member is not { Get: { } get, Set: not null } || get(record) is not { } value) continue;
            if (ReadDate(value) is not { } date)
            {
                Mend(value, now, late);
                continue;
            }
            var mended = (late > TimeSpan.Zero ? IsTooEarly(date) : date.Ticks > -late.Ticks) ? date + late : date;
            if (mended > now && !IsDeadline(member)) mended = now;
            if (mended != date) Write(member, record, mended);
        }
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
