namespace Brimvale;

public static partial class FormulaService
{
    public static double GetFieldPreis(ParcelData parcel, int amountLevels)
    {
        var row = Rows.GetParcel(parcel.id);
        if (parcel.levelCount <= 2 && amountLevels == 0) return row.PriceStart;
        return Bounded(BrimvaleGameFormula.FeldPreis2(VariablesOf(parcel, row, amountLevels)));
    }

    public static double GetFieldErtrag(ParcelData parcel, int amountLevels)
    {
        var row = Rows.GetParcel(parcel.id);
        if (amountLevels <= 0) return parcel.levelCount <= 2 ? row.CapacityStart : OrStart(parcel.yield, row.CapacityStart);
        return Bounded((row.WorkerLoadTime + row.WorkerWalkTime) * BrimvaleGameFormula.ParcelProductivityLinear2(VariablesOf(parcel, row, amountLevels)));
    }

    /// <summary>Seconds of work; the same at every level.</summary>
    public static double GetWorkerLoadSpeed(ParcelData parcel) => Rows.GetParcel(parcel.id).WorkerLoadTime;

    public static double GetWorkerWalkTime(ParcelData parcel) => Rows.GetParcel(parcel.id).WorkerWalkTime;

    public static double GetFieldPreisStart(int parcelId) => Rows.GetParcel(parcelId).PriceStart;

    public static double GetFieldErtragStart(int parcelId) => Rows.GetParcel(parcelId).CapacityStart;

    private static FormulaContext VariablesOf(ParcelData parcel, FeldStartInfo row, int amountLevels)
    {
        var level = parcel.levelCount - 1 + amountLevels;
        return Constants with
        {
            FeldId = parcel.id,
            FeldLevel = level,
            Feld25Schritt = level / BoostStep,
            FeldPrice = OrStart(parcel.levelPrice, row.PriceStart),
            FeldPriceIncrease = row.PriceIncrease,
            FeldCapacity = OrStart(parcel.yield, row.CapacityStart),
            ParcelPriceStart = row.PriceStart,
            ParcelCapacityStart = row.CapacityStart,
            ParcelProductivity = row.Productivity,
            WorkerLoadSpeed = row.WorkerLoadTime,
            WorkerWalkTime = row.WorkerWalkTime,
        };
    }
}
