namespace Brimvale;

/// <summary>Short hints at things that the player has not tried yet.</summary>
public static class HelpToolTipService
{
    public static void Init()
    {
    }

    public static void CheckToolTips()
    {
    }

    public static void OnToolTipClaimed(string id)
    {
    }

    public static void Destroy()
    {
    }
}
