using Brimvale.Controls.Views;
using Brimvale.Entities;
using Halcyforge.Controls.Entities;
using Halcyforge.Controls.Views;

namespace Brimvale.Controls;

/// <summary>The one enemy after the wave: he must fall before his time is up.</summary>
public sealed class Boss : BattleEntity, IGrid, IOrkProvider, IBoss
{
    private bool _isFightStarted;

    public PredefinedGridConfig PredefinedGrid => BattlefieldQuery.GetOrksGrid();

    public float WalkSpeed => 1;

    public float InitSpeed => 1.4f;

    public string? Skin => Record.BossSkin;

    public IGridService GridService => Service<IGridService>();

    public IOrkProviderService OrkProviderService => Service<IOrkProviderService>();

    public IReadOnlyList<IOrkGameConfig> OrksCollection => GameDataService.GameConfig.BossCollection.OrkGameConfigs;

    private static BossPlayerData Record => GameDataService.PlayerData.BossPlayerData;

    public override async Task Boot(IReadOnlyList<object> arguments)
    {
        await base.Boot(arguments);
        await SetupServices<IGridService>();
        await SetupServices<IOrkProviderService>();
        await SetupServices<IBossService>();
    }

    public int GetNextOrkType() => Record.BossType;

    public IOrkPlayerData? GetOrkPlayerData(GridCell cell) => Record.GridPosition == cell ? Record : null;

    public bool HasFightingKnight(int row) => HoldsRow(row, withWeapon: true);

    public void OnOrkMovedToNewPosition(GridCell cell)
    {
        if (_isFightStarted)
        {
            OrkProviderService.StartFighting();
            return;
        }
        OrkProviderService.ContinueWithLastAction();
        BattlefieldView.Current.Live()?.Taunt.Show();
    }

    public void OnOrkDamage(double hp, GridCell cell)
    {
        Record.GridPosition = cell;
        Record.HasUnlocked = true;
        Record.RestHP = hp;
    }

    public void OnOrkIsDead(GridCell cell)
    {
    }

    public void AllOrksDead()
    {
        Record.RestHP = Record.RestTime = 0;
        if (!string.IsNullOrEmpty(Record.BossSkin)) Record.LastBossSkin = Record.BossSkin;
        Record.BossSkin = "";
        Events.TriggerBattleFinish();
    }

    public override void OnBattleStart(bool isBossFight)
    {
        if (!isBossFight) return;
        _isFightStarted = true;
        BattlefieldView.Current.Live()?.Taunt.Hide();
        OrkProviderService.StartFighting();
    }

    public override void OnBattleFinish() => StopFighting();

    public override void OnBattleLost() => StopFighting();

    public override void OnBattleWon()
    {
        _isFightStarted = false;
        BattlefieldView.Current.Live()?.Taunt.Hide();
    }

    /// <summary>
    /// His time runs while he stands in the fight, however often he is struck. Who falls with the last grain of sand has fallen in time.
    /// </summary>
    public override void OnBattleTick(BattleFieldState state)
    {
        var isStruck = OrkProviderService.FindForemost() is { IsFighting: true };
        OrkProviderService.OrkBattleTick(state);
        if (!isStruck || !_isFightStarted) return;
        Record.RestTime -= state.Tick;
        if (Record.RestTime <= 0) Events.TriggerBattleLost();
    }

    private void StopFighting()
    {
        _isFightStarted = false;
        OrkProviderService.StopFighting();
    }
}
