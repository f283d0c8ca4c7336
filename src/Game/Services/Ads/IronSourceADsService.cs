namespace Brimvale;

/// <summary>Short films that the player watches for a reward.</summary>
public static partial class IronSourceADsService
{
    public static void StartAd(IPopUp target, string placement, string context, Action? callback = null, bool forceAd = false) => throw new NotImplementedException();
}
