namespace Brimvale;

public static partial class ToolCollection
{
    /// <summary>1d 02:03, 02:03:04, 03:04 or 04; the day in the player's language.</summary>
    public static string TimespanToShortString(TimeSpan time) => time switch
    {
        { Days: > 0 } => $"{time.Days}{Brief("d")} {time.Hours:D2}:{time.Minutes:D2}",
        { Hours: > 0 } => $"{time.Hours:D2}:{time.Minutes:D2}:{time.Seconds:D2}",
        { Minutes: > 0 } => $"{time.Minutes:D2}:{time.Seconds:D2}",
        _ => $"{time.Seconds:D2}",
    };

    /// <summary>The largest unit alone, in the player's language: 1d, 12h, 5m, 05s.</summary>
    public static string TimespanToSuperShortString(TimeSpan time) => time switch
    {
        { Days: > 0 } => $"{time.Days}{Brief("d")}",
        { Hours: > 0 } => $"{time.Hours}{Brief("h")}",
        { Minutes: > 0 } => $"{time.Minutes}{Brief("m")}",
        _ => $"{time.Seconds:D2}{Brief("s")}",
    };

    /// <summary>1d 2h 3m 4s, without the parts that are zero.</summary>
    public static string ToReadableString(TimeSpan time, bool seconds = true, bool milliseconds = false) =>
        Readable(time, "d", "h", "m", seconds ? "s" : null, milliseconds ? "ms" : null);

    /// <summary>1 d 2 hr 3 min 4 sec, without the parts that are zero; in the player's language. For all that he reads.</summary>
    public static string ToReadableStringLong(TimeSpan time, bool seconds = true, bool milliseconds = false) =>
        Readable(time, Unit("d"), Unit("hr"), Unit("min"), seconds ? Unit("sec") : null, milliseconds ? " ms" : null);

    private static string Unit(string unit) => " " + (ContentData.getLabelText("Unit_" + unit) is { Length: > 0 } own ? own : unit);

    private static string Brief(string unit) => ContentData.getLabelText("Brief_" + unit) is { Length: > 0 } own ? own : unit;

    /// <summary>26:03:04, the days counted as hours.</summary>
    public static string TimespanToString(TimeSpan time) => $"{(int)time.TotalHours:D2}:{time.Minutes:D2}:{time.Seconds:D2}";

    private static string Readable(TimeSpan time, string day, string hour, string minute, string? second, string? millisecond)
    {
        var parts = new List<string>(5);
        if (time.Days != 0) parts.Add(time.Days + day);
        if (time.Hours != 0) parts.Add(time.Hours + hour);
        if (time.Minutes != 0) parts.Add(time.Minutes + minute);
        if (second != null && time.Seconds != 0) parts.Add(time.Seconds + second);
        if (millisecond != null && time.Milliseconds != 0) parts.Add($"{time.Milliseconds:000}{millisecond}");
        return parts.Count == 0 ? "0" + Brief("s") : string.Join(' ', parts);
    }
}
