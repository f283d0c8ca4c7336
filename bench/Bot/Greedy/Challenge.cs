using Brimvale.Bots.Habits;

namespace Brimvale.Bots.Greedy;

/// <summary>Calls the boss as soon as he and the army can beat him, and stays until one of them has fallen.</summary>
internal sealed class Challenge(Hands hands) : IHabit
{
    private const double Fight = 31;

    /// <summary>By so much he wants to have grown after a defeat.</summary>
    private const double Revenge = 1.3;

    private int _field;
    private double _strength;

    public bool Act()
    {
        if (BattlePanel.Current is not { IsActive: true } panel || Controls.Battlefield.GetBattlefieldState() is not { } battle) return false;
        var ownDamage = KnightService.GetKnightData(0) is { state: KnightData.State.active } swordsman ? swordsman.FinalDPS * 4 : 0;
        var (field, strength) = (ParcelService.GetParcelAmount(), (battle.KnightDPS + ownDamage) * Heroes.Help);
        if (strength < battle.BossDPSNeeded || (field == _field && strength < Revenge * _strength) || !hands.Finger.Tap(panel.startButton)) return false;
        (_field, _strength) = (field, strength);
        hands.Finger.Settle();
        return Battle.Fight(hands, Fight);
    }
}
