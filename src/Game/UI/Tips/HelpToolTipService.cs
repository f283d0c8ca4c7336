namespace Brimvale;

/// <summary>When the player could do with a hint. There are none yet: the calls only mark the moments.</summary>
public static class HelpToolTipService
{
    public static void Init() { }

    public static void CheckToolTips() { }

    public static void OnToolTipClaimed(string id) { }
}
