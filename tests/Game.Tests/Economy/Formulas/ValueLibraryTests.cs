using Xunit;

namespace Brimvale.Tests;

public class ValueLibraryTests
{
    [Fact]
    public void A_curve_begins_in_its_own_segment_and_runs_on()
    {
        List<FactoryValues> segments = [new() { countUpgLevel = 10, slope = 1 }, new() { countUpgLevel = 5, slope = 0.2f }, new() { countUpgLevel = 10 }];
        List<FactoryModifiers> modifiers = [new() { slopeMultiplier = 2 }, new() { slopeMultiplier = 3, discount = 0.5f }, new()];
        var curve = new LevelCurve(segments, modifiers, 100, 1);
        curve.SetBounds();

        Assert.Equal([1100, 2200, 2200], segments.Select(segment => segment.maxValue), (one, other) => Math.Abs(one - other) < 0.001);
        Assert.Equal(100, curve.GetResult(0, 1));
        Assert.Equal(100 + 2100 * 0.9, curve.GetResult(0, 10), 0.001);
        Assert.Equal(2200, curve.GetResult(0, 11), 0.001);
        Assert.Equal(1100 * 2 * 0.5, curve.GetResult(1, 1), 0.001);
        Assert.Equal(1100 + (13200 - 1100) * 0.4, curve.GetResult(1, 3), 0.001);
        Assert.Equal([0, 0, 1, 1, -1], new[] { (0, 10), (1, 0), (1, 5), (0, 15), (1, 16) }.Select(at => LevelCurve.FindSegment(segments, at.Item1, at.Item2)));
    }

    [Fact]
    public void The_designers_curves_follow_the_fields_and_knights()
    {
        GameDataService.GameConfig = GameContent.Balance.GameConfig.ToDTO();
        FormulaService.Init();
        var library = ValueLibrary.Build().Get<ValueLibrary>()!;
        library.InitValueLibrary();

        foreach (var field in new[] { 0, 5, 17 })
        {
            Assert.Equal(FormulaService.GetFieldErtragStart(field), library.GetIncomeOutput(field, 1), 0.001 * FormulaService.GetFieldErtragStart(field));
            Assert.All([1, 26, 400], level => Assert.Equal(25, library.allSellValues[field + library.GetSegmentCount(field, level, library.allSellValues)].countUpgLevel));
        }
        Assert.Equal(-17, library.GetSegmentCount(17, 1000, library.allSellValues));
        // A skill costs about as much as a dozen of the levels that lead to it.
        foreach (var knight in new[] { 1, 5, 9 })
        {
            var level = FormulaService.GetKnightPrice(new() { id = knight, levelCount = 25 }, 0);
            Assert.InRange(library.GetFactoryLevelCosts(knight, 25) * 5 / level, 3, 15);
        }
    }
}
