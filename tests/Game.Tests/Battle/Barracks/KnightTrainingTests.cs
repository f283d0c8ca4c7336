using System.Numerics;
using Brimvale.DTO;
using Xunit;

namespace Brimvale.Tests;

public class KnightTrainingTests
{
    [Theory]
    [InlineData(10, 4, LevelUpFactorPanel.UpToTen, 4)]
    [InlineData(10, 0, LevelUpFactorPanel.UpToTen, 1)]
    [InlineData(10, 4, LevelUpFactorPanel.One, 1)]
    [InlineData(10, 14, LevelUpFactorPanel.UpToTen, 10)]
    [InlineData(10, 14, LevelUpFactorPanel.Most, 14)]
    [InlineData(10, 40, LevelUpFactorPanel.Most, 15)]
    [InlineData(23, 4, LevelUpFactorPanel.UpToTen, 2)]
    [InlineData(24, 4, LevelUpFactorPanel.UpToTen, 4)]
    public void Levels_are_offered_as_gold_and_next_skill_allow(int level, int paidLevels, int factor, int offered)
    {
        using var army = new Army();
        var knight = army.Hire(1, level, 10);
        army.Save.World.bankBalance = (BigInteger)Math.Ceiling(KnightTraining.PriceOf(knight, paidLevels));
        Assert.Equal(offered, KnightTraining.CountOffered(knight, factor));
    }

    [Fact]
    public void A_film_is_worth_a_minute_of_income()
    {
        using var army = new Army();
        var knight = army.Hire(1, 1, 10);
        var second = KnightTraining.PriceOf(knight, 2);
        army.Save.World.simlpeIdleCash = (second + 1) / 60;
        Assert.Equal(2, KnightTraining.CountForFilm(knight));
        army.Save.World.simlpeIdleCash = 0.1;
        Assert.Equal(0, KnightTraining.CountForFilm(knight));
        army.Save.World.simlpeIdleCash = 1e12;
        Assert.Equal((int)army.Save.Config.KnightsCollection.MaxLevelCapPerAd, KnightTraining.CountForFilm(knight));
    }

    [Fact]
    public void Nobody_is_hired_without_the_gold()
    {
        using var army = new Army();
        army.Save.World.bankBalance = 49;
        Assert.False(KnightTraining.Offer(army.First));
        Assert.False(KnightTraining.Buy(army.First, 1));
        Assert.Equal((49, KnightData.State.inactive), ((int)army.Save.World.bankBalance, army.First.state));
        army.Save.World.bankBalance = 50;
        Assert.True(KnightTraining.Offer(army.First));
        Assert.Equal(KnightData.State.available, army.First.state);
    }
}
