using Brimvale.DTO;
using Xunit;

namespace Brimvale.Tests;

/// <summary>What the formulas and numbers of the balance must keep to, whatever a designer writes there.</summary>
public class FormulaCurveTests
{
    private const int Levels = 300;

    [Fact]
    public void Each_level_costs_more_and_gives_more_than_the_last()
    {
        using var game = new SavedGame();
        var rows = game.Config.FormulaCollection.FormulaExtensions;
        foreach (var row in rows.Parcels)
        {
            var field = new ParcelData { id = row.ID, levelCount = 2 };
            Rises($"price of field {row.ID}", level => FormulaService.GetFieldPreis(field, level));
            Rises($"yield of field {row.ID}", level => FormulaService.GetFieldErtrag(field, level));
        }
        foreach (var row in rows.Knights)
        {
            var knight = new KnightData { id = row.KnightId, levelCount = 2 };
            Rises($"price of knight {row.KnightId}", level => FormulaService.GetKnightPrice(knight, level));
            Rises($"damage of knight {row.KnightId}", level => FormulaService.GetKnightDPS(knight, level));
        }
        game.World.collectorLevelCount = 2;
        Rises("price of the collectors", FormulaService.GetAbholerPreis);
        Rises("capacity of the collectors", FormulaService.GetAbholerKapazitaet);
        Rises("speed of the collectors", FormulaService.GetAbholerLoadSpeed);
    }

    [Fact]
    public void Many_levels_at_once_are_worth_as_many_single_ones()
    {
        using var game = new SavedGame();
        var (world, knight) = (game.World, new KnightData { id = 1, levelCount = 2 });
        world.collectorLevelCount = 2;
        var atOnce = Next(Levels);
        for (var i = 0; i < Levels; i++)
        {
            (world.collectorLevelPrice, world.collectorCapacity, world.collectorLoadingSpeed, knight.attack) = Next(1);
            world.collectorLevelCount++;
            knight.levelCount++;
        }
        Assert.Equal(atOnce, (world.collectorLevelPrice, world.collectorCapacity, world.collectorLoadingSpeed, knight.attack));

        (double, double, double, double) Next(int levels) =>
            (FormulaService.GetAbholerPreis(levels), FormulaService.GetAbholerKapazitaet(levels), FormulaService.GetAbholerLoadSpeed(levels), FormulaService.GetKnightDPS(knight, levels));
    }

    private static void Rises(string what, Func<int, double> at)
    {
        for (var level = 1; level <= Levels; level++)
            Assert.True(at(level) > at(level - 1), $"The {what} doesn't rise {level} levels ahead: {at(level - 1)}, then {at(level)}.");
    }
}
