namespace Brimvale.DTO;

/// <summary>
/// Finds numbers that would bring a kingdom to a standstill: gold that nobody earns, levels that cost nothing, orks that nobody beats.
/// Each answer is the name of the first record that nobody could play with, or nothing.
/// </summary>
public static class BalanceJudge
{
    /// <summary>No level makes anything so many times as dear or as good, no work takes so many seconds, and no field has so many orks.</summary>
    private const int Most = 1000;

    /// <summary>Where each field and kingdom multiplies, larger numbers would end beyond all that can be counted.</summary>
    private const double Largest = 1e100;

    public static string? FindFault(FormulaContext start, FormulaExtensions rows) =>
        !IsSound(start) ? nameof(FormulaContext)
        : rows.ManagerPriceCut < 0 ? nameof(rows.ManagerPriceCut)
        : FindFault(nameof(rows.Parcels), rows.Parcels, IsSound) ?? FindFault(nameof(rows.Knights), rows.Knights, IsSound);

    public static string? FindFault(PrestigeConfigCollection kingdoms) =>
        FindFault(nameof(kingdoms.PrestigeConfigs), kingdoms.PrestigeConfigs,
            static (kingdom, place) => kingdom.WorldId == place && IsSound(kingdom) && (kingdom.NeededIdleCash > 0 || place == 0));

    public static string? FindFault(BattlefieldConfigCollection battles) =>
        battles is not { BossFightDuration.timeSpan.TotalSeconds: >= 1, BattlefieldStartInfo: { OrksHP: > 0 and < Largest, BossHP: > 0 and < Largest } } ? nameof(BattlefieldConfigCollection)
        : FindFault(nameof(battles.BattlefieldIncreaseValues), battles.BattlefieldIncreaseValues, IsSound);

    public static bool IsSound(PrestigeConfig kingdom) =>
        kingdom is { Name.Length: > 0, PrestigeValue: > 0, CrownsReward: >= 0, NeededIdleCash: >= 0, PrincessAppearsTriggerValue: >= 0 and < 100 };

    /// <summary>Loading may become twice as fast with each level: nothing bounds it, so that more would soon be no number.</summary>
    private static bool IsSound(FormulaContext start) => start is
    {
        AbholerPriceStart: > 0 and < Largest, AbholerCapacityStart: > 0 and < Largest, AbholerLoadSpeedStart: > 0,
        AbholerPriceIncrease: >= 0 and < Most, AbholerCapacityIncrease: >= 0 and < Most, AbholerLoadSpeedIncrease: >= 0 and <= 1,
        AbholerCapacityUpgradeIncrease: >= 0 and < Most, AbholerCapacityExtraIncrease: >= 0 and < Most, FeldCapacityUpgradeIncrease: >= 0 and < Most,
    };

    private static bool IsSound(FeldStartInfo field, int place) => field.ID == place && field is
    {
        PriceStart: > 0 and < Largest, PriceIncrease: >= 1 and < Most, CapacityStart: > 0 and < Largest, Productivity: > 0 and < Largest,
        WorkerLoadTime: > 0 and < Most, WorkerWalkTime: > 0 and < Most,
    };

    private static bool IsSound(KnightIncreaseInfo knight, int place) => knight.KnightId == place && knight is
    {
        PriceStart: > 0 and < Largest, PriceIncrease: >= 1 and < Most, DPSStart: > 0 and < Largest, DPSIncrease: >= 0 and < Largest,
    };

    private static bool IsSound(BattleFieldIncreaseInfo battle, int place) => battle.ParcelId == place && battle is
    {
        OrksAmount: > 0 and < Most, OrksHPIncrease: > 0 and < Most, BossHPIncrease: > 0 and < Most,
    };

    /// <summary>The game looks for some rows by their number and for some by their place: both are the same.</summary>
    private static string? FindFault<T>(string list, List<T> rows, Func<T, int, bool> isSound)
    {
        foreach (var (place, row) in rows.Index())
            if (!isSound(row, place)) return $"{list}[{place}]";
        return null;
    }
}
