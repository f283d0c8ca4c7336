namespace Brimvale;

public sealed partial class DataService
{
    /// <summary>Gold comes in while the player is away only with a manager for the collectors and one on the first field.</summary>
    private static bool EarnsIdleCash => data is { hasCollectorManager: true, firstParcelData.hasManager: true };

    /// <summary>Works out what the kingdom earns by itself, after any change of its economy.</summary>
    public static void CalculateIdleCash()
    {
        if (!HasData || !EarnsIdleCash) return;
        var rate = EconomyCalculatorService.CalculateIdleCash(out var plain);
        data.simlpeIdleCash = plain;
        data.simlpeIdleCashMax = Math.Max(plain, data.simlpeIdleCashMax);
        SetIdleCash(rate);
    }

    public static void SetIdleCash(double cash)
    {
        if (EarnsIdleCash) data.idleCash = cash;
    }
}
