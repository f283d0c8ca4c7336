namespace Brimvale;

/// <summary>
/// All that belongs to the played kingdom. Leaving the kingdom throws it away with everything in it, so nothing has to be reset.
/// Each feature declares its part at the end of its own file and reaches it through short static names.
/// </summary>
public sealed partial class Session
{
    [ThreadStatic]
    private static Session? current;

    public static Session Current => current ??= new();

    /// <summary>Forgets the kingdom that was played. Only when its scene is gone: what dies still takes its leave from the old session.</summary>
    public static void Begin()
    {
        current?.Container?.Dispose();
        current = new();
    }

    /// <summary>Works on a kingdom of its own, while the one that is played waits.</summary>
    public static T Apart<T>(Func<T> work)
    {
        var played = current;
        current = new();
        try
        {
            return work();
        }
        finally
        {
            current = played;
        }
    }
}
