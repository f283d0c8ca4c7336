using Brimvale.DTO;
using Xunit;

namespace Brimvale.Tests;

/// <summary>After each purchase the player looks at what he has, what comes next and who works.</summary>
public class PurchaseFlowTests
{
    private static PlayerWorldData Data => DataService.data;

    [Fact]
    public void Levels_of_a_field_are_seen_on_the_screen_and_in_the_field() => Kingdom.Play(game =>
    {
        var field = World.instance.parcelList[0];
        field.ActivateManager();
        World.instance.collectorManager.StartManager();
        // The next level brings a second worker.
        (field.data.levelCount, field.data.lastBoosterLevel, field.data.nextBoosterLevel) = (50, 25, 50);
        ParcelService.TriggerUpdateParcels();
        Data.bankBalance = (System.Numerics.BigInteger)field.GetLevelPrice(0);
        game.Wait(1.5);
        var (income, gold) = (game.Read("Display/Income"), game.Read("Counters/Gold"));
        Assert.True(field.buttonLevelUp.IsAffordable);

        game.Tap("Parcel0/Buttons/ButtonLevelUp");
        game.Wait(0.5);
        Assert.Equal(gold, game.Read("PopupParcel/Panel/Content/Confirm/Content/Cost/Price"));
        game.Tap("PopupParcel/Panel/Content/Confirm");
        game.Wait(1.5);
        Assert.Equal(("0", "50"), (game.Read("Counters/Gold"), game.Read("Parcel0/Buttons/ButtonLevelUp/Content/Level")));
        Assert.Equal(ToolCollection.GetNumberString(field.GetLevelPrice(0)), game.Read("PopupParcel/Panel/Content/Confirm/Content/Cost/Price"));
        Assert.False(field.buttonLevelUp.IsAffordable);
        Assert.NotEqual(income, game.Read("Display/Income"));

        Assert.False(game.Shows("Parcel0/Content/Workers/Worker1"));
        game.Tap("PopupParcel/Panel/Close");
        game.Wait(2);
        Assert.True(game.Shows("Parcel0/Content/Workers/Worker1"));
        Assert.Equal(Worker.WorkingState.walking, field.workerList[1].workingState);
    });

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
            Data.bankBalance = (System.Numerics.BigInteger)Data.managerPrice + 7;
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

    /// <summary>Nobody sees a kingdom's factor; he sees what a worker brings home.</summary>
    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    public void Fields_yield_by_their_kingdom(int kingdom) => Kingdom.Play(game =>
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
    });
}
