using Brimvale.Entities;
using Halcyforge.Controls.Entities;
using Halcyforge.Controls.Views;

namespace Brimvale.Controls;

/// <summary>The wave of orks before the present field.</summary>
public sealed class Orks : BattleEntity, IGrid, IOrkProvider, IGridChain, IKnightEvents
{
    private IBattlefieldFightStateQuery? _fight;

    public PredefinedGridConfig PredefinedGrid => BattlefieldQuery.GetOrksGrid();

    public float WalkSpeed => (_fight ??= Find<IBattlefieldFightStateQuery, IBattlefieldFightState>())?.OrkSpeed ?? 1;

    public float InitSpeed => 1.6f;

    public string? Skin => null;

    public IGridService GridService => Service<IGridService>();

    public IOrkProviderService OrkProviderService => Service<IOrkProviderService>();

    public IReadOnlyList<IOrkGameConfig> OrksCollection => GameDataService.GameConfig.OrksCollection.OrkGameConfigs;

    private static OrksPlayerCollection Wounded => GameDataService.PlayerData.OrksPlayerCollection;

    public override async Task Boot(IReadOnlyList<object> arguments)
    {
        await base.Boot(arguments);
        await SetupServices<IKnightEventsService>();
        await SetupServices<IGridService>();
        await SetupServices<IGridChainService>();
        await SetupServices<IOrkProviderService>();
    }

    public int GetNextOrkType() => Runtime.Current.Random.Next(OrksCollection.Count);

    public IOrkPlayerData? GetOrkPlayerData(GridCell cell) => Wounded.Get(cell);

    public bool HasFightingKnight(int row) => HoldsRow(row, withWeapon: false);

    public void OnOrkMovedToNewPosition(GridCell cell)
    {
        OrkProviderService.StartFighting();
        Service<IGridChainService>().Refresh(cell);
    }

    public void OnOrkDamage(double hp, GridCell cell) => (Wounded.Get(cell) ?? Wounded.Create(cell, hp)).RestHP = hp;

    public void OnOrkIsDead(GridCell cell)
    {
        GameDataService.CurrentWorld!.Battlefield.DefeatedOrks++;
        Wounded.Remove(cell);
        Service<IGridChainService>().Refresh(cell);
        AchievementService.AddTaskProgress("GeneralEnemyKillCount", 1);
    }

    public void AllOrksDead()
    {
        Events.TriggerBattleFinish();
        Wounded.Clear();
    }

    public override void OnBattleStart(bool isBossFight)
    {
        if (!isBossFight) OrkProviderService.StartFighting();
    }

    public override void OnBattleFinish() => OrkProviderService.StopFighting();

    public override void OnBattleLost() => OrkProviderService.StopFighting();

    public override void OnBattleTick(BattleFieldState state) => OrkProviderService.OrkBattleTick(state);

    public void OnKnightUnlocked(int id) => OrkProviderService.Refresh();
}
