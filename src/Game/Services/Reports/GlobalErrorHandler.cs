namespace Brimvale;

/// <summary>Tells the analytics of every error in the log.</summary>
public sealed class GlobalErrorHandler : Component
{
    public static SceneObject Build() => new("Errors", new GlobalErrorHandler());

    protected override void OnCreated()
    {
        Log.Written -= HandleException;
        Log.Written += HandleException;
    }

    protected override void OnDestroyed() => Log.Written -= HandleException;

    private static void HandleException(LogEntry entry)
    {
        // Who fails to hear of events won't hear of that either.
        if (entry.Level != LogLevel.Error || FirebaseManager.IsTellingFailure) return;
        FirebaseManager.SetCustomEvent("Brimvale_Exception", ("Message", entry.Message), ("Stack", entry.Exception?.StackTrace ?? ""));
    }
}
