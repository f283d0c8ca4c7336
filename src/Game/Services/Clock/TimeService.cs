namespace Brimvale;

/// <summary>The one source of the current time for every timer of the game.</summary>
public sealed class TimeService(TimeProvider time)
{
    [ThreadStatic]
    private static TimeService? current;

    public static TimeService Current { get => current ??= new(TimeProvider.System); set => current = value; }

    public SerializableDatetime UTCTime => time.GetUtcNow().UtcDateTime;
}
