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
            game.Enter();
            for (var i = 0; i < 5; i++) game.Tap("Gold/Developer");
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
        overlays.DisableAll();
        game.Wait(1);
        Assert.Null(field.Listener);
        Assert.DoesNotContain(field.Object.Children, item => item.Name == nameof(ParcelDebug));
    });

    [Fact]
    public void The_bot_plays_the_running_game_and_writes_its_table() => GameHost.Play(game =>
    {
        DeveloperBuild.Start(game.Runtime);
        game.Enter();
        CheatCommands.Field10_Knight5();
        game.WaitUntil(() => UI.HasLoadedCompletely && ParcelService.GetParcelAmount() == 10, "the test world is open");
        var bot = DeveloperBuild.Current!.Bot;
        bot.StartNow();
        game.Wait(20);
        bot.StopNow();
        Assert.Equal(1, Brimvale.Engine.Time.Scale);
        Assert.True(bot.Output.Count > 100);
        Assert.Contains(bot.Output, row => row.Action == "Parcel Upgrade");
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
        Assert.Equal(rows[^1].TotalCostCoins, rows[0].TotalCostCoins + rows[1].TotalCostCoins + rows[3].TotalCostCoins + rows[4].TotalCostCoins, rows[^1].TotalCostCoins * 1e-9);
    });
}
