namespace Brimvale;

public static partial class FormulaService
{
    private static PlayerWorldData World => DataService.data;

    public static double GetAbholerPreis(int amountLevels)
    {
        var collectors = VariablesOfCollectors(amountLevels);
        for (var i = 0; i < amountLevels; i++)
        {
            GoToNextLevel(ref collectors);
            collectors.AbholerPrice = Math.Ceiling(Bounded(BrimvaleGameFormula.AbholerPreisBerechnung(collectors)));
        }
        return collectors.AbholerPrice;
    }

    /// <summary>Of one collector.</summary>
    public static double GetAbholerKapazitaet(int amountLevels)
    {
        var collectors = VariablesOfCollectors(amountLevels);
        for (var i = 0; i < amountLevels; i++)
        {
            GoToNextLevel(ref collectors);
            collectors.AbholerCapacity = Math.Ceiling(Bounded(BrimvaleGameFormula.AbholerKapazitaetBerechnung(collectors)));
        }
        return collectors.AbholerCapacity;
    }

    public static double GetAbholerLoadSpeed(int amountLevels)
    {
        var collectors = VariablesOfCollectors(amountLevels);
        for (var i = 0; i < amountLevels; i++)
        {
            GoToNextLevel(ref collectors);
            collectors.AbholerLoadSpeed = Math.Ceiling(BrimvaleGameFormula.AbholerLoadSpeedBerechnung(collectors));
        }
        return collectors.AbholerLoadSpeed;
    }

    /// <summary>At their present level, from which the formulas go up one by one.</summary>
    private static FormulaContext VariablesOfCollectors(int amountLevels)
    {
        var (world, start) = (World, Constants);
        var level = world.collectorLevelCount - 1;
        var isFirst = level + amountLevels <= 1;
        return start with
        {
            AbholerLevel = level,
            AbholerAnzahl = world.collectorCount,
            AbholerPrice = isFirst ? start.AbholerPriceStart : OrStart(world.collectorLevelPrice, start.AbholerPriceStart),
            AbholerCapacity = isFirst ? start.AbholerCapacityStart : OrStart(world.collectorCapacity, start.AbholerCapacityStart),
            AbholerLoadSpeed = isFirst || world.collectorLoadingSpeed < 1 ? start.AbholerLoadSpeedStart : world.collectorLoadingSpeed,
        };
    }

    private static void GoToNextLevel(ref FormulaContext collectors)
    {
        var isEarly = collectors.AbholerLevel < collectors.AbholerCapacityExtraIncreaseUntilLevel;
        collectors.AbholerCapacityIncrease = isEarly ? collectors.AbholerCapacityExtraIncrease : Constants.AbholerCapacityIncrease;
        collectors.Abholer25Schritt = StepAt(++collectors.AbholerLevel);
    }
}
