using Brimvale.Controls.Views;
using Halcyforge;
using Halcyforge.Controls.Entities;

namespace Brimvale.Entities;

/// <summary>An entity that leads enemies: the wave of orks, or the boss.</summary>
public interface IOrkProvider : IAPIEntity<IOrkProviderService>
{
    float WalkSpeed { get; }

    /// <summary>Seconds that the first enemies need to their places.</summary>
    float InitSpeed { get; }

    /// <summary>Another look than the enemy's own; empty for none.</summary>
    string? Skin { get; }

    IGridService GridService { get; }

    IReadOnlyList<IOrkGameConfig> OrksCollection { get; }

    /// <summary>Which of the kinds comes next.</summary>
    int GetNextOrkType();

    /// <summary>What the player's save tells of the enemy who stood there.</summary>
    IOrkPlayerData? GetOrkPlayerData(GridCell cell);

    /// <summary>A knight holds the row: enemies come to it.</summary>
    bool HasFightingKnight(int row);

    void OnOrkMovedToNewPosition(GridCell cell);

    void OnOrkDamage(double hp, GridCell cell);

    void OnOrkIsDead(GridCell cell);

    void AllOrksDead();
}

/// <summary>The enemies as others see them. An enemy on its way stands nowhere.</summary>
public interface IOrkProviderQuery : IQueryService
{
    bool HasOrkAt(GridCell cell);

    /// <summary>The upper one of those who stand before the knights.</summary>
    OrkProviderView? FindForemost();

    /// <summary>Calls so many enemies; those on the field count as called.</summary>
    void BootOrks(int amount, double maxHP);

    /// <summary>Fills the rows that knights hold now.</summary>
    void Refresh();

    double GetRestHP();

    void Damage(GridCell cell, double damage, bool playHit);

    /// <summary>A knight's blow lands on the foremost enemy of the row, for the eye only.</summary>
    void ShowBlow(int row, double damage);

    /// <summary>The field is empty at once; nobody is told.</summary>
    void RemoveAll();
}

public interface IOrkProviderService : IAPIEntityService, IOrkProviderQuery
{
    OrkProviderView? GetOrkAt(GridCell cell);

    void StartFighting();

    void StopFighting();

    void ContinueWithLastAction();

    /// <summary>Each row's share of the frame's damage goes to its foremost enemy; what that one can't take is lost.</summary>
    void OrkBattleTick(BattleFieldState state);

    void OnOrkMovedToNewPosition(GridCell cell);

    void OnOrkDamage(double hp, GridCell cell);

    void OnOrkIsDead(OrkProviderView ork);
}
