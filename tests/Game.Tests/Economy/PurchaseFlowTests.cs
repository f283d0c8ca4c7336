using System.Numerics;
using Brimvale.DTO;
using Xunit;

namespace Brimvale.Tests;

/// <summary>After each purchase the player looks at what he has, what comes next and who works.</summary>
public class PurchaseFlowTests
{
    private static PlayerWorldData Data => DataService.data;

    [Fact]
    public void Levels_are_seen_on_the_screen_and_in_the_field() => Kingdom.Play(game =>
    {
        var (field, collectors) = (World.instance.parcelList[0], World.instance.collectorManager);
        field.ActivateManager();
        collectors.StartManager();
        // The next level brings a second worker.
        (field.data.levelCount, field.data.lastBoosterLevel, field.data.nextBoosterLevel) = (50, 25, 50);
        ParcelService.TriggerUpdateParcels();
        BuyLevel(game, field.buttonLevelUp, "PopupParcel/Panel/Content/Confirm");
        Assert.False(game.Shows("Parcel0/Content/Workers/Worker1"));
        game.Tap("PopupParcel/Panel/Close");
        game.Wait(2);
        Assert.True(game.Shows("Parcel0/Content/Workers/Worker1"));
        Assert.Equal(Worker.WorkingState.walking, field.workerList[1].workingState);

        var income = game.Read("Display/Income");
        BuyLevel(game, collectors.buttonLevelUp, "PopupCollector/Panel/Content/LevelUp");
        Assert.NotEqual(income, game.Read("Display/Income"));
    });

    /// <summary>With just the gold for it: afterwards nothing is left, and nothing says that more could be bought.</summary>
    private static void BuyLevel(GameHost game, ButtonLevelUp button, string confirm)
    {
        Data.bankBalance = (BigInteger)button.Price();
        game.Wait(1.5);
        Assert.True(button.IsAffordable);
        var (gold, level, place) = (game.Read("Counters/Gold"), button.Level(), button.Object.Path);
        game.Tap(place);
        game.Wait(0.5);
        Assert.Equal(gold, game.Read(confirm + "/Content/Cost/Price"));
        game.Tap(confirm);
        game.Wait(1.5);
        Assert.Equal(("0", $"{level + 1}", false), (game.Read("Counters/Gold"), game.Read(place + "/Content/Level"), button.IsAffordable));
        Assert.Equal(ToolCollection.GetNumberString(button.Price()), game.Read(confirm + "/Content/Cost/Price"));
    }

    [Fact]
    public void Managers_set_everybody_to_work() => Kingdom.Play(game =>
    {
        var (field, collector) = (World.instance.parcelList[0], World.instance.collectorManager.collectorList[0]);
        Assert.False(game.Shows("Display/Income"));
        foreach (var (manager, works) in new (string, Func<bool>)[]
        {
            ("Parcel0/Content/Manager", () => field.workerList[0].workingState != Worker.WorkingState.waiting),
            ("Lead/CollectorManager", () => collector.collectorState != Collector.CollectorState.waiting),
        })
        {
            Data.bankBalance = (BigInteger)Data.managerPrice + 7;
            game.Wait(1.5);
            Assert.False(works());
            game.Tap(manager);
            game.Wait(0.5);
            game.Tap("PopupManager/Panel/Content/Hire");
            game.Wait(1.5);
            Assert.Equal(("7", true), (game.Read("Counters/Gold"), works()));
        }
        Assert.Equal(UI.IncomeText(Data.idleCash), game.Read("Display/Income"));
    });

    [Fact]
    public void Knights_stand_on_the_battlefield_and_cost_what_the_button_says() => Kingdom.Play(game =>
    {
        Data.bankBalance = 100_000;
        for (var level = 0; level < 2; level++)
        {
            game.Open("casern");
            game.Wait(1.5);
            var price = KnightService.GetKnightPrice(1, 0);
            var left = ToolCollection.BigIntegerToDouble(Data.bankBalance - ToolCollection.DoubleToBigInteger(price));
            Assert.Equal(ToolCollection.GetNumberString(price), game.Read("Knight1/Open/LevelUp/Content/Cost/Price"));
            game.Tap("Knight1/Open/LevelUp");
            game.Wait(1.5);
            Assert.Equal(ToolCollection.GetNumberString(left), game.Read("CasernLayer/Top/Head/Gold"));
            Assert.Equal(ToolCollection.GetNumberString(KnightService.GetKnightPrice(1, 0)), game.Read("Knight1/Open/LevelUp/Content/Cost/Price"));
            game.Tap("Close");
            game.Wait(0.5);
            Assert.True(game.Shows("Knight/Body"));
        }
    });

    /// <summary>Nobody sees a kingdom's factor; he sees what a worker and a collector bring home.</summary>
    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    public void Everybody_earns_by_his_kingdom(int kingdom) => Kingdom.Play(game =>
    {
        GameDataService.PlayerData.KingdomId = GameDataService.PlayerData.PrestigeIndex = kingdom;
        GameDataService.Boot();
        var config = GameDataService.GameConfig;
        var (place, row) = (config.PrestigeConfigCollection.Get(kingdom)!, config.FormulaCollection.FormulaExtensions.Parcels[0]);
        var expected = row.CapacityStart * place.PrestigeValue * config.ParcelDefinitionCollection.Get(place.FinalParcelResource)!.MaxCapa / 100;
        game.Tap("Worker0");
        game.WaitUntil(() => World.instance.parcelList[0].data.credit > 0, "the worker is back", 8);
        game.Wait(1);
        Assert.Equal("<sprite=0>" + ToolCollection.GetNumberString(expected), game.Read("Parcel0/Content/Credit"));

        (Data.bankBalance, World.instance.parcelList[0].data.credit) = (0, 1e6);
        game.Tap("Collector0");
        game.WaitUntil(() => Data.bankBalance > 0, "the collector is back");
        game.Wait(1.5);
        Assert.Equal(ToolCollection.GetNumberString(FormulaService.GetAbholerKapazitaet(0) * place.PrestigeValue), game.Read("Counters/Gold"));
    });
}
