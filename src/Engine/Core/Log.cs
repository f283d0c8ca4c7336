using System.Runtime.CompilerServices;

namespace Brimvale.Engine;

public enum LogLevel
{
    Info,
    Warning,
    Error,
}

public sealed record LogEntry(LogLevel Level, string Message, Exception? Exception);

/// <summary>The game's log. Listeners hear entries on the thread that wrote them.</summary>
public static class Log
{
    private static readonly ConditionalWeakTable<object, object> reported = [];

    [ThreadStatic]
    private static Action<LogEntry>? _written;

    [ThreadStatic]
    private static bool _telling;

    /// <summary>What the game of this thread logs.</summary>
    public static event Action<LogEntry> Written
    {
        add => _written += value;
        remove => _written -= value;
    }

    public static void Info(string message) => Write(new LogEntry(LogLevel.Info, message, null));

    public static void Warning(string message) => Write(new LogEntry(LogLevel.Warning, message, null));

    public static void Error(string message, Exception? exception = null) => Write(new LogEntry(LogLevel.Error, message, exception));

    /// <summary>Is written the first time only for this subject.</summary>
    public static void Once(object subject, string message, LogLevel level = LogLevel.Warning, Exception? exception = null)
    {
        if (reported.TryAdd(subject, message)) Write(new LogEntry(level, message, exception));
    }

    private static void Write(LogEntry entry)
    {
        if (_telling || _written == null)
        {
            // A listener that logs would call itself; what nobody listens to goes to the console.
            if (entry.Level != LogLevel.Info) Console.Error.WriteLine($"{entry.Level}: {entry.Message}");
            return;
        }
        _telling = true;
        try
        {
            foreach (var listener in Delegate.EnumerateInvocationList(_written))
            {
                try
                {
                    listener(entry);
                }
                catch (Exception failure)
                {
                    Console.Error.WriteLine($"A log listener failed: {failure.Message}");
                }
            }
        }
        finally
        {
            _telling = false;
        }
    }
}
