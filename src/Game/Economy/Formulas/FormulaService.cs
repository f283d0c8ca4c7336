namespace Brimvale;

/// <summary>
/// Every price, yield and strength that depends on a level. "Levels ahead" counts from the record's present level: 0 is what
/// the next level costs or the present one gives. The curves themselves are the designers' (BrimvaleGameFormula).
/// </summary>
public static partial class FormulaService
{
    private const int BoostStep = 25;

    private static ref FormulaContext? _context => ref Session.Current.FormulaContext;

    private static FormulaContext Constants =>
        _context ?? throw new InvalidOperationException("The formulas are asked before a kingdom has started.");

    // Read anew each time: remote balancing may replace the rows.
    private static FormulaExtensions Rows => GameDataService.GameConfig.FormulaCollection.FormulaExtensions;

    /// <summary>At each start of a kingdom, after remote balancing.</summary>
    public static void Init(FormulaContext? ctx = null) => _context = ctx ?? GameDataService.GameConfig.FormulaCollection.FormulaContext;

    /// <summary>Prices and capacities stop growing at the largest number there is.</summary>
    private static double Bounded(double value) => double.IsInfinity(value) ? double.MaxValue : value;

    private static int StepAt(int level) => level != 0 && level % BoostStep == 0 ? 1 : 0;

    private static double OrStart(double stored, double start) => stored != 0 ? stored : start;
}

public sealed partial class Session
{
    internal FormulaContext? FormulaContext;
}
