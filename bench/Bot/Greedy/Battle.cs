namespace Brimvale.Bots.Greedy;

/// <summary>Swings his sword while there is nothing else to do.</summary>
internal sealed class Battle(Hands hands) : IHabit
{
    /// <summary>Seconds of fighting before he looks around again.</summary>
    private const double Round = 6;

    public bool Act() => Fight(hands, Round);

    public static bool Fight(Hands hands, double seconds)
    {
        if (!Controls.Battlefield.IsBattlefieldFighting() || Weapon.instance is not { IsActive: true } sword) return false;
        for (var end = Time.Real + seconds; Time.Real < end && Controls.Battlefield.IsBattlefieldFighting();)
            if (!hands.Finger.Tap(sword)) return false;
        return true;
    }
}
