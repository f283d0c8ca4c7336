using static Brimvale.WorldData;

namespace Brimvale;

/// <summary>Which parts of the kingdom a new player sees: one after the other, each when its step comes.</summary>
public static partial class Tutorial
{
    private static void ShowParts()
    {
        UnlockDisplay();
        if (!Brimvale.World.Exists || CollectorManager.instance.Live() is not { } collectors || Brimvale.World.instance.parcelList is not [var field, ..]) return;
        field.ShowWorkers(HasReached(TurorialState.worker));
        Show(field.manager.Object, TurorialState.showParcelManager);
        Show(field.buttonLevelUp.Object, TurorialState.startLevelUpParcel);
        field.booster.ShowBoosterState();
        foreach (var collector in collectors.collectorList) Show(collector.Object, TurorialState.collector);
        Show(collectors.Object, TurorialState.showCollectManager);
        Show(collectors.buttonLevelUp.Object, TurorialState.executeImproveLevelUpCollector);
        collectors.booster.ShowBoosterState();
        // From here on the battle itself knows when they are needed.
        if (World.turorialState <= TurorialState.enableArmy && BattleField.instance.Live() is { } battle)
        {
            Show(battle.buttonCasern?.Object, TurorialState.enableArmy);
            Show(battle.SpecialFighterButtonLeft, TurorialState.enableArmy);
            Show(battle.SpecialFighterButtonRight, TurorialState.enableArmy);
        }
        if (World.turorialState is TurorialState.closeParcelPopup or TurorialState.closeLevelUpCollectorPopup && UI.currentPopup.Live() is LevelPopup popup) popup.Guide(toLevel: false);
    }

    private static void UnlockDisplay()
    {
        if (HasReached(TurorialState.enableArmy)) UI.ShowBooster();
        if (HasReached(TurorialState.ArmyReady)) UI.ShowBattleProgressBar();
        if (!HasReached(TurorialState.BuyNextTarget)) return;
        UI.ShowUnlocked();
    }

    /// <summary>What wasn't there yet pops up.</summary>
    private static void Show(SceneObject? part, TurorialState since)
    {
        if (part == null || part.Active == HasReached(since)) return;
        if (part.Active) part.Active = false;
        else if (UI.HasLoadedCompletely) Parcel.FadeInItem(part, 0);
        else part.Active = true;
    }
}
