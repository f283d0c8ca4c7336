using Brimvale.DTO;
using Xunit;

namespace Brimvale.Tests;

public class FormulaTextTests
{
    [Fact]
    public void The_written_formulas_are_those_that_the_game_computes_with()
    {
        using var game = new SavedGame();
        FormulaService.Init();
        var (context, rows) = (game.Config.FormulaCollection.FormulaContext, game.Config.FormulaCollection.FormulaExtensions);
        foreach (var level in new[] { 3, 24, 25, 26, 99, 250 })
        {
            var land = rows.GetParcel(4);
            var field = new ParcelData { id = 4, levelCount = level };
            var inputs = context.Clone();
            (inputs.FeldPrice, inputs.FeldPriceIncrease, inputs.FeldLevel, inputs.Feld25Schritt) = (land.PriceStart, land.PriceIncrease, level, level / 25);
            (inputs.ParcelProductivity, inputs.WorkerLoadSpeed, inputs.WorkerWalkTime) = (land.Productivity, land.WorkerLoadTime, land.WorkerWalkTime);
            Assert.Equal(FormulaService.GetFieldPreis(field, 1), BrimvaleGameFormula.FeldPreis2(inputs));
            Assert.Equal(FormulaService.GetFieldErtrag(field, 1), (land.WorkerLoadTime + land.WorkerWalkTime) * BrimvaleGameFormula.ParcelProductivityLinear2(inputs), 0.001);

            (game.World.collectorLevelCount, game.World.collectorLevelPrice, game.World.collectorCapacity, game.World.collectorLoadingSpeed) = (level, 1234, 5678, 91);
            (inputs.AbholerPrice, inputs.AbholerCapacity, inputs.AbholerLoadSpeed, inputs.Abholer25Schritt) = (1234, 5678, 91, level % 25 == 0 ? 1 : 0);
            if (level - 1 < inputs.AbholerCapacityExtraIncreaseUntilLevel) inputs.AbholerCapacityIncrease = inputs.AbholerCapacityExtraIncrease;
            Assert.Equal(FormulaService.GetAbholerPreis(1), Math.Ceiling(BrimvaleGameFormula.AbholerPreisBerechnung(inputs)));
            Assert.Equal(FormulaService.GetAbholerKapazitaet(1), Math.Ceiling(BrimvaleGameFormula.AbholerKapazitaetBerechnung(inputs)));
            Assert.Equal(FormulaService.GetAbholerLoadSpeed(1), Math.Ceiling(BrimvaleGameFormula.AbholerLoadSpeedBerechnung(inputs)));

            var row = rows.GetKnight(3)!;
            var knight = new KnightData { id = 3, levelCount = level, attack = 50 };
            (inputs.KnightPrice, inputs.KnightPriceIncrease, inputs.KnightLevel, inputs.KnightDPS, inputs.KnightDPSIncrease) = (row.PriceStart, row.PriceIncrease, level - 1, 50, row.DPSIncrease);
            Assert.Equal(FormulaService.GetKnightPrice(knight, 1), BrimvaleGameFormula.KnightPreis2(inputs));
            Assert.Equal(FormulaService.GetKnightDPS(knight, 1), BrimvaleGameFormula.KnightDPSLinear(inputs));
        }
    }
}
