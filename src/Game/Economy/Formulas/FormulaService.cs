namespace Brimvale;

/// <summary>
/// Every price, yield and strength that depends on a level. "Levels ahead" counts from the record's present level: 0 is what
/// the next level costs or the present one gives.
/// </summary>
public static partial class FormulaService
{
    private static ref FormulaContext? _context => ref Session.Current.FormulaContext;

    /// <summary>The constants of all formulas; nobody writes to them.</summary>
    private static FormulaContext Context =>
        _context ?? throw new InvalidOperationException("The formulas are asked before a kingdom has started.");

    // Read anew each time: remote balancing may replace the rows.
    private static FormulaExtensions Rows => GameDataService.GameConfig.FormulaCollection.FormulaExtensions;

    /// <summary>At each start of a kingdom, after remote balancing.</summary>
    public static void Init(FormulaContext? ctx = null) => _context = ctx ?? GameDataService.GameConfig.FormulaCollection.FormulaContext.Clone();

    /// <summary>Prices and capacities stop growing at the largest number there is.</summary>
    private static double Bounded(double value) => double.IsInfinity(value) ? double.MaxValue : value;

    private static double OrStart(double stored, double start) => stored != 0 ? stored : start;
}

public sealed partial class Session
{
    internal FormulaContext? FormulaContext;
}
