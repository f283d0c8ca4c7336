namespace Brimvale;

/// <summary>
/// The level curves of the economy. Each is one expression in double precision; the single-precision increases widen first,
/// so that 10 % is a trace more than a tenth and a price of 100 rounds up to 111.
/// </summary>
public static class BrimvaleGameFormulaNonGenerated
{
    private const int BoostStep = 25;

    public static double FeldPreis2(double start, double increase, int level) => start * Math.Pow(increase, level);

    /// <summary>Grows evenly and jumps at every 25th level.</summary>
    public static double ParcelProductivityLinear2(double productivity, int level, float upgradeIncrease) =>
        productivity * level + productivity * (BoostStep * (level / BoostStep)) * upgradeIncrease;

    public static double AbholerPreisBerechnung(double price, float increase) => price + price * increase;

    public static double AbholerKapazitaetBerechnung(double capacity, float increase, int step, float upgradeIncrease) =>
        capacity + capacity * increase + capacity * step * upgradeIncrease;

    public static double AbholerLoadSpeedBerechnung(double loadSpeed, float increase) => loadSpeed + loadSpeed * increase;

    public static double KnightPreis2(double start, double increase, int level) => start * Math.Pow(increase, level);

    public static double KnightDPSLinear(double dps, double increase) => dps + increase;

    /// <summary>1 at every 25th level, else 0.</summary>
    public static int StepValue(int level) => level != 0 && level % BoostStep == 0 ? 1 : 0;
}
