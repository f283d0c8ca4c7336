using Halcyforge;
using Halcyforge.Controls.Entities;

namespace Brimvale.Entities;

/// <summary>The entity whose fight goes from the wave to the boss to the next field.</summary>
public interface IBattlefieldFightState : IAPIEntity<IBattlefieldFightStateService>
{
    IBattlefieldQuery BattlefieldQuery { get; }

    IOrkProviderQuery OrkProviderQuery { get; }

    IBossQuery BossQuery { get; }

    IBattleFieldEventsService BattleFieldEventsService { get; }

    /// <summary>The boss waits for the player.</summary>
    void ShowBattlePanel();

    /// <summary>No knight is hired yet.</summary>
    void OnBattlefieldInactive();
}

public interface IBattlefieldFightStateQuery : IQueryService
{
    /// <summary>The orks hurry when the knights are strong.</summary>
    float OrkSpeed { get; }
}

/// <summary>
/// Which step of the battle runs is never stored: it follows from the orks that are beaten and from the boss's record.
/// </summary>
public interface IBattlefieldFightStateService : IAPIEntityService, IBattlefieldFightStateQuery
{
    bool IsUnlocked { get; }

    bool HasDefeatedOrks { get; }

    bool HasDefeatedBoss { get; }

    /// <summary>Enters the step that is due. A boss waits at the first call and fights from the second on.</summary>
    void LaunchBattle();

    void StopBattle();

    /// <summary>One frame of the fight.</summary>
    void ProcessFight();

    /// <summary>Forgets the beaten orks and the boss of the field before.</summary>
    void SetNextBattleState();

    /// <summary>Hits the foremost ork of each row once, and adds the taps to the damage a second.</summary>
    void ProcessWeaponHit(int tapsPerSecond);

    void UnHitWeapon();

    /// <summary>The special fighters on both sides multiply what knights and weapon do.</summary>
    void OnWizardAttack(float attackValue);

    void OnDruidAttack(float attackValue);

    void StopWizardAttack();

    void StopDruidAttack();

    /// <summary>The fight as it stands now.</summary>
    BattleFieldState GetCurrentState();

    /// <summary>Until the enemies fall at the present damage; nothing when that is soon or never.</summary>
    TimeSpan? GetBattleDuration();
}
