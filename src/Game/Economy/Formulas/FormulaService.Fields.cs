namespace Brimvale;

using static BrimvaleGameFormulaNonGenerated;

public static partial class FormulaService
{
    public static double GetFieldPreis(ParcelData parcel, int amountLevels)
    {
        var row = Rows.GetParcel(parcel.id);
        if (parcel.levelCount <= 2 && amountLevels == 0) return row.PriceStart;
        return Bounded(FeldPreis2(row.PriceStart, row.PriceIncrease, parcel.levelCount - 1 + amountLevels));
    }

    public static double GetFieldErtrag(ParcelData parcel, int amountLevels)
    {
        var row = Rows.GetParcel(parcel.id);
        if (amountLevels <= 0) return parcel.levelCount <= 2 ? row.CapacityStart : OrStart(parcel.yield, row.CapacityStart);
        var productivity = ParcelProductivityLinear2(row.Productivity, parcel.levelCount - 1 + amountLevels, Context.FeldCapacityUpgradeIncrease);
        return Bounded((row.WorkerLoadTime + row.WorkerWalkTime) * productivity);
    }

    /// <summary>Seconds of work; the same at every level.</summary>
    public static double GetWorkerLoadSpeed(ParcelData parcel) => Rows.GetParcel(parcel.id).WorkerLoadTime;

    public static double GetWorkerWalkTime(ParcelData parcel) => Rows.GetParcel(parcel.id).WorkerWalkTime;

    public static double GetFieldPreisStart(int parcelId) => Rows.GetParcel(parcelId).PriceStart;

    public static double GetFieldErtragStart(int parcelId) => Rows.GetParcel(parcelId).CapacityStart;
}
