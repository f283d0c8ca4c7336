namespace Brimvale;

/// <summary>What the kingdom earned while the player was away.</summary>
public sealed partial class DataService
{
    private static readonly TimeSpan longAbsence = TimeSpan.FromSeconds(45);

    /// <summary>In ticks, since the world was last in play.</summary>
    public static long GetElapsedSpan() => Since(data.lastSessionDate).Ticks;

    public static bool GetBonusCashEnable() => GetElapsedSpan() >= longAbsence.Ticks;

    /// <summary>
    /// A share of the idle income of every second in <see cref="PlayerWorldData.welcomeBackBonus"/>; more for those in which something
    /// drove the kingdom on.
    /// </summary>
    public static double GetBonusCash()
    {
        var values = ValueLibrary.Instance!;
        var left = data.lastSessionDate;
        var away = data.welcomeBackBonus?.TotalSeconds ?? 0;

        var drummer = TrommlerDataService.GetTrommlerById(1);
        var drummed = drummer == null ? 0 : Math.Clamp(drummer.Duration - (left - drummer.StartWorkingTime).TotalSeconds, 0, away);
        var mega = BoosterService.GetBoosterState(BoosterService.MegaBooster) is { } state ? state.BoosterPlayerData.GetExecutedTime(left).TotalSeconds : 0;
        var collectors = Math.Max(values.collectorBoosterTime - (left - data.CollectorBoostStart).TotalSeconds, 0);

        double boosted = 0, boostedSeconds = 0, forGood = 0;
        foreach (var booster in BoosterService.GetAvailableBooster(BoosterType.GoldIncome, BoosterIcon.Crystal))
        {
            if (booster.BoosterConfig.IsPermanent)
            {
                forGood += booster.BoosterConfig.BoostPower;
                continue;
            }
            var seconds = booster.BoosterPlayerData.GetExecutedTime(left).TotalSeconds;
            boostedSeconds += seconds;
            boosted += seconds * booster.BoosterConfig.BoostPower;
        }

        var plain = away - mega - collectors - drummed - boostedSeconds;
        if (plain <= 0) plain = 1;
        data.lastGlobalBoosterTime = 0;
        var total = boosted + 2 * collectors + mega * values.globalBoosterMultiplier + drummed + plain;
        return total * data.idleCash * (forGood == 0 ? 1 : forGood) * values.idleCashMultiplier;
    }
}
