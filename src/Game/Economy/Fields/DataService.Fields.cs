namespace Brimvale;

public sealed partial class DataService
{
    private const double TenfoldMark = 10;

    /// <summary>Levels from one milestone of a field to the next.</summary>
    public static int GetParcelSegmentLength(int parcelId, int level)
    {
        var values = ValueLibrary.Instance!;
        return values.allSellValues[parcelId + values.GetSegmentCount(parcelId, level, values.allSellValues)].countUpgLevel;
    }

    /// <summary>Sets what the next manager costs: the price down to its leading digit. Exactly 10 means ten times the last one.</summary>
    public static void setManagerPrice(double price, bool cutprice)
    {
        if (price == TenfoldMark)
        {
            data.managerPrice *= TenfoldMark;
            return;
        }
        var unit = price < 1 ? 1 : Math.Pow(10, Math.Floor(Math.Log10(Math.Round(price))));
        data.managerPrice = Math.Ceiling(price - price % unit);
        if (cutprice) data.managerPrice *= GameDataService.GameConfig.FormulaCollection.FormulaExtensions.ManagerPriceCut;
    }
}
