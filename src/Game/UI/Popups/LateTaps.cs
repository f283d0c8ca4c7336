namespace Brimvale;

/// <summary>
/// A finger may be on its way to a screen that closes by itself. For a moment nothing takes a touch where that was: the player would open
/// or buy what he doesn't even see yet.
/// </summary>
public static class LateTaps
{
    private const float Seconds = 0.7f;

    /// <summary>Lies over all that is open; popups that open afterwards lie above.</summary>
    public static void Catch()
    {
        var place = Runtime.Current.Scenes.Add(new Box("LateTaps", new Canvas(), new TouchArea()) { Order = UI.currentPopup.Live()?.Object.Order ?? Depth.Popup });
        Motion.Delay(place, Seconds, place.Destroy).Unscaled();
    }
}
