using Brimvale.Developer;
using Xunit;

namespace Brimvale.Tests;

public class WorkbenchTests
{
    [Fact]
    public void Only_developers_find_the_panel_and_come_back_to_a_copy()
    {
        Kingdom.Play(game =>
        {
            Assert.Null(DeveloperBuild.Current);
            Assert.DoesNotContain("developer", game.Runtime.Services.Get<ScreenDirectory>().Names);
        });
        GameHost.Play(game =>
        {
            DeveloperBuild.Start(game.Runtime);
            game.Open("developer");
            game.Enter();
            Assert.True(DebugPanel.IsOpen);
            game.Tap("Gold/Developer");
            Assert.False(DebugPanel.IsOpen);
            DeveloperBuild.Current!.SetGameSpeed(5);
            for (var i = 0; i < 5; i++)
            {
                game.Wait(0.15);
                game.Tap("Gold/Developer");
            }
            DeveloperBuild.Current.SetGameSpeed(1);
            game.Wait(0.2);
            game.Tap("Line/Gold");
            var gold = DataService.data.bankBalance;
            Assert.True(gold >= 100_000_000);
            UI.SetState(UI.State.game);
            game.Wait(0.2);
            SaveCopies.Create("../before the boss!");
            Assert.Equal(["Brimvale-beforetheboss.json"], SaveCopies.Names);

            DataService.data.bankBalance = 5;
            game.Wait(1);
            SaveCopies.Load("Brimvale-beforetheboss.json");
            game.Wait(0.5);
            game.WaitUntil(() => UI.HasLoadedCompletely, "the copy is played");
            Assert.InRange(DataService.data.bankBalance, gold, gold + 1000);
        });
    }

    [Fact]
    public void Sliders_hold_a_picture_rate_and_set_the_windows_size() => GameHost.Play(game =>
    {
        DeveloperBuild.Start(game.Runtime);
        game.Open("developer");
        game.Enter();
        // To the middle of their way.
        game.Tap("Line/Frames");
        Assert.Equal((30, false), (GameSettings.TargetFrameRate, GameSettings.toggleFramerate));
        game.Tap("Line/Resolution");
        Assert.Equal((540, 960), (game.Runtime.Screen.Width, game.Runtime.Screen.Height));
    });

    [Fact]
    public void Overlays_look_and_leave_nothing_behind() => GameHost.Play(game =>
    {
        DeveloperBuild.Start(game.Runtime);
        game.Enter();
        var (field, overlays) = (World.instance.parcelList[0], DeveloperBuild.Current!.Overlays);
        field.ActivateManager();
        World.instance.collectorManager.StartManager();
        overlays.EnableDebugInformation();
        overlays.EnableDebugInformation();
        game.Wait(60);
        var measure = Assert.Single(field.Object.Children, item => item.Name == nameof(ParcelDebug));
        Assert.Contains("/s in ", measure.Get<Brimvale.Engine.Label>()!.Text);
        ParcelService.TriggerRerenderParcels(ParcelService.GetParcelSlot(0)!);
        game.Wait(1);
        field = World.instance.parcelList[0];
        Assert.Contains(field.Object.Children, item => item.Name == nameof(ParcelDebug));
        overlays.DisableAll();
        game.Wait(1);
        Assert.Null(field.Listener);
        Assert.DoesNotContain(field.Object.Children, item => item.Name == nameof(ParcelDebug));
    });

    [Fact]
    public void The_bot_plays_a_new_kingdom_and_writes_its_table() => GameHost.Play(game =>
    {
        DeveloperBuild.Start(game.Runtime);
        game.Enter();
        var bot = DeveloperBuild.Current!.Bot;
        bot.StartNow();
        game.Wait(20);
        bot.StopNow();
        Assert.Equal(1, Brimvale.Engine.Time.Scale);
        Assert.True(bot.Output.Count > 100);
        Assert.Superset(new HashSet<string> { "Parcel Upgrade", "Abholer Upgrade", "Knight unlock", "Boss dead" }, bot.Output.Select(row => row.Action).ToHashSet());
        var field = DataService.data.ParcelDataCollection.ParcelDatas[0];
        Assert.InRange(field.levelCount, field.lastBoosterLevel + 1, field.nextBoosterLevel);
        Assert.True(bot.Output[^1].TotalSuperCashEarned > 0);
        Assert.StartsWith("IterationNumber,Second,", File.ReadAllText(Path.Combine(game.Runtime.Options.DataFolder, DTO.CSVEfficiencyData.FileName)));
    });

    [Fact]
    public void Everything_to_the_top_tells_what_it_costs() => GameHost.Play(game =>
    {
        DeveloperBuild.Start(game.Runtime);
        game.Enter();
        var rows = CheatCommands.MaxOut(world250er: false, [3, 50]);
        Assert.Equal(["Research cost", "Abholer cost", "Parcelprice id 0", "All Parcels cost", "Knights cost", "Total cost"], rows.Select(row => row.Action));
        var field = World.instance.parcelList[0].data;
        Assert.Equal((26, 50, 2), (field.levelCount, field.nextBoosterLevel, field.slotCount));
        Assert.Equal([50, 50], DataService.data.Battlefield.knights!.Skip(1).Take(2).Select(KnightTraining.LevelOf));
        AchievementService.ClaimableAll();
        Assert.True(AchievementService.HasClaimableTasks());
        Assert.All(AchievementService.GetOpenTasks(), task => Assert.Equal(0, task.FindClaimable()));
        AchievementService.WriteIntoOldQuestSystem();
        Assert.Contains(DataService.data.QuestDataCollection.quests!, quest => quest.currentValue == double.MaxValue);
        var (collectors, gold) = (DataService.data.collectorCount, DataService.data.bankBalance);
        game.Wait(10);
        Assert.True(DataService.data.bankBalance > gold);
        Assert.Equal(rows.Select(row => row.TotalCostCoins), CheatCommands.MaxOut(world250er: false, [3, 50]).Select(row => row.TotalCostCoins));
        Assert.Equal(collectors, DataService.data.collectorCount);
        Assert.Equal(rows[^1].TotalCostCoins, rows[0].TotalCostCoins + rows[1].TotalCostCoins + rows[3].TotalCostCoins + rows[4].TotalCostCoins, rows[^1].TotalCostCoins * 1e-9);
    });

    [Fact]
    public void A_save_made_beside_the_game_is_played_from_its_levels_on() => GameHost.Play(game =>
    {
        game.Enter();
        var save = Task.Run(() => TestWorld.Make(GameContent.Balance, gold: 1e30, diamonds: 0, [221, 1], [3, 30], collectors: 61)).Result;
        Controls.PlayerData.GoOnWith(save);
        game.Wait(0.5);
        game.WaitUntil(() => UI.HasLoadedCompletely, "the save is played");
        var (world, field) = (DataService.data, World.instance.parcelList[0]);
        Assert.Equal((200, 225, 5), (field.data.lastBoosterLevel, field.data.nextBoosterLevel, field.data.slotCount));
        Assert.Equal((50, 75), (world.lastCollectorLevel, world.nextCollectorLevel));
        UI.OpenParcelPopup(field);
        game.Wait(0.5);
        game.Tap("PopupParcel/Panel/Content/Confirm");
        Assert.Equal(222, field.data.levelCount);
    });
}
