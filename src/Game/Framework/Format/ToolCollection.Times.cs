namespace Brimvale;

/// <summary>All times that the player reads; their units are those of his language.</summary>
public static partial class ToolCollection
{
    /// <summary>A countdown: 1 d 02:03, 02:03:04, 03:04 or 04.</summary>
    public static string TimespanToShortString(TimeSpan time) => time switch
    {
        { Days: > 0 } => $"{Days(time)} {time.Hours:D2}:{time.Minutes:D2}",
        { Hours: > 0 } => $"{time.Hours:D2}:{time.Minutes:D2}:{time.Seconds:D2}",
        { Minutes: > 0 } => $"{time.Minutes:D2}:{time.Seconds:D2}",
        _ => $"{time.Seconds:D2}",
    };

    /// <summary>The largest unit alone: 1 d, 12 h, 5 min, 05 s.</summary>
    public static string TimespanToSuperShortString(TimeSpan time) => time switch
    {
        { Days: > 0 } => Days(time),
        { Hours: > 0 } => time.Hours + Unit("h"),
        { Minutes: > 0 } => time.Minutes + Unit("m"),
        _ => GetSecondsString(time.Seconds, "00"),
    };

    /// <summary>How long something takes: 1 d 2 h 3 min 4 s, without the parts that are zero.</summary>
    public static string ToReadableString(TimeSpan time, bool seconds = true, bool milliseconds = false)
    {
        var parts = new List<string>(5);
        if (time.Days != 0) parts.Add(Days(time));
        if (time.Hours != 0) parts.Add(time.Hours + Unit("h"));
        if (time.Minutes != 0) parts.Add(time.Minutes + Unit("m"));
        if (seconds && time.Seconds != 0) parts.Add(time.Seconds + Unit("s"));
        if (milliseconds && time.Milliseconds != 0) parts.Add($"{time.Milliseconds:000}ms");
        return parts.Count == 0 ? GetSecondsString(0) : string.Join(' ', parts);
    }

    /// <summary>Seconds alone, with parts of them where the format has some: 2.4 s.</summary>
    public static string GetSecondsString(double seconds, string format = "0.#") => GetDecimalString(seconds, format) + Unit("s");

    /// <summary>26:03:04, the days counted as hours.</summary>
    public static string TimespanToString(TimeSpan time) => $"{(int)time.TotalHours:D2}:{time.Minutes:D2}:{time.Seconds:D2}";

    private static string Days(TimeSpan time) => time.Days + Unit(time.Days == 1 ? "d" : "d_many", "d");

    private static string Unit(string unit) => Unit(unit, unit);

    private static string Unit(string id, string plain) => ContentData.getLabelText("Unit_" + id) is { Length: > 0 } own ? own : plain;
}
