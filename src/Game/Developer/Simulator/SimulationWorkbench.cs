/*
 * Computes the balance tables straight from the formulas, without playing step by step. Compute
 * opens a session of its own, then adds the fields, the knights and the battles, in that order,
 * because the latter two look up in Fields who pays for them. Each Add turns one configured entry
 * into a result record, with waiting times as finished text. Print then writes the three lists as
 * tables.
 */
using System.Globalization;

namespace Brimvale.Developer;

/// <summary>Works out for a designer what the fields, knights and bosses of content/balance/GameSimulation.json mean: income, costs, waiting.</summary>
public sealed class SimulationWorkbench
{
    /// <summary>
    /// A boss must fall in less than this: 1500 hit points need 50 damage a second, and exactly 50
    /// is still too little for the level search.
    /// </summary>
    private const int BossSeconds = 30;

    private readonly GameSimulationCollection _simulation;

    private SimulationWorkbench(GameSimulationCollection simulation) => _simulation = simulation;

    public List<GameSimulationParcelResult> Fields { get; } = [];

    /// <summary>
    /// A knight whose paying field isn't simulated is missing here and in TotalDPS.
    /// </summary>
    public List<GameSimulationKnightResult> Knights { get; } = [];

    public List<GameSimBattleFieldResult> Battles { get; } = [];

    /// <summary>Of all knights but the player's own sword, at their levels.</summary>
    public double TotalDPS { get; private set; }

    public static SimulationWorkbench Compute(IGameDTO content) => Session.Apart(() =>
    {
        var config = content.GameConfig.ToDTO();
        GameDataService.Open(content, config, content.TemplatePlayerData.ToDTO());
        DataService.data = new();
        FormulaService.Init();
        var bench = new SimulationWorkbench(config.GameSimulation);
        foreach (var field in config.GameSimulation.Simulations) bench.Add(field);
        // The place in the list is the knight's id, so moving an entry makes it another knight.
        for (var i = 0; i < config.GameSimulation.Knights.Count; i++) bench.Add(config.GameSimulation.Knights[i], i);
        foreach (var battle in config.GameSimulation.BattleFields) bench.Add(battle);
        return bench;
    });

    /// <summary>
    /// Leaves out DPSCost and OrksHP. The widths in the headings and in the rows must be changed
    /// together.
    /// </summary>
    public void Print(TextWriter to)
    {
        to.WriteLine($"{"field",5} {"level",5} {"gold/s",10} {"all, gold/s",11} {"cost",10} {"earned in",14}");
        foreach (var field in Fields)
            to.WriteLine(Line($"{field.ParcelId,5} {field.ParcelLevel,5} {field.CashPerSecond,10:g4} {field.TotalCashPerSecond,11:g4} {field.LevelCost,10:g4} {field.TimeTillLevelReached,14}"));
        to.WriteLine($"\n{"knight",6} {"level",5} {"gold/damage",11} {"best until",10} {"hired after",14} {"trained after",14}");
        foreach (var knight in Knights)
            to.WriteLine(Line($"{knight.KnightId,6} {knight.KnightLevel,5} {knight.DPSPrice,11:g4} {knight.MostEfficientTillLevel,10} {knight.TimeTillUnlockKnight,14} {knight.TimeTillDPSAffordable,14}"));
        to.WriteLine($"\n{"boss",4} {"hit points",10} {"needs dps",10} {"at level",8} {"beaten after",14}");
        foreach (var battle in Battles)
            to.WriteLine(Line($"{battle.ParcelId,4} {battle.BossHP,10:g4} {battle.NeededDPSForBoss,10:g4} {battle.MinLevelDefeatBoss?.ToString(CultureInfo.InvariantCulture) ?? "none",8} {battle.TimeTillBossDefeated,14}"));
    }

    private void Add(GameSimulationParcel simulated)
    {
        // The formulas count their steps from this level count, so step 0 is the field as it
        // starts.
        var field = new ParcelData { id = simulated.ParcelId, levelCount = 2 };
        var income = FormulaService.GetFieldErtrag(field, simulated.ParcelLevel) / _simulation.ParcelWorkerTime;
        // The total runs on from the field added before: incomes of 10 and 20 give totals of 10
        // and 30. The order of the configured fields therefore matters.
        var total = income + (Fields.Count > 0 ? Fields[^1].TotalCashPerSecond : 0);
        var (cost, seconds) = (0.0, 0.0);
        // For a level of 3 the prices of steps 0, 1 and 2 are added up; a level of 0 costs nothing
        // and takes no time.
        for (var level = 0; level < simulated.ParcelLevel; level++)
        {
            var price = FormulaService.GetFieldPreis(field, level);
            cost += price;
            seconds += price / (total + FormulaService.GetFieldErtrag(field, level) / _simulation.ParcelWorkerTime);
        }
        Fields.Add(new(simulated.ParcelId, simulated.ParcelLevel, income, total, cost, Duration(seconds)));
    }

