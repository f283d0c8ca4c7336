namespace Brimvale.DTO;

/// <summary>What the formulas need to know of each field and knight.</summary>
public sealed class FormulaExtensions
{
    public float ManagerPriceCut { get; set; }
    public FeldInfo? FirstParcel { get; set; }
    public List<FeldStartInfo> Parcels { get; set; } = null!;
    public KnightStartInfo? FirstKnight { get; set; }
    public List<KnightIncreaseInfo> Knights { get; set; } = null!;

    /// <summary>A field beyond the last row has the last row's values.</summary>
    public FeldStartInfo GetParcel(int id) => Parcels.Find(id, static (row, id) => row.ID == id) ?? Parcels[^1];

    public KnightIncreaseInfo? GetKnight(int id) => Knights.Find(id, static (row, id) => row.KnightId == id);

    public FormulaExtensions Clone()
    {
        var copy = (FormulaExtensions)MemberwiseClone();
        (copy.Parcels, copy.Knights) = (Parcels.ConvertAll(row => row.Clone()), Knights.ConvertAll(row => row.Clone()));
        return copy;
    }

    /// <summary>Computes ids and start values: each row multiplies those of the row before, the first those of the context.</summary>
    internal void DeriveRows(FormulaContext start)
    {
        var (price, capacity) = (start.ParcelPriceStart, start.ParcelCapacityStart);
        for (var i = 0; i < Parcels.Count; i++)
        {
            var row = Parcels[i];
            row.ID = i;
            row.PriceStart = price *= row.PriceStartMultiplier;
            row.CapacityStart = capacity *= row.CapacityStartMultiplier;
            row.Productivity = capacity / (row.WorkerLoadTime + row.WorkerWalkTime);
        }

        var (knightPrice, dps, increase) = (start.KnightPriceStart, start.KnightDPSStart, start.KnightDPSIncrease);
        for (var i = 0; i < Knights.Count; i++)
        {
            var row = Knights[i];
            row.KnightId = i;
            row.PriceStart = knightPrice *= row.PriceStartMultiplier;
            row.DPSStart = dps *= row.DPSStartMultiplier;
            row.DPSIncrease = increase *= row.DPSIncreaseMultiplier;
        }
    }
}
