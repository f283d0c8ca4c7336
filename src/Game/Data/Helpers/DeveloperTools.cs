namespace Brimvale.DTO;

public sealed class DeveloperTools
{
    // Templates of the overlays.
    public string? ParcelDebug { get; set; }
    public string? AbholerDebug { get; set; }
    public string? AllCollectorDebug { get; set; }
    // Reference incomes a second: of a first kingdom played to its end, and of a later one.
    public double MaxIdleCash { get; set; }
    public double MaxIdleCashPrestigemax { get; set; }
}
