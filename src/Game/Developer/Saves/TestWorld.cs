namespace Brimvale.Developer;

/// <summary>Makes saves of kingdoms that have come so far, to be played from there.</summary>
public static class TestWorld
{
    private const int FirstLevelCount = 2;

    /// <summary>Prices, yields and strengths follow from the levels when the save is opened.</summary>
    /// <param name="fields">The level count of each field that is worked.</param>
    /// <param name="knights">The level count of each hired knight; the first is the player's own sword.</param>
    public static string Make(
        IGameDTO content, double gold, int diamonds, IReadOnlyList<int> fields, IReadOnlyList<int> knights, int collectors = FirstLevelCount, BoostResearchDataCollection? research = null) => Session.Apart(() =>
    {
        var player = content.TemplatePlayerData.ToDTO();
        player.Boot();
        player.IsTutorialDone = true;
        if (research != null) player.BoostResearchDataCollection = research;
        GameDataService.Open(content, content.GameConfig.ToDTO(), player);
        Session.Current.Values = ValueLibrary.Build().Get<ValueLibrary>()!;
        Session.Current.Values.InitValueLibrary();
        var world = DataService.data = GameDataService.CreateNewWorld(0, 0);
        (world.turorialState, world.hasCollectorManager) = (WorldData.TurorialState.NextTargetPurchased, true);
        (world.bankBalance, world.superCash) = (ToolCollection.DoubleToBigInteger(gold), diamonds);
        world.collectorLevelCount = collectors;
        world.ParcelDataCollection.ParcelDatas = [.. fields.Select((levelCount, id) => CreateField(id, levelCount))];
        // The wall stands below the last field.
        world.obstaclePosition = ParcelService.GetParcelSlot(fields.Count - 1)!.Position.Y;
        world.deletedTrees = Enumerable.Range(1, fields.Count - 1).Sum(Forest.TreesFor);
        world.Battlefield.knights = [.. knights.Select((levelCount, id) => CreateKnight(id, levelCount))];
        if (knights.Count > 1) (world.Battlefield.battleState, world.Battlefield.IsUnlocked) = (BattleData.BattleState.fight, true);
        return RecordJson.Write(player);
    });

    private static ParcelData CreateField(int id, int levelCount)
    {
        var field = GameDataService.CreateNewParcel(id);
        (field.parcelState, field.hasManager, field.managerState) = (ParcelData.ParcelState.active, true, ParcelData.ManagerState.active);
        field.slotName = ParcelService.ResourceToSlot(PrestigeService.GetCurrent().FinalParcelResource);
        field.levelCount = Math.Max(levelCount, FirstLevelCount);
        return field;
    }

    private static KnightData CreateKnight(int id, int levelCount)
    {
        var knight = KnightRoster.Create(id);
        (knight.levelCount, knight.state) = (Math.Max(levelCount, FirstLevelCount), KnightData.State.active);
        return knight;
    }
}
