namespace Brimvale;

/// <summary>What the collectors can carry, how fast they are and what the next levels bring. Computed when asked.</summary>
public sealed partial class CollectorManager
{
    /// <summary>Of the card in use.</summary>
    public float BaseSpeed { get; private set; } = 1;

    /// <summary>Of the manager's boost while it runs, else 1.</summary>
    public float BoostSpeedPower { get; private set; } = 1;

    /// <summary>Of the manager's boost while it runs, else 1.</summary>
    public float BoostLoadTimePower { get; private set; } = 1;

    /// <summary>Multiplies what is paid in, with or without a manager; 0 while nothing boosts the income.</summary>
    public static float GoldIncomeBoostPower => BoosterService.GetRunningPower(BoosterType.GoldIncome);

    /// <summary>Seconds that a collector spends at the treasury.</summary>
    public float AbladeZeitSchatzkammer => AbholerService.GetAbholerUnloadTimeSchatzkammerd();

    private static ValueLibrary Values => ValueLibrary.Instance!;

    /// <summary>Units a second.</summary>
    public double WalkSpeed =>
        (double)BaseSpeed * Research(BoostResearchType.AbholerLaufen) * Values.permanentSpeedBoosterFactor * BoostSpeedPower * Values.GlobalSpeed;

    public double WalkSpeed_NoManagerBoost => (double)BaseSpeed * Research(BoostResearchType.AbholerLaufen) * Values.permanentSpeedBoosterFactor * Values.GlobalSpeed;

    /// <summary>Seconds from one field to the next.</summary>
    public double WalkTimeSingleField => ParcelService.GetAvgDistancePerParcel(ParcelService.GetLastUnlockedParcelId(false)) / WalkSpeed;

    /// <summary>Gold that is loaded in a second.</summary>
    public double WorkCashPerSecond =>
        FormulaService.GetAbholerLoadSpeed(0) * Research(BoostResearchType.AbholerLaden) * Values.GlobalWorkFactor * BoostLoadTimePower * GameDataService.PrestigeFactor;

    /// <summary>Each collector's share.</summary>
    public double CapacityOneCollector => AbholerService.GetAbholer() is { } card
        ? FormulaService.GetAbholerKapazitaet(0) * (card.CapacityBoost / 100) * Research(BoostResearchType.AbholerCapacityIncrease) / Data.collectorCount
            * CapacityBoost * GameDataService.PrestigeFactor
        : 0;

    public double CapacityTotal => CapacityOneCollector * Data.collectorCount;

    /// <summary>What they could bring home a second if the last field had gold without end.</summary>
    public double CashPerSecondTotal => EconomyCalculatorService.GetIncome().Carried;

    private static double CapacityBoost => (double)Values.permanentCapacityBoosterFactor * Data.collectorCapacityBoosterFactor * Values.globalBoosterFactor;

    /// <summary>Capacity that so many levels add.</summary>
    public double GetNextCapacityTotal(int levels) =>
        CapacityTotal * (FormulaService.GetAbholerKapazitaet(levels) / FormulaService.GetAbholerKapazitaet(0) - 1);

    public double GetNextCashPerSecondTotal(int levels) => EconomyCalculatorService.GetIncome(levels).Carried - CashPerSecondTotal;

    /// <summary>The collectors on their way with so many levels more, before they come to the first field.</summary>
    public IdleIncome GetWay(int levels) => GetWay(levels, CapacityTotal, WorkCashPerSecond, WalkSpeed);

    /// <summary>The same without the manager's boost and the drummer.</summary>
    public IdleIncome GetPlainWay(int levels) =>
        GetWay(levels, CapacityTotal / Data.collectorCapacityBoosterFactor, WorkCashPerSecond / BoostLoadTimePower, WalkSpeed_NoManagerBoost);

    /// <summary>Each loads his own share, all at the same time.</summary>
    private static IdleIncome GetWay(int levels, double capacity, double loadingSpeed, double walkingSpeed)
    {
        capacity *= FormulaService.GetAbholerKapazitaet(levels) / FormulaService.GetAbholerKapazitaet(0);
        loadingSpeed *= FormulaService.GetAbholerLoadSpeed(levels) / FormulaService.GetAbholerLoadSpeed(0);
        return new(capacity, capacity / Data.collectorCount / loadingSpeed, 2 * ParcelService.GetAvgDistancePerParcel(-1) / walkingSpeed);
    }

    /// <summary>Gold a second that is loaded faster with so many levels.</summary>
    public double GetNextWorkTimeCashPerSecond(int levels) =>
        WorkCashPerSecond * (FormulaService.GetAbholerLoadSpeed(levels) / FormulaService.GetAbholerLoadSpeed(0) - 1);

    /// <summary>What the level that lies so many levels ahead costs.</summary>
    public double GetNextAbholerPrice(int levelsAhead) => FormulaService.GetAbholerPreis(levelsAhead) / Research(BoostResearchType.AbholerPriceDecrease);

    /// <summary>Adds so many levels. Who calls it has them paid.</summary>
    public static void LevelUp(int levels)
    {
        StoreValues(levels);
        Data.collectorLevelCount += levels;
        SetNextBoosterLevel();
        HelpToolTipService.OnToolTipClaimed(HelpToolTipService.CreditsToolTip);
    }

    /// <summary>Keeps price, capacity and loading speed of the level that lies so many levels ahead.</summary>
    public static void StoreValues(int levelsAhead)
    {
        var (price, capacity) = (FormulaService.GetAbholerPreis(levelsAhead), FormulaService.GetAbholerKapazitaet(levelsAhead));
        Data.collectorLoadingSpeed = FormulaService.GetAbholerLoadSpeed(levelsAhead);
        (Data.collectorLevelPrice, Data.collectorCapacity) = (price, capacity);
        Data.collectorWalkingSpeed = 4;
    }

    private static void SetNextBoosterLevel() =>
        (Data.lastCollectorLevel, Data.nextCollectorLevel, _) = DataService.FindMilestones(0, Data.collectorLevelCount);

    private static float Research(BoostResearchType type) => BoostResearchService.GetEffectPower(type, 1);
}
