using System.Text.Json.Serialization;

namespace Brimvale;

/// <summary>The curves by which milestones follow each other and knights' skills cost.</summary>
public sealed partial class ValueLibrary
{
    private const int IncomeTime = 6000;

    private LevelCurve _sell = null!;
    private LevelCurve _factory = null!;

    public int startProductionTime { get; set; } = 400;
    public double sellScaling { get; set; } = 1;
    public int minSellStart { get; set; }
    public int minUpgCostStart { get; set; }
    public int costStepsSell { get; set; } = 1;
    public int costStepsFactory { get; set; } = 1;

    /// <summary>For each segment, the income that its last level costs. Its length is that of all tables: shorter ones go on with their last row.</summary>
    public List<double> timeWanted { get; set; } = [];

    public List<FactoryValues> allSellValues { get; set; } = [new()];
    public List<FactoryModifiers> allSellModifiers { get; set; } = [new()];
    public List<FactoryValues> allFactoryValues { get; set; } = [new()];
    public List<FactoryModifiers> allFactoryModifiers { get; set; } = [new()];

    /// <summary>Turns the income curve of each field into gold: its first level yields what the field's does.</summary>
    [JsonIgnore]
    public List<double> multiplierCashOutput { get; private set; } = [];

    /// <summary>Completes the curves, before anything else of a world starts.</summary>
    public void InitValueLibrary()
    {
        Complete(allSellValues, row => row.Clone());
        Complete(allSellModifiers, row => row);
        Complete(allFactoryValues, row => row.Clone());
        Complete(allFactoryModifiers, row => row);
        _sell = new(allSellValues, allSellModifiers, minSellStart, costStepsSell);
        _factory = new(allFactoryValues, allFactoryModifiers, minUpgCostStart, costStepsFactory);
        for (var i = 0; i < allFactoryValues.Count; i++) allFactoryValues[i].countUpgLevel = allSellValues[i].countUpgLevel;
        SetSellSlopes();
        SetFactorySlopes();
        var rows = GameDataService.GameConfig.FormulaCollection.FormulaExtensions;
        multiplierCashOutput = rows.Parcels.ConvertAll(row => row.CapacityStart / _sell.GetResult(row.ID, 1));
    }

    private void Complete<T>(List<T> table, Func<T, T> copy)
    {
        while (table.Count < timeWanted.Count) table.Add(copy(table[^1]));
    }

    public double GetFactoryLevelCosts(int factory, int level) => _factory.GetResult(factory, level);

    public double GetIncomeOutput(int factory, int level) => _sell.GetResult(factory, level) * multiplierCashOutput[factory];

    /// <summary>How many segments after its first the curve reaches a level; back to the very first beyond the last.</summary>
    public int GetSegmentCount(int factory, int level, List<FactoryValues> table) =>
        Math.Max(LevelCurve.FindSegment(table, factory, level), 0) - factory;

    private void SetSellSlopes()
    {
        _sell.SetBounds();
        for (var i = 1; i < allFactoryValues.Count; i++)
        {
            var before = allSellValues[i - 1];
            allSellValues[i].slope = (float)(sellScaling * i * before.slope * before.minValue / allSellValues[i].minValue);
            _sell.SetBounds();
        }
    }

    private void SetFactorySlopes()
    {
        _factory.SetBounds();
        for (var i = 0; i < allFactoryValues.Count; i++)
        {
            var levels = allFactoryValues[i].countUpgLevel;
            var first = _factory.GetResult(i, 1);
            var income = _sell.GetResult(i, levels) * (IncomeTime / startProductionTime) * (i + 1);
            allFactoryValues[i].slope = (float)((timeWanted[i] / (levels - 1) * income - first) / (levels - 1) / first);
            _factory.SetBounds();
        }
    }
}
