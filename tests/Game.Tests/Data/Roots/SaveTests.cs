using System.Text.Json;
using Brimvale.DTO;
using Xunit;

namespace Brimvale.Tests;

public sealed class SaveTests : IDisposable
{
    private readonly TestRuntime _runtime = new();

    private static readonly GameBalance balance = GameContent.Balance;

    public void Dispose() => _runtime.Dispose();

    private static (GameConfig Config, PlayerData Player) StartGame()
    {
        var (config, player) = (balance.GameConfig.ToDTO(), balance.TemplatePlayerData.ToDTO());
        GameDataService.Open(balance, config, player);
        GameDataService.CreateNewWorld(0, 0).ParcelDataCollection.Add(GameDataService.CreateNewParcel(0));
        player.Boot();
        player.Patch(config);
        return (config, player);
    }

    [Fact]
    public void A_new_save_has_all_its_keys_and_reads_back_the_same()
    {
        var (_, player) = StartGame();
        player.CurrentWorld.Battlefield.knights = [new KnightData { skills = [] }];
        player.BoosterPlayerDataCollection.Boosters.Add(new BoosterPlayerData());

        var json = RecordJson.Write(player);

        using var document = JsonDocument.Parse(json);
        var save = document.RootElement;
        var world = save.GetProperty("PlayerWorldCollection").GetProperty("PlayerWorldDatas")[0];
        var battle = world.GetProperty("Battlefield");
        var counts = new[]
        {
            save, world, battle, world.GetProperty("ParcelDataCollection").GetProperty("ParcelDatas")[0],
            battle.GetProperty("knights")[0], world.GetProperty("MagusDataCollection").GetProperty("MagusDatas")[0],
            save.GetProperty("BoosterPlayerDataCollection").GetProperty("Boosters")[0],
        };
        Assert.Equal([38, 69, 21, 25, 10, 19, 13], counts.Select(record => record.GetPropertyCount()));
        Assert.Equal(json, RecordJson.Write(RecordJson.Read<PlayerData>(json)));
    }

    [Fact]
    public void A_save_without_a_kingdom_says_so_and_gets_the_records_it_lacks()
    {
        var player = RecordJson.Read<PlayerData>("""{ "BossPlayerData": { "BossType": 3 }, "PlayerWorldCollection": { "playerworlddatas": [{ "BANKBALANCE": 7 }] } }""");
        player.Boot();

        Assert.Equal(-1, player.KingdomId);
        Assert.Equal(3, player.BossPlayerData.BossType);
        Assert.Empty(player.ParcelInfoCollection.ParcelInfos);
        Assert.Equal(7, player.CurrentWorld.bankBalance);
    }

    [Fact]
    public void A_kingdom_change_keeps_what_the_player_earned_for_good()
    {
        var (config, player) = StartGame();
        var left = player.CurrentWorld;
        left.superCash = 77;
        left.QuestDataCollection.LastQuestItem = 4;
        left.MagusDataCollection.MagusDatas[0].HasUnlocked = true;
        player.ParcelInfoCollection.CreateParcel();
        player.ParcelInfoCollection.CurrentParcelPrice = 1e9;
        var research = config.BoostResearchCollectionConfig.ResearchConfigs[0].ItemID;
        player.BoostResearchDataCollection.Create(research, 0, isEpic: false);
        var epic = player.BoostResearchDataCollection.Create(research, 0, isEpic: true);
        var next = config.PrestigeConfigCollection.Get(1)!;

        player.GoNextPrestige(next, cleanAllPrestiges: false);

        var world = Assert.Single(player.PlayerWorldCollection.PlayerWorldDatas);
        Assert.NotSame(left, world);
        Assert.Equal((77, 4, config.StartCoins), ((int)world.superCash, world.QuestDataCollection.LastQuestItem, (int)world.bankBalance));
        Assert.True(world.MagusDataCollection.MagusDatas[0].HasUnlocked);
        Assert.Equal((1, 1), (player.KingdomId, player.PrestigeIndex));
        Assert.Equal([(0, true), (1, false)], player.PrestigeDataCollection.PrestigeDatas.Select(kingdom => (kingdom.WorldId, kingdom.HasPlayed)));
        Assert.Empty(player.ParcelInfoCollection.ParcelInfos);
        var unlock = config.BoostResearchCollectionConfig.GetResourceUnlock(next.ParcelResource)!;
        Assert.Equal([epic.ID, Assert.Single(player.BoostResearchDataCollection.GetAllByDefinition(unlock.ItemID)).ID],
            player.BoostResearchDataCollection.BoostResearchDatas.Select(data => data.ID));

        player.Patch(config);
        Assert.Equal(config.ParcelDefinitionCollection.ParcelGoldPriceStart, player.ParcelInfoCollection.CurrentParcelPrice);

        var festival = RecordJson.Read<PlayerData>(RecordJson.Write(player));
        player.GoNextPrestige(config.PrestigeConfigCollection.Get(0)!, cleanAllPrestiges: true);
        // Nor does it come back from a festival where he was before.
        festival.ReturnFrom(player, config.BoosterCollection);
        Assert.Empty(festival.BoostResearchDataCollection.GetByEpic(true));
        Assert.False(festival.CurrentWorld.MagusDataCollection.MagusDatas[0].HasUnlocked);

        Assert.Equal(0, Assert.Single(player.PrestigeDataCollection.PrestigeDatas).WorldId);
        Assert.Empty(player.BoostResearchDataCollection.BoostResearchDatas);
        Assert.False(Assert.Single(player.CurrentWorld.MagusDataCollection.MagusDatas).HasUnlocked);
    }

