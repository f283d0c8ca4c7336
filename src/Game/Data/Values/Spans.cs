namespace Brimvale;

/// <summary>Spans as every timer of the game reckons them.</summary>
public static class Spans
{
    /// <summary>To the whole millisecond, so that stored times stay short.</summary>
    public static TimeSpan Seconds(double seconds) =>
        TimeSpan.FromMilliseconds(Math.Round(seconds * 1000, MidpointRounding.AwayFromZero));

    /// <summary>Zero when the end lies before the start: a clock that was set back gives no negative rest.</summary>
    public static TimeSpan Between(DateTime start, DateTime end) => end > start ? end - start : TimeSpan.Zero;
}
