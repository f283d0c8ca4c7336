using Xunit;

namespace Brimvale.Tests;

public class IdleIncomeTests
{
    // Fields that make 10, 20, 30 and 40 a second with their managers' boosts, half of it without.
    [Theory]
    [InlineData(45, 100, 45, 30)]
    [InlineData(1000, 100, 100, 50)]
    [InlineData(30, 100, 30, 30)] // Exactly what two fields make: the third one overflows.
    [InlineData(45, 12, 45, 12)]
    [InlineData(0, 0, 0, 0)]
    public void The_weaker_half_of_the_chain_counts(double throughput, double plainThroughput, double rate, double plain)
    {
        var income = new IdleIncome(throughput, plainThroughput);
        foreach (var field in new double[] { 10, 20, 30, 40 })
            if (!income.Add(field, field / 2))
                break;
        Assert.Equal((rate, plain), (income.Rate, income.Plain));
    }

    [Fact]
    public void Levels_that_nobody_can_carry_leave_the_income_as_it_is_and_as_it_is_shown() => Kingdom.Play(game =>
    {
        var field = World.instance.parcelList[0];
        field.ActivateManager();
        World.instance.collectorManager.StartManager();
        var shown = new List<double>();
        foreach (var level in new[] { 5, 6, 26, 51 })
        {
            field.LevelUp(level + 1 - field.data.levelCount);
            field.AddNewWorker();
            game.Wait(60);
            shown.Add(DataService.data.idleCash);
            var gold = DataService.data.bankBalance;
            game.Wait(300);
            Assert.Equal(shown[^1], (double)(DataService.data.bankBalance - gold) / 300, 0.05 * shown[^1]);
        }
        Assert.All(shown, income => Assert.Equal(shown[0], income, 6));
    });
}
