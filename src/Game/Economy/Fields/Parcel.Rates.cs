namespace Brimvale;

/// <summary>What a field yields and costs. Computed when asked: research, boosts and tuning may change at any time.</summary>
public sealed partial class Parcel
{
    private const int FirstLevelCount = 2;
    private Predicate<BoostResearchItemConfig>? _isForThisField;

    /// <summary>Of the field's manager while his boost runs, else 1.</summary>
    public float BoosterSpeedPower { get; private set; } = 1;

    /// <summary>Of the field's manager while his boost runs, else 1.</summary>
    public float BoosterLoadSpeedPower { get; private set; } = 1;

    /// <summary>Seconds of one way.</summary>
    public double WalkTime => WalkTimeAt(BoosterSpeedPower);

    public double WalkTime_NoManagerBoost => WalkTimeAt(1);

    public double WalkTimeBackAndForth => 2 * WalkTime;

    public double WalkTimeBackAndForth_NoManagerBoost => 2 * WalkTime_NoManagerBoost;

    /// <summary>Seconds of work at the far end.</summary>
    public double Abbauzeit => Abbauzeit_NoManagerBoost / BoosterLoadSpeedPower;

    public double Abbauzeit_NoManagerBoost =>
        FormulaService.GetWorkerLoadSpeed(data) / Research(BoostResearchType.ArbeiterLaden, 1) / ValueLibrary.Instance!.GlobalWorkFactor;

    /// <summary>Seconds of a whole trip.</summary>
    public double AllWorkTime => Abbauzeit + WalkTimeBackAndForth;

    public double AllWorkTime_NoBoostTime => Abbauzeit_NoManagerBoost + WalkTimeBackAndForth_NoManagerBoost;

    /// <summary>What one worker brings home from a trip.</summary>
    public double WorkerErtrag => GetYield(0) / data.workerCount;

    /// <summary>Workers for the present level.</summary>
    public int WorkerCount
    {
        get
        {
            var workers = GameDataService.GameConfig.ParcelWorkerCollection;
            return Math.Clamp((data.levelCount - 1) / workers.LevelsPerWorker, 0, workers.MostWorkers - 1) + 1;
        }
    }

    /// <summary>What the kingdom and the card in use multiply the yield by.</summary>
    public double KindFactor => (double)CardPercent / 100 * GameDataService.PrestigeFactor;

    /// <summary>Of the card in use; a better one has more.</summary>
    public float CardPercent => BoughtCard?.CapacityBoost ?? KingdomsOwn.MaxCapa;

    /// <summary>Gold that all workers together bring home from one trip each.</summary>
    public double GetYield(int levelsAhead) =>
        FormulaService.GetFieldErtrag(data, levelsAhead)
        * data.CapacityBooster
        * KindFactor
        * Research(BoostResearchType.AllParcelCapacityIncrease, 1)
        * BoostResearchService.GetEffectPower(BoostResearchType.ParcelEntity_IncomeIncrease, 1, _isForThisField ??= IsForThisField);

    /// <summary>Gold a second.</summary>
    public double CashPerSecondTotal() => GetYield(0) / AllWorkTime;

    public double CashPerSecondTotal_NoManagerBoost() => GetYield(0) / AllWorkTime_NoBoostTime;

    /// <summary>What the level that lies so many levels ahead costs the player.</summary>
    public double GetLevelPrice(int levelsAhead) =>
        GetNextParcelPrice(levelsAhead) / Research(BoostResearchType.ParcelLevelPriceDecrease, 1);

    /// <summary>The same before research.</summary>
    public double GetNextParcelPrice(int levelsAhead) => FormulaService.GetFieldPreis(data, levelsAhead);

    /// <summary>Yield that so many levels add.</summary>
    public double GetNextParcelErtrag(int levels) => GetYield(levels) - GetYield(0);

    /// <summary>Gold a second that so many levels add.</summary>
    public double GetNextCashPerSecondTotal(int levels) => GetNextParcelErtrag(levels) / AllWorkTime;

    /// <summary>Gold a second with another card: at the first level, where the field starts again, and back at the present one.</summary>
    /// <param name="percent">What the card multiplies the yield by.</param>
    public (double First, double Later) GetIncomeWith(double percent)
    {
        var later = CashPerSecondTotal() / KindFactor * percent / 100 * GameDataService.PrestigeFactor;
        return (later * FormulaService.GetFieldErtragStart(data.id) / FormulaService.GetFieldErtrag(data, 0), later);
    }

    /// <summary>Seconds in which another card has earned its price and that of the levels that it takes away; for ever when it isn't better.</summary>
    public double GetPaybackOfCard(double percent, double price)
    {
        var gain = GetIncomeWith(percent).Later - CashPerSecondTotal();
        if (gain <= 0) return double.PositiveInfinity;
        for (var lost = data.levelCount - FirstLevelCount; lost > 0; lost--) price += GetLevelPrice(-lost);
        return price / gain;
    }

    private double WalkTimeAt(float managerPower) =>
        FormulaService.GetWorkerWalkTime(data) * 0.5 / (Research(BoostResearchType.ArbeiterLaufen, 0) + managerPower);

    private bool IsForThisField(BoostResearchItemConfig item) => item is BoostResearchParcelConfig research && research.ParcelID == data.id;

    private static float Research(BoostResearchType type, float start) => BoostResearchService.GetEffectPower(type, start);
}
