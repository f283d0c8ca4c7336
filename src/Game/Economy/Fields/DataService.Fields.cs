namespace Brimvale;

public sealed partial class DataService
{
    private const double TenfoldMark = 10;

    /// <summary>The milestones before and after a level count of a field, and how many lie behind it. Collectors have those of the first field.</summary>
    public static (int Last, int Next, int Passed) FindMilestones(int parcelId, int levelCount)
    {
        var (last, next, passed) = (0, GetParcelSegmentLength(parcelId, 1), 0);
        while (levelCount > next) (last, next, passed) = (next, next + GetParcelSegmentLength(parcelId, next + 1), passed + 1);
        return (last, next, passed);
    }

    /// <summary>Levels from one milestone of a field to the next.</summary>
    private static int GetParcelSegmentLength(int parcelId, int level)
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
