namespace Brimvale;

public static partial class FormulaService
{
    public static double GetKnightPrice(KnightData knight, int amountLevels)
    {
        var variables = VariablesOf(knight);
        GoToLevel(ref variables, variables.KnightLevel + amountLevels);
        return Math.Min(BrimvaleGameFormula.KnightPreis2(variables), double.MaxValue);
    }

    /// <summary>Damage a second, before research.</summary>
    public static double GetKnightDPS(KnightData knight, int amountLevels)
    {
        var variables = VariablesOf(knight);
        for (var i = 0; i < amountLevels; i++)
        {
            GoToLevel(ref variables, variables.KnightLevel + 1);
            variables.KnightDPS = BrimvaleGameFormula.KnightDPSLinear(variables);
        }
        return variables.KnightDPS;
    }

    /// <summary>What the orks of a field's battle can take in all.</summary>
    public static double GetOrksHP(int parcelId) => GameDataService.GameConfig.BattlefieldConfigCollection.GetOrksHP(parcelId);

    public static double GetBossHP(int parcelId) => GameDataService.GameConfig.BattlefieldConfigCollection.GetBossHP(parcelId);

    private static FormulaContext VariablesOf(KnightData knight)
    {
        var row = Rows.GetKnight(knight.id) ?? throw new InvalidOperationException($"The formulas have no row for knight {knight.id}.");
        return Constants with
        {
            KnightId = knight.id,
            KnightLevel = knight.levelCount - 2,
            KnightPrice = OrStart(knight.currentPrice, row.PriceStart),
            KnightPriceStart = row.PriceStart,
            KnightPriceIncrease = row.PriceIncrease,
            KnightDPS = knight.levelCount == 2 ? row.DPSStart : OrStart(knight.attack, row.DPSStart),
            KnightDPSStart = row.DPSStart,
            KnightDPSIncrease = row.DPSIncrease,
        };
    }

    private static void GoToLevel(ref FormulaContext knight, int level) => (knight.KnightLevel, knight.Knight25Step) = (level, StepAt(level));
}
