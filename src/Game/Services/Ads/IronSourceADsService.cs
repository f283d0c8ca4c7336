namespace Brimvale;

/// <summary>
/// Films that the player watches for a reward. Whoever asks hears exactly once how it ended: true when the film was seen, false
/// when it was broken off, failed, or none was there.
/// </summary>
public static class IronSourceADsService
{
    public const string DefaultPlacement = "DefaultRewardedVideo";

    private static ref FilmProvider? _provider => ref Device.Current.Films;

    private static ref FilmAsker? _asker => ref Session.Current.FilmAsker;

    private static ref string? _placement => ref Session.Current.FilmPlacement;

    private static ref string? _context => ref Session.Current.FilmContext;

    public static bool IsRewardVideoAvailable => Provider.IsReady;

    public static FilmProvider Provider
    {
        get => _provider ?? Connect(new TravellingPlayers());
        set => Connect(value);
    }

    /// <summary>Players who bought the game free of films get the reward at once, unless the film itself is what they asked for.</summary>
    public static void StartAd(IPopUp? target, string placement, string context, Action<bool>? callback = null, bool forceAd = false)
    {
        var asker = new FilmAsker(target, callback);
        if (ShopPlayerDataService.IsAdFree() && !forceAd)
        {
            asker.Hear(true);
            return;
        }
        ScaleNetworkService.OnAdRequest();
        if (!Provider.IsReady)
        {
            // Somebody else may be waiting for the film that runs.
            FirebaseManager.TrackNoAd(context);
            asker.HearFailure();
            return;
        }
        (_asker, _placement, _context) = (asker, placement, context);
        UI.videoPlayerIsOpen = UI.adIsOpen = true;
        SoundFX.SetVolume(0);
        ScaleNetworkService.OnAdStart();
        FirebaseManager.TrackAdStart(placement, context);
        Provider.Show(placement);
    }

    private static FilmProvider Connect(FilmProvider provider)
    {
        _provider = provider;
        provider.Rewarded += OnRewarded;
        provider.Closed += OnClosed;
        provider.Failed += OnFailed;
        return provider;
    }

    private static void OnRewarded(string placement)
    {
        FirebaseManager.TrackAdComplete(placement, _context ?? "");
        FirebaseManager.AppsFlyer_RV_finish(placement);
        FirebaseManager.FB_rewardedshown();
        ScaleNetworkService.OnAdEnd();
        _placement = null;
        End()?.Hear(true);
    }

    private static void OnClosed()
    {
        UI.adIsOpen = false;
        if (_placement is { } unseen) FirebaseManager.TrackAdSkipped(unseen);
        _placement = null;
        End()?.Hear(false);
    }

    private static void OnFailed(string error)
    {
        UI.adIsOpen = false;
        _placement = null;
        FirebaseManager.TrackAdError(error);
        End()?.HearFailure();
    }

    /// <summary>Who waited for the film. His answer may be to ask for the next one, so everything is cleared before.</summary>
    private static FilmAsker? End()
    {
        var asker = _asker;
        _asker = null;
        UI.videoPlayerIsOpen = false;
        SoundFX.RestoreVolume();
        return asker;
    }
}

/// <summary>Waits for a film: the popup that asked for it, or whoever else wants to hear of its end.</summary>
internal sealed record FilmAsker(IPopUp? Target, Action<bool>? Callback)
{
    public void Hear(bool wasSeen)
    {
        if (Target is not Component { IsDestroyed: true }) Target?.OnVideoComplete(wasSeen);
        Callback?.Invoke(wasSeen);
    }

    public void HearFailure()
    {
        Hear(false);
        (Target as Popup).Live()?.OnVideoError();
    }
}

public sealed partial class Device
{
    internal FilmProvider? Films;
}

public sealed partial class Session
{
    internal FilmAsker? FilmAsker;
    internal string? FilmPlacement;
    internal string? FilmContext;
}
