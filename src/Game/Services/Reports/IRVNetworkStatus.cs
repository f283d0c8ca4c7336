namespace Brimvale;

/// <summary>Whether what comes over the network can be had. Everything that needs it shows itself anew when that changes.</summary>
public sealed class IRVNetworkStatus : Component
{
    private const float Interval = 5;

    public enum NetState
    {
        offline,
        online,
    }

    [field: ThreadStatic]
    public static IRVNetworkStatus? instance { get; private set; }

    public NetState netState { get; private set; }

    public bool isNetVerified => netState == NetState.online;

    /// <summary>Whether the network is there; asked every few seconds.</summary>
    public required Func<bool> Check { get; init; }

    /// <summary>Starts watching, once the world is there.</summary>
    public static void Boot() => instance.Live()?.StartWatching();

    public void forceReverification() => netStatusChanged(Check() ? NetState.online : NetState.offline);

    public void netStatusChanged(NetState newState)
    {
        if (netState == newState) return;
        netState = newState;
        UI.UpdateActivatableItems(true);
    }

    protected override void OnCreated() => instance = this;

    private void StartWatching() => StartRoutine(Watch());

    private IEnumerator<Wait> Watch()
    {
        yield return Wait.EndOfFrame;
        while (true)
        {
            forceReverification();
            yield return Wait.RealSeconds(Interval);
        }
    }
}
