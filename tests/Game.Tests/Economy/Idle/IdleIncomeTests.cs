using Brimvale.DTO;
using Xunit;

namespace Brimvale.Tests;

public class IdleIncomeTests
{
    private static PlayerWorldData Data => DataService.data;

    // Fields that make 10, 20 and 30 a second. Bags are filled in no time, and each field lies a second farther, there and back.
    [Theory]
    [InlineData(5, 5, 5)] // The first field fills all bags.
    [InlineData(30, 20, 20)] // A third of the time for the first field, the rest for half of the second.
    [InlineData(50, 30, 30)]
    [InlineData(200, 60, 80)]
    [InlineData(0, 0, 0)]
    public void Collectors_bring_home_what_they_can_carry(double capacity, double rate, double carried)
    {
        var income = new IdleIncome(capacity, 0, 1);
        foreach (var place in new[] { 1, 2, 3 }) income.Add(place, 10 * place);
        Assert.Equal(rate, income.Rate, 6);
        Assert.Equal(carried, income.Carried, 6);
        Assert.Equal(60, income.Grown);
    }

    /// <summary>Fields with managers and collectors who can carry nearly half of what grows.</summary>
    private static void Arrange(GameHost game, int fields, int collectors)
    {
        game.Step = 0.05f;
        for (var field = 1; field < fields; field++) Kingdom.AddField();
        foreach (var field in World.instance.parcelList)
        {
            field.ActivateManager();
            field.LevelUp(10 + 15 * (fields - field.data.id));
            while (field.workerList.Count < field.WorkerCount) field.AddNewWorker();
        }
        var manager = World.instance.collectorManager;
        manager.StartManager();
        while (manager.collectorList.Count < collectors) manager.UpdateCollectorList(true);
        while (EconomyCalculatorService.GetIncome() is var income && income.Rate < 0.4 * income.Grown) CollectorManager.LevelUp(1);
        game.Wait(300);
    }

    private static double Earn(GameHost game, int seconds)
    {
        var gold = Data.bankBalance;
        game.Wait(seconds);
        return (double)(Data.bankBalance - gold) / seconds;
    }

    [Theory]
    [InlineData(1, 1)]
    [InlineData(2, 8)]
    [InlineData(5, 1)]
    [InlineData(18, 4)]
    public void The_bank_gets_what_is_shown(int fields, int collectors) => Kingdom.Play(game =>
    {
        Account.Current.Profile.Friends = [.. Enumerable.Range(1, 10)];
        Arrange(game, fields, collectors);
        Assert.Equal(1, Earn(game, 1200) / Data.idleCash, 0.15);
        // Ten friends are worth half of it again.
        Assert.Equal(1.5, Data.idleCash / Data.simlpeIdleCash, 0.01);
    });

    [Fact]
    public void Neither_another_field_nor_another_collector_makes_the_income_less() => Kingdom.Play(game =>
    {
        Arrange(game, fields: 4, collectors: 3);
        var earned = Earn(game, 900);
        World.instance.collectorManager.UpdateCollectorList(true);
        Assert.InRange(Earn(game, 900), earned, 1.3 * earned);

        var shown = Data.idleCash;
        Kingdom.AddField().ActivateManager();
        game.Wait(1);
        Assert.InRange(Data.idleCash, shown, 1.3 * shown);
    });
}
