using System.Net.NetworkInformation;

namespace Brimvale;

/// <summary>Whether films can be had. Everything that offers one shows itself anew when that changes.</summary>
public sealed class IRVNetworkStatus : Component
{
    private const float Interval = 5;

    public enum NetState
    {
        offline,
        online,
    }

    public static IRVNetworkStatus? instance
    {
        get => Session.Current.NetworkStatus;
        private set => Session.Current.NetworkStatus = value;
    }

    public NetState netState { get; private set; } = NetState.online;

    public static SceneObject Build() => new("Network", new IRVNetworkStatus());

    public void forceReverification() =>
        netStatusChanged(!IronSourceADsService.Provider.NeedsNetwork || NetworkInterface.GetIsNetworkAvailable() ? NetState.online : NetState.offline);

    public void netStatusChanged(NetState newState)
    {
        if (netState == newState) return;
        netState = newState;
        News.Tell();
    }

    protected override void OnCreated() => instance = this;

    protected override void OnDestroyed()
    {
        if (instance == this) instance = null;
    }

    protected override void OnStarted() => StartRoutine(Watch());

    private IEnumerator<Wait> Watch()
    {
        while (true)
        {
            forceReverification();
            yield return Wait.RealSeconds(Interval);
        }
    }
}

public sealed partial class Session
{
    internal IRVNetworkStatus? NetworkStatus;
}
