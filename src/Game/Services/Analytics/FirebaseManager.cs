namespace Brimvale;

/// <summary>Tells what happens in the game to whoever listens. Nothing waits: what can't be told now is lost.</summary>
public sealed partial class FirebaseManager : Component
{
    /// <summary>Developers who create this file in the data folder find every event in it.</summary>
    public const string EventFileName = "events.log";

    private const string PlayerKey = "BrimvalePlayerId";

    /// <summary>What happens before the start is not told.</summary>
    public static bool EventSendingReady => Runtime.Current.Services.Find<FirebaseManager>() != null;

    /// <summary>The log hears now that a listener failed.</summary>
    internal static bool IsTellingFailure
    {
        get => Device.Current.IsTellingFailure;
        private set => Device.Current.IsTellingFailure = value;
    }

    internal static AnalyticsSinks Sinks => Runtime.Current.Services.Get<AnalyticsSinks>();

    public static SceneObject Build() => new("Analytics", new FirebaseManager());

    protected override void OnCreated()
    {
        var file = Path.Combine(Runtime.Current.Options.DataFolder, EventFileName);
        if (File.Exists(file)) Runtime.Current.Services.Set(AnalyticsSinks.To(file));
        Runtime.Current.Services.Set(this);
    }

    public static void SetCustomEvent(string eventName, params EventParameter[] parameters)
    {
        if (!EventSendingReady) return;
        var sinks = Sinks;
        EventParameter[] tagged = [new(PlayerKey, _12TraitsService.GetPlayerId()), .. parameters];
        Send(sinks.Attribution, eventName, tagged);
        // The social network takes no dots, and those after it get the name as it did.
        if (sinks.SocialNetwork != null) eventName = eventName.Replace('.', '_');
        Send(sinks.SocialNetwork, eventName, tagged);
        Send(sinks.Analytics, eventName, tagged);
        Send(sinks.Engine, eventName, tagged);
    }

    internal static void Send(IAnalyticsSink? sink, string eventName, params EventParameter[] parameters)
    {
        try
        {
            sink?.Send(eventName, parameters);
        }
        catch (Exception failure)
        {
            IsTellingFailure = true;
            Log.Error($"The event {eventName} was not told: {failure.Message}", failure);
            IsTellingFailure = false;
        }
    }
}

public sealed partial class Device
{
    internal bool IsTellingFailure;
}