    private void Add(GameSimulationKnight simulated, int id)
    {
        // Unless told otherwise each second field pays for a knight.
        var paying = simulated.ParcelId != 0 ? simulated.ParcelId : Math.Min(2 * id, 17);
        // By default knight 3 is paid by field 6, and from knight 9 on it is field 17.
        if (Fields.Find(field => field.ParcelId == paying) is not { } payer) return;
        var (knight, level) = (new KnightData { id = id, levelCount = 2 }, Math.Max(simulated.KnightLevel, 2));
        var cost = Enumerable.Range(0, level).Sum(step => FormulaService.GetKnightPrice(knight, step));
        // The knight already has a level count of 2, so level 5 is read three steps further on.
        var dps = FormulaService.GetKnightDPS(knight, level - 2);
        if (id != 0) TotalDPS += dps;
        // Both times assume that the paying field's total income goes to this knight alone: the
        // first is for all the training, the second for the first price only.
        Knights.Add(new(id, level, FormulaService.GetKnightPrice(knight, level - 2) / dps, GetEfficientLevel(knight), cost,
            Duration(cost / payer.TotalCashPerSecond), Duration(FormulaService.GetKnightPrice(knight, 0) / payer.TotalCashPerSecond)));
    }

    /// <summary>The last level whose damage costs no more than the next knight's first.</summary>
    private int GetEfficientLevel(KnightData knight)
    {
        // The last knight has no successor to be compared with and gets 0.
        if (GameDataService.GameConfig.FormulaCollection.FormulaExtensions.GetKnight(knight.id + 1) == null) return 0;
        var next = new KnightData { id = knight.id + 1, levelCount = 2 };
        var limit = FormulaService.GetKnightPrice(next, 0) / FormulaService.GetKnightDPS(next, 0);
        var level = 0;
        // Stops at the first level that is too dear. With a limit of 10 and 6, 8 and 11 gold per
        // damage at levels 2, 3 and 4, the answer is 3; if level 2 is too dear already, it stays
        // 0. The configured maximum itself isn't tried.
        for (var i = 2; i < _simulation.EfficiencyCheckMaxLevel && FormulaService.GetKnightPrice(knight, i - 2) / FormulaService.GetKnightDPS(knight, i - 2) <= limit; i++) level = i;
        return level;
    }

    private void Add(GameSimBattleField simulated)
    {
        if (Fields.Find(field => field.ParcelId == simulated.ParcelId) is not { } payer) return;
        var boss = FormulaService.GetBossHP(simulated.ParcelId);
        var knights = simulated.KnightIds.ConvertAll(id => new KnightData { id = id, levelCount = 2 });
        // All knights of the battle are trained by the same number of steps. Step 0 is a valid
        // answer, so the numbers are made nullable, and null means that no step tried is enough.
        var level = Enumerable.Range(0, _simulation.CheckLevels).Cast<int?>()
            .FirstOrDefault(step => boss / knights.Sum(knight => FormulaService.GetKnightDPS(knight, step!.Value)) < BossSeconds);
        // Without a sufficient level the cost is infinite, which Duration turns into "never".
        var cost = level is { } levels ? knights.Sum(knight => Enumerable.Range(0, levels).Sum(step => FormulaService.GetKnightPrice(knight, step))) : double.PositiveInfinity;
        Battles.Add(new(simulated.ParcelId, boss, FormulaService.GetOrksHP(simulated.ParcelId), boss / BossSeconds, level, Duration(cost / payer.TotalCashPerSecond)));
    }

    /// <summary>
    /// TimeSpan would throw on an infinite or too large number, so those are caught first, and NaN
    /// fails the comparison too. 90061 seconds become 01.01:01:01; parts of a second are dropped.
    /// </summary>
    private static string Duration(double seconds) =>
        seconds < TimeSpan.MaxValue.TotalSeconds / 2 ? TimeSpan.FromSeconds(seconds).ToString(@"dd\.hh\:mm\:ss", CultureInfo.InvariantCulture) : "never";

    /// <summary>
    /// The text arrives unformatted, so that numbers get a decimal point whatever the culture of
    /// the machine.
    /// </summary>
    private static string Line(FormattableString text) => FormattableString.Invariant(text);
}

/// <summary>
/// CashPerSecond is the field's own income, TotalCashPerSecond includes the fields added before it.
/// </summary>
public sealed record GameSimulationParcelResult(int ParcelId, int ParcelLevel, double CashPerSecond, double TotalCashPerSecond, double LevelCost, string TimeTillLevelReached);

/// <summary>
/// DPSPrice is the gold for one point of damage at the level reached, DPSCost the sum of the prices
/// paid.
/// </summary>
public sealed record GameSimulationKnightResult(
    int KnightId, int KnightLevel, double DPSPrice, int MostEfficientTillLevel, double DPSCost, string TimeTillDPSAffordable, string TimeTillUnlockKnight);

/// <summary>
/// MinLevelDefeatBoss counts steps above the starting level, so 0 means untrained knights are
/// enough.
/// </summary>
public sealed record GameSimBattleFieldResult(int ParcelId, double BossHP, double OrksHP, double NeededDPSForBoss, int? MinLevelDefeatBoss, string TimeTillBossDefeated);
