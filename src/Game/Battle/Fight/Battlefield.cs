using Brimvale.Entities;
using Halcyforge;

namespace Brimvale.Controls;

/// <summary>The battle: knights, orks and the boss fight here while the world is open.</summary>
public sealed partial class Battlefield : APIModel
{
    [ThreadStatic]
    private static Action? _onBattlefieldFightStart;

    [ThreadStatic]
    private static Action? _onBattlefieldFightEnd;

    [field: ThreadStatic]
    public static Battlefield? Current { get; private set; }

    public static event Action OnBattlefieldFightStart { add => _onBattlefieldFightStart += value; remove => _onBattlefieldFightStart -= value; }

    public static event Action OnBattlefieldFightEnd { add => _onBattlefieldFightEnd += value; remove => _onBattlefieldFightEnd -= value; }

    public override Task Boot(IReadOnlyList<object> arguments)
    {
        Current = this;
        return Task.CompletedTask;
    }

    public static bool IsBattlefieldFighting() => false;

    /// <summary>Launches what comes next: the wave, or the boss who waits.</summary>
    public static void StartBattlefield()
    {
    }

    /// <summary>A new field: its orks and its boss are fresh.</summary>
    public static void NextBattleState()
    {
    }

    public static void LevelKnight(int id, int levelamount)
    {
    }

    public static void HitWithWeapon(int tapsPerSecond)
    {
    }

    public static void UnhitWithWeapon()
    {
    }

    public static void OnWizardAttack(float attackValue)
    {
    }

    public static void OnDruidAttack(float attackValue)
    {
    }

    public static void StopWizardAttack()
    {
    }

    public static void StopDruidAttack()
    {
    }

    public static BattleFieldState? GetBattlefieldState() => null;

    public static BattlefieldFightConfig GetBattlefieldConfig() => default;

    public static void RefreshBattleStatus()
    {
    }

    public static void RefreshKnights()
    {
    }

    /// <summary>The fight that went on while the player was away.</summary>
    public static void ApplyIdleFight()
    {
    }
}
