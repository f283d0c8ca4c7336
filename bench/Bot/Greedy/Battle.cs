using Brimvale.Bots.Habits;

namespace Brimvale.Bots.Greedy;

/// <summary>Swings his sword while there is nothing else to do; calls the boss when he and the army can beat him.</summary>
internal sealed class Battle(Hands hands) : IHabit
{
    /// <summary>Seconds of fighting before he looks around again.</summary>
    private const double Round = 6;

    public bool Act()
    {
        if (Controls.Battlefield.GetBattlefieldState() is not { } battle) return false;
        if (BattlePanel.Current is { IsActive: true } panel)
        {
            var ownDamage = KnightService.GetKnightData(0) is { state: KnightData.State.active } swordsman ? swordsman.FinalDPS * 4 : 0;
            if ((battle.KnightDPS + ownDamage) * Heroes.Help < battle.BossDPSNeeded || !hands.Finger.Tap(panel.startButton)) return false;
            hands.Finger.Settle();
        }
        if (!Controls.Battlefield.IsBattlefieldFighting() || Weapon.instance is not { IsActive: true } sword) return false;
        var isBoss = battle.IsBossFight;
        for (var end = Time.Real + (isBoss ? 31 : Round); Time.Real < end && Controls.Battlefield.IsBattlefieldFighting();)
            if (!hands.Finger.Tap(sword)) return false;
        return true;
    }
}
