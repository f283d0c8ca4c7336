namespace Brimvale;

using static BrimvaleGameFormulaNonGenerated;

public static partial class FormulaService
{
    private static PlayerWorldData World => DataService.data;

    public static double GetAbholerPreis(int amountLevels)
    {
        var price = IsFirstLevel(amountLevels) ? Context.AbholerPriceStart : OrStart(World.collectorLevelPrice, Context.AbholerPriceStart);
        for (var i = 0; i < amountLevels; i++) price = Math.Ceiling(Bounded(AbholerPreisBerechnung(price, Context.AbholerPriceIncrease)));
        return price;
    }

    /// <summary>Of one collector.</summary>
    public static double GetAbholerKapazitaet(int amountLevels)
    {
        var context = Context;
        var level = World.collectorLevelCount;
        var capacity = IsFirstLevel(amountLevels) ? context.AbholerCapacityStart : OrStart(World.collectorCapacity, context.AbholerCapacityStart);
        for (var i = 0; i < amountLevels; i++, level++)
        {
            var isEarly = level - 1 < context.AbholerCapacityExtraIncreaseUntilLevel;
            var increase = isEarly ? context.AbholerCapacityExtraIncrease : context.AbholerCapacityIncrease;
            capacity = Math.Ceiling(Bounded(AbholerKapazitaetBerechnung(capacity, increase, StepValue(level), context.AbholerCapacityUpgradeIncrease)));
        }
        return capacity;
    }

    public static double GetAbholerLoadSpeed(int amountLevels)
    {
        var stored = World.collectorLoadingSpeed;
        var speed = IsFirstLevel(amountLevels) || stored < 1 ? Context.AbholerLoadSpeedStart : stored;
        for (var i = 0; i < amountLevels; i++) speed = Math.Ceiling(AbholerLoadSpeedBerechnung(speed, Context.AbholerLoadSpeedIncrease));
        return speed;
    }

    private static bool IsFirstLevel(int amountLevels) => World.collectorLevelCount - 1 + amountLevels <= 1;
}
