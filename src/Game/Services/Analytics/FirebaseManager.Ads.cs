namespace Brimvale;

public sealed partial class FirebaseManager
{
    public static void TrackAdStart(string placementID, string context) =>
        SetCustomEvent("ADStart", ("PlacementID", placementID), ("Context", context));

    public static void TrackAdComplete(string placementID, string context)
    {
        SetCustomEvent("AdComplete_allAds", ("placementID", placementID), ("context", context));
        CountAndHandleEvent();
    }

    public static void TrackAdSkipped(string placementID) => SetCustomEvent("AdSkipped", ("placementID", placementID));

    public static void TrackAdError(string error) => SetCustomEvent("AdError", ("error", error));

    public static void TrackNoAd(string context) => SetCustomEvent("NoAdError", ("context", context));

    public static void AppsFlyer_RV_finish(string placement) => Send(Sinks.Attribution, "RV_finish", ("Placement", placement));

    public static void FB_rewardedshown() => Send(Sinks.SocialNetwork, "rewarded_shown");

    /// <summary>Tells of the 5th, 10th and 20th film within a day.</summary>
    public static void CountAndHandleEvent()
    {
        DataService.HandleAdSession();
        var world = DataService.data;
        world.AdCount++;
        if (world is { AdCount: >= 5, AdSend5: false })
        {
            world.AdSend5 = true;
            SetCustomEvent("AdWatched_Day_5x");
        }
        else if (world is { AdCount: >= 10, AdSend10: false })
        {
            world.AdSend10 = true;
            SetCustomEvent("AdWatched_Day_10x");
        }
        else if (world is { AdCount: >= 20, AdSend20: false })
        {
            world.AdSend20 = true;
            SetCustomEvent("AdWatched_Day_20x");
        }
    }
}
