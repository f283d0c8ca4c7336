using static Brimvale.WorldData;

namespace Brimvale;

/// <summary>
/// Leads a new player through the first steps. The state is saved with the kingdom; features move it on when the player does what
/// the step asks.
/// </summary>
public static partial class Tutorial
{
    private static readonly Dictionary<TurorialState, (TurorialState Next, string? Event)> steps = new()
    {
        [TurorialState.KingWakeUp] = (TurorialState.worker, null),
        [TurorialState.worker] = (TurorialState.waitForCollector, "tutorial_01_worker"),
        [TurorialState.waitForCollector] = (TurorialState.collector, null),
        [TurorialState.collector] = (TurorialState.waitForLevelUpParcel, "tutorial_02_collector"),
        [TurorialState.waitForLevelUpParcel] = (TurorialState.startLevelUpParcel, null),
        [TurorialState.startLevelUpParcel] = (TurorialState.levelUpParcel, "tutorial_03_levelup_field"),
        [TurorialState.levelUpParcel] = (TurorialState.waitForLevelUpCollector, null),
        [TurorialState.levelUpCollector] = (TurorialState.waitForParcelManager, null),
        [TurorialState.waitForParcelManager] = (TurorialState.closeParcelPopup, null),
        [TurorialState.closeParcelPopup] = (TurorialState.showParcelManager, null),
        [TurorialState.showParcelManager] = (TurorialState.activateParcelManager, null),
        [TurorialState.activateParcelManager] = (TurorialState.startParcelManager, "tutorial_04_manager_parcel"),
        [TurorialState.showCollectManager] = (TurorialState.activateCollectManager, null),
        [TurorialState.activateCollectManager] = (TurorialState.showBooster, "tutorial_05_manager_collector"),
        [TurorialState.showBooster] = (TurorialState.startImproveLevelUpCollector, "tutorial_06_booster"),
        [TurorialState.startImproveLevelUpCollector] = (TurorialState.executeImproveLevelUpCollector, null),
        [TurorialState.executeImproveLevelUpCollector] = (TurorialState.closeLevelUpCollectorPopup, "tutorial_07_levelup_collector"),
        [TurorialState.closeLevelUpCollectorPopup] = (TurorialState.waitForArmy, null),
        [TurorialState.waitForArmy] = (TurorialState.enableArmy, null),
        [TurorialState.enableArmy] = (TurorialState.ArmyReady, "tutorial_08_knight_Unlock"),
        [TurorialState.ArmyReady] = (TurorialState.ExpandButton, "tutorial_09_battle_over"),
        [TurorialState.ExpandButton] = (TurorialState.BuildNewWheatParcel, null),
        [TurorialState.BuildNewWheatParcel] = (TurorialState.StartUseGlobalBooster, "tutorial_10_newparcel_Unlock"),
        [TurorialState.GetReward] = (TurorialState.BuyNextTarget, "tutorial_11_collect_reward"),
        [TurorialState.StartUseGlobalBooster] = (TurorialState.ExecuteUseGlobalBooster, null),
        [TurorialState.ExecuteUseGlobalBooster] = (TurorialState.BuyNextTarget, "tutorial_12_global_Booster"),
        [TurorialState.BuyNextTarget] = (TurorialState.NextTargetPurchased, "tutorial_13_shop"),
        [TurorialState.NextTargetPurchased] = (TurorialState.NextTargetPurchased, null),
    };

    private static PlayerWorldData World => DataService.data;

    /// <summary>At the start of a world. Until somebody leads the player, everybody has finished.</summary>
    public static void Init() => SetTutorialState(TurorialState.BuyNextTarget);

    /// <summary>One step on from the current one. Showing a step may advance again before this returns.</summary>
    public static void SetNextState()
    {
        while (World.turorialState == TurorialState.waitForLevelUpCollector) SetTutorialState(TurorialState.levelUpCollector);
        if (!steps.TryGetValue(World.turorialState, out var step)) return;
        if (step.Event != null) FirebaseManager.SetCustomEvent(step.Event);
        var skipsBooster = World.turorialState == TurorialState.BuildNewWheatParcel && World.HasSeenMegaBooster;
        SetTutorialState(skipsBooster ? TurorialState.BuyNextTarget : step.Next);
    }

    private static void SetTutorialState(TurorialState state)
    {
        World.turorialState = state switch
        {
            TurorialState.levelUpParcel => TurorialState.waitForLevelUpCollector,
            TurorialState.levelUpCollector => TurorialState.waitForParcelManager,
            TurorialState.waitForParcelManager => TurorialState.closeParcelPopup,
            TurorialState.startParcelManager => TurorialState.showCollectManager,
            TurorialState.startCollectManager => TurorialState.showBooster,
            _ => state,
        };
        Unlock(state);
        UI.UpdateActivatableItems(true);
    }

    private static void Unlock(TurorialState state)
    {
        if (state is TurorialState.enableArmy or TurorialState.GetReward or TurorialState.StartUseGlobalBooster or TurorialState.BuyNextTarget) UI.ShowBooster();
        if (state != TurorialState.BuyNextTarget) return;
        UI.ShowShop();
        UI.ShowSuperCashHolder();
    }

    /// <summary>Steps that need nothing but a look at the kingdom; asked whenever the interface refreshes.</summary>
    internal static void UpdateValues()
    {
        if (!DataService.HasData || World.firstParcelData is not { } field) return;
        if (World.turorialState == TurorialState.showParcelManager) SetNextState();
        if (World.turorialState == TurorialState.showCollectManager) SetNextState();
        else if (World.turorialState == TurorialState.startImproveLevelUpCollector) SetTutorialState(TurorialState.executeImproveLevelUpCollector);
        if (World.turorialState == TurorialState.waitForArmy) SetNextState();
        if (!field.hasManager && field.levelCount > 3 && World.turorialState == TurorialState.waitForParcelManager) SetNextState();
    }
}
