namespace Brimvale;

/// <summary>
/// Films that the player watches for a reward. Whoever asks hears exactly once how it ended: true when the film was seen, false
/// when it was broken off, failed, or none was there.
/// </summary>
public static class IronSourceADsService
{
    public const string DefaultPlacement = "DefaultRewardedVideo";

    private static ref FilmProvider? _provider => ref Device.Current.Films;

    private static ref IPopUp? _target => ref Session.Current.FilmTarget;

    private static ref Action<bool>? _callback => ref Session.Current.FilmCallback;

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
        (_target, _callback) = (target, callback);
        if (ShopPlayerDataService.IsAdFree() && !forceAd)
        {
            UI.adIsOpen = false;
            Answer(true);
            return;
        }
        ScaleNetworkService.OnAdRequest();
        if (!Provider.IsReady)
        {
            FirebaseManager.TrackNoAd(context);
            AnswerFailure();
            return;
        }
        (_placement, _context) = (placement, context);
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
        Answer(true);
    }

    private static void OnClosed()
    {
        UI.adIsOpen = false;
        if (_placement is { } unseen) FirebaseManager.TrackAdSkipped(unseen);
        _placement = null;
        Answer(false);
    }

    private static void OnFailed(string error)
    {
        UI.adIsOpen = false;
        _placement = null;
        FirebaseManager.TrackAdError(error);
        AnswerFailure();
    }

    private static void AnswerFailure()
    {
        var popup = _target as Popup;
        Answer(false);
        popup.Live()?.OnVideoError();
    }

    // An answer may ask for the next film, so everything is cleared before it is given.
    private static void Answer(bool wasSeen)
    {
        var (target, callback) = (_target, _callback);
        (_target, _callback) = (null, null);
        UI.videoPlayerIsOpen = false;
        SoundFX.RestoreVolume();
        if (target is not Component { IsDestroyed: true }) target?.OnVideoComplete(wasSeen);
        callback?.Invoke(wasSeen);
    }
}

public sealed partial class Device
{
    internal FilmProvider? Films;
}

public sealed partial class Session
{
    internal IPopUp? FilmTarget;
    internal Action<bool>? FilmCallback;
    internal string? FilmPlacement;
    internal string? FilmContext;
}
