namespace Brimvale.Bots.Obedient;

/// <summary>While there is a fight he taps his sword three times a second, and looks up now and then.</summary>
internal sealed class SteadyFight(Hands hands) : IHabit
{
    private const double Round = 4;
    private const double BetweenTaps = 0.1;

    public bool Act()
    {
        if (!Controls.Battlefield.IsBattlefieldFighting() || Weapon.instance is not { IsActive: true } sword) return false;
        var isBoss = Controls.Battlefield.GetBattlefieldState() is { IsBossFight: true };
        for (var end = Time.Real + (isBoss ? 31 : Round); Time.Real < end && Controls.Battlefield.IsBattlefieldFighting(); hands.Wait(BetweenTaps))
            if (!hands.Finger.Tap(sword)) return false;
        return true;
    }
}
