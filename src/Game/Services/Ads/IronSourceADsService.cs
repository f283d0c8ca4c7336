namespace Brimvale;

/// <summary>
/// Films that the player watches for a reward. Whoever asks hears exactly once how it ended: true when the film was seen, false
/// when it was broken off, failed, or none was there.
/// </summary>
public static class IronSourceADsService
{
    public const string DefaultPlacement = "DefaultRewardedVideo";

    [ThreadStatic]
    private static FilmProvider? _provider;

    [ThreadStatic]
    private static IPopUp? _target;

    [ThreadStatic]
    private static Action<bool>? _callback;

    [ThreadStatic]
    private static string? _placement;

    [ThreadStatic]
    private static string? _context;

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
