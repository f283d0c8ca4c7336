namespace Brimvale;

/// <summary>The robbers who sit on fields now: never more than a few.</summary>
public static class RobberBand
{
    private const int Most = 3;

    public static List<Robber> activeRobberBand => Session.Current.RobberBand;

    /// <summary>There is room for one more.</summary>
    public static bool GetPermission() => activeRobberBand.Count < Most;

    public static void AddActiveRobber(Robber robber)
    {
        if (!activeRobberBand.Contains(robber)) activeRobberBand.Add(robber);
    }

    public static void RemoveActiveRobber(Robber robber) => activeRobberBand.Remove(robber);
}

public sealed partial class Session
{
    internal readonly List<Robber> RobberBand = [];
}
