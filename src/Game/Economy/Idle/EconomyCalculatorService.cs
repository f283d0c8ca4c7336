namespace Brimvale;

/// <summary>
/// What the kingdom earns a second by itself: what its managed fields produce, as far as the collectors can carry it. Called
/// after every change, so it allocates nothing.
/// </summary>
public static class EconomyCalculatorService
{
    private static List<Parcel> Fields => World.instance.parcelList;

    private static CollectorManager Collectors => World.instance.collectorManager;

    /// <param name="resultBoosterExcluded">Without managers' boosts, drummers, boosters and the friends' bonus: the measure of progress.</param>
    public static double CalculateIdleCash(out double resultBoosterExcluded)
    {
        resultBoosterExcluded = GetPlainIncome().Rate;
        return GetIncome().Rate * IncomeFactor();
    }

    /// <summary>What works by itself, with all that speeds it up now.</summary>
    /// <param name="levels">That the collectors shall have more.</param>
    public static IdleIncome GetIncome(int levels = 0)
    {
        var income = Collectors.GetWay(levels);
        foreach (var field in Fields)
            if (field.data.parcelState == ParcelData.ParcelState.active) income.Add(field.data.id + 1, field.data.hasManager ? field.CashPerSecondTotal() : 0);
        return income;
    }

    /// <summary>The same without managers' boosts and drummers.</summary>
    public static IdleIncome GetPlainIncome(int levels = 0)
    {
        var income = Collectors.GetPlainWay(levels);
        foreach (var field in Fields)
        {
            if (field.data.parcelState != ParcelData.ParcelState.active) continue;
            income.Add(field.data.id + 1, field.data.hasManager ? field.CashPerSecondTotal_NoManagerBoost() / field.data.CapacityBooster : 0);
        }
        return income;
    }

    /// <summary>What the kingdom earns a second with nothing but what the player has for good.</summary>
    public static double GetLastingIncome()
    {
        var power = 0f;
        foreach (var booster in BoosterService.GetAllPlayerBooster(BoosterType.GoldIncome))
            if (booster.BoosterConfig.IsPermanent) power += booster.BoosterConfig.BoostPower;
        return DataService.data.simlpeIdleCash * ((power == 0 ? 1 : power) + DataService.GetInviteBonus(0, 1));
    }

    /// <summary>The slot of the first field at which the fields produce more than the collectors can carry.</summary>
    public static ParcelSlot? CalculateEfficiencyUntil()
    {
        var income = Collectors.GetWay(0);
        foreach (var field in Fields)
        {
            income.Add(field.data.id + 1, field.CashPerSecondTotal());
            if (income.IsFull) return ParcelService.GetParcelSlot(field.data.id);
        }
        return null;
    }

    /// <summary>The slot of the first field whose level is far from that of the field before.</summary>
    public static ParcelSlot? FindInefficientLevel(int levelDiff, TimeSpan allowedAliveTime)
    {
        foreach (var field in Fields)
            if (IsParcelLevelInefficient(field.data.id, levelDiff, allowedAliveTime)) return ParcelService.GetParcelSlot(field.data.id);
        return null;
    }

    public static bool IsParcelLevelInefficient(int id, int levelDiff, TimeSpan allowedAliveTime) =>
        Find(id) is { data: var field } && Find(id - 1) is { data: var before }
        && Math.Abs(field.levelCount - before.levelCount) > levelDiff
        && TimeService.Current.UTCTime - (DateTime)field.ParcelCreated > allowedAliveTime;

    /// <summary>The field needs longer than this to produce the gold that waits on it.</summary>
    public static bool IsParcelInefficient(ParcelSlot slot, TimeSpan allowFullTime) =>
        Find(slot.ID) is { } field && !(field.data.credit / field.CashPerSecondTotal() <= allowFullTime.TotalSeconds);

    private static Parcel? Find(int id)
    {
        foreach (var field in Fields)
            if (field.data.id == id) return field;
        return null;
    }

    /// <summary>Summed in single precision.</summary>
    private static float IncomeFactor()
    {
        var power = BoosterService.GetRunningPower(BoosterType.GoldIncome);
        return (power == 0 ? 1 : power) + DataService.GetInviteBonus(0, 1);
    }
}
