namespace Brimvale;

using static BrimvaleGameFormulaNonGenerated;

public static partial class FormulaService
{
    public static double GetKnightPrice(KnightData knight, int amountLevels)
    {
        var row = KnightRow(knight.id);
        return Math.Min(KnightPreis2(row.PriceStart, row.PriceIncrease, knight.levelCount - 2 + amountLevels), double.MaxValue);
    }

    /// <summary>Damage a second, before research.</summary>
    public static double GetKnightDPS(KnightData knight, int amountLevels)
    {
        var row = KnightRow(knight.id);
        var dps = knight.levelCount == 2 ? row.DPSStart : OrStart(knight.attack, row.DPSStart);
        for (var i = 0; i < amountLevels; i++) dps = KnightDPSLinear(dps, row.DPSIncrease);
        return dps;
    }

    /// <summary>What the orks of a field's battle can take in all.</summary>
    public static double GetOrksHP(int parcelId) => GameDataService.GameConfig.BattlefieldConfigCollection.GetOrksHP(parcelId);

    public static double GetBossHP(int parcelId) => GameDataService.GameConfig.BattlefieldConfigCollection.GetBossHP(parcelId);

    private static KnightIncreaseInfo KnightRow(int knightId) =>
        Rows.GetKnight(knightId) ?? throw new InvalidOperationException($"The formulas have no row for knight {knightId}.");
}
