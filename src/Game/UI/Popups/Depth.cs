namespace Brimvale;

/// <summary>What lies in front of what on the window.</summary>
public static class Depth
{
    public const int Hud = 0;

    /// <summary>On their way to the counters.</summary>
    public const int KingdomCoins = 5;
    public const int Layer = 10;

    /// <summary>Points into layers too.</summary>
    public const int Tutorial = 15;

    /// <summary>Popups count on from here in the order of their opening.</summary>
    public const int Popup = 20;
    public const int Alert = 90;

    /// <summary>Covers the start page, which lies at 100.</summary>
    public const int Intro = 102;
    public const int Loading = 105;
    public const int Touch = 110;
}