    [Theory]
    [InlineData(true, 0)]
    [InlineData(false, 2)]
    public void Entering_a_kingdom_starts_its_world_only_the_first_time(bool clear, int fields)
    {
        var (config, player) = StartGame();
        player.CurrentWorld.ParcelDataCollection.Add(GameDataService.CreateNewParcel(1));
        var old = player.CurrentWorld.Clone();
        old.superCash = 5;

        player.EnterPrestige(12, old, config.PrestigeConfigCollection.Get(1)!, clear);

        Assert.Equal((12, 1), (player.KingdomId, player.PrestigeIndex));
        Assert.Equal(clear, player.HasSeenPrestigeAlert);
        Assert.Equal(5, player.CurrentWorld.superCash);
        Assert.Equal(fields, player.CurrentWorld.ParcelDataCollection.ParcelDatas.Count);
    }

    [Fact]
    public void Every_kingdom_has_a_save_to_fall_back_on()
    {
        var (config, _) = StartGame();
        foreach (var kingdom in config.PrestigeConfigCollection.PrestigeConfigs)
        {
            var player = RecordJson.Read<PlayerData>(config.SaveGameCollection.GetFallBacks(kingdom.WorldId)!.Value!);
            player.Boot();
            player.Patch(config);
            Assert.Equal((kingdom.WorldId, config.StartCoins, true), (player.KingdomId, (int)player.CurrentWorld.bankBalance, player.IsTutorialDone));
            if (config.BoostResearchCollectionConfig.GetResourceUnlock(kingdom.ParcelResource) is { } ownKind)
                Assert.NotEmpty(player.BoostResearchDataCollection.GetAllByDefinition(ownKind.ItemID));
        }
    }

    [Fact]
    public void An_event_runs_to_its_last_moment()
    {
        var end = new DateTime(2030, 1, 2, 0, 0, 0, DateTimeKind.Utc);
        var events = new EventCollection { Events = [new() { Name = "Winter", StartTime = end.AddDays(-1), EndTime = end }] };

        Assert.Equal("Winter", events.GetByName("WINTER")!.Name);
        Assert.True(events.HasActiveEvent(end));
        Assert.False(events.HasActiveEvent(end.AddTicks(1)));
        Assert.False(new EventCollection().HasActiveEvent(end));
    }

    [Fact]
    public void Authored_events_can_be_published()
    {
        var published = RecordJson.Read<EventCollection>(RecordJson.Write(balance.GetFestivals(2030))).Events!;

        Assert.All(published, item =>
        {
            Assert.InRange(item.KingdomId, 10, int.MaxValue);
            Assert.Equal(item.KingdomId, item.PrestigeConfig.WorldId);
            Assert.InRange(item.FormulaExtensions.GetParcel(5).PriceStart, 1, double.MaxValue);
        });
    }
}
