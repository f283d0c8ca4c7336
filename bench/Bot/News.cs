namespace Brimvale.Bots;

/// <summary>Everything in a kingdom that is new to a player the first time.</summary>
internal static class News
{
    private static PlayerWorldData Data => DataService.data;

    public static IEnumerable<string> All()
    {
        if (Data.turorialState != WorldData.TurorialState.KingWakeUp) yield return "the king is awake";
        if (Data.turorialState != WorldData.TurorialState.KingWakeUp && King.Current is { state: King.State.sleeping }) yield return "the king naps";
        if (Tutorial.HasReached(WorldData.TurorialState.waitForCollector)) yield return "first worker";
        if (Tutorial.HasReached(WorldData.TurorialState.waitForLevelUpParcel)) yield return "first collector";
        if (Data.collectorLevelCount > 2) yield return "collectors' level 2";
        if (Data.hasCollectorManager) yield return "collectors' manager";
        if (Data.CollectorSpeedBoosterUsedOnce) yield return "collectors' boost";
        if (Data.AnyParcelSpeedBoosterUsedOnce) yield return "field boost";
        if (Data.lastCollectorLevel > 0) yield return $"collectors' level {Data.lastCollectorLevel}";
        if (BoosterManager.Rest > TimeSpan.Zero) yield return "mega booster";
        if (BoostResearchService.GetAmountResearchDone(false) is > 0 and var clicks) yield return $"research tier {Tier(clicks)}";
        foreach (var quest in Data.QuestDataCollection.quests ?? [])
            if (quest.state == Quest.State.solved) yield return $"quest: {quest.questType}";
        foreach (var field in Data.ParcelDataCollection.ParcelDatas)
            foreach (var news in Of(field)) yield return news;
        foreach (var news in Army().Concat(Strangers()).Concat(OfEveryKingdom())) yield return news;
        if (PrestigeService.HasCompleteIdleCash()) yield return $"KEY TO {PrestigeService.GetNext()!.Name}";
        if (PrestigeService.IsLastWorld() && Data.hasSeenOutro) yield return "HAPPY END";
    }

    /// <summary>What the player takes along to the next kingdom.</summary>
    public static IEnumerable<string> OfEveryKingdom()
    {
        if (GameDataService.PlayerData.HasFirstReward) yield return "daily gift";
        if (AchievementService.GetTaskProgress("GeneralQuestCompletedCount") is { CollectedValue: > 0 }) yield return "first quest claimed";
        if (AchievementService.GetAllTasks().Exists(task => task.Player.ProgressionIndex > 0)) yield return "first task claimed";
        foreach (var fighter in GameDataService.GameConfig.MagusConfigCollection.MagusConfigs)
            if (fighter.IsHired) yield return $"tower: {fighter.AssetRef}";
    }

    private static IEnumerable<string> Of(ParcelData field)
    {
        var name = $"field {field.id + 1}";
        if (field.id > 0) yield return name + " won";
        if (field.parcelState == ParcelData.ParcelState.active && field.id > 0) yield return name + " open";
        if (field.hasManager) yield return name + " manager";
        if (field is { id: 0, levelCount: > 2 }) yield return "first level";
        if (field is { id: 0, levelCount: > 11 }) yield return "field 1 level 10";
        if (field.slotCount > 1) yield return $"{name} growth {field.slotCount}";
        if (field.workerCount > 1) yield return $"{name} worker {field.workerCount}";
    }

    private static IEnumerable<string> Army()
    {
        if (Tutorial.HasReached(WorldData.TurorialState.enableArmy)) yield return "barracks";
        foreach (var knight in Data.Battlefield.knights ?? [])
        {
            if (knight.state != KnightData.State.active) continue;
            yield return knight.id == 0 ? "the player's sword" : $"knight {knight.id}";
            if (KnightTraining.LevelOf(knight) > 1 && knight.id < 2) yield return knight.id == 0 ? "sharper sword" : "first training";
            if (knight.levelCount > 26 && knight.id > 0) yield return $"knight {knight.id} can learn";
            if (knight.skillCount > 1) yield return $"knight {knight.id} skill {knight.skillCount - 1}";
        }
        if (Controls.Battlefield.GetBattlefieldState() is { IsBossFight: true }) yield return $"boss {Data.ParcelDataCollection.ParcelDatas.Count}";
    }

    /// <summary>Who or what turns up for the first time.</summary>
    private static IEnumerable<string> Strangers()
    {
        if (LostChest.Current is { } chest) yield return $"a {chest.Skin} chest";
        // Between two looks he may have picked it up.
        if (UI.IsAnyPopupOpen && UI.currentPopup is PopupChest open) yield return $"a {open.Chest.Skin} chest";
        if (Balloon.Current is { IsHere: true }) yield return "balloon";
        if (Joker.Current is { IsHere: true }) yield return "jester";
        if (RobberBand.activeRobberBand.Count > 0) yield return "robber";
        if (Data.Trommler.Exists(drummer => drummer.TrommlerState == TrommlerState.active)) yield return "drummer";
    }

    private static int Tier(int clicks) => BoostResearchService.GetAllResearch().ResearchTiers.FindLast(tier => clicks >= tier.MinUnlockAmount)!.TierIndex + 1;
}
