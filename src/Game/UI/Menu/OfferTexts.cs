using System.Globalization;

namespace Brimvale;

/// <summary>What fills the placeholders in the descriptions of the timed offers, and their pictures.</summary>
internal static class OfferTexts
{
    private const string Starter = "de.quarn.brimvale.starteroffer0";
    private const string GoldAndIncome = "de.quarn.brimvale.dailyoffer04";
    private const string DiamondsAndIncome = "de.quarn.brimvale.dailyoffer05";
    private const string Gold = "Gold2M";

    public static string Picture(string? offer) => offer switch
    {
        Starter => "icons/offer-burst",
        GoldAndIncome => "icons/gold-sack",
        DiamondsAndIncome => "icons/diamonds-pouch",
        _ => "icons/gift",
    };

    public static Dictionary<string, string> Of(string offer) => offer switch
    {
        Starter => OfStarter(),
        GoldAndIncome => OfGoldAndIncome(),
        DiamondsAndIncome => OfDiamondsAndIncome(),
        _ => [],
    };

    private static Dictionary<string, string> OfStarter()
    {
        var library = ValueLibrary.Instance!;
        var (gold, diamonds) = (Short(ValueOf(Gold)), Short(ValueOf("de.quarn.brimvale.supercashbundle01")));
        return new()
        {
            ["{DPS}"] = Plain(library.wizardPowerFactor * 100),
            ["{Seconds}"] = Plain(library.wizardBoosterTime),
            ["{Gold}"] = gold,
            ["{Diamonds}"] = diamonds,
            ["{Value}"] = $"<sprite=0> {gold} + <sprite=1> {diamonds}",
        };
    }

    private static Dictionary<string, string> OfGoldAndIncome()
    {
        var (power, duration) = Booster("TempBoosts.Economy.Income.0");
        return new()
        {
            ["{Income}"] = power, ["{BoostValue}"] = power, ["{ChestAmount}"] = Plain(ValueOf(Gold)),
            ["{Value}"] = duration, ["{Value2}"] = duration, ["{Gold}"] = Short(ValueOf(Gold)),
        };
    }

    private static Dictionary<string, string> OfDiamondsAndIncome()
    {
        var (power, duration) = Booster("TempBoosts.Economy.Income.1");
        var diamonds = Plain(ValueOf("de.quarn.brimvale.supercashbundle02"));
        return new()
        {
            ["{Diamonds}"] = diamonds, ["{Value}"] = diamonds, ["{Income}"] = power, ["{BoostValue}"] = power, ["{Value2}"] = duration, ["{Value3}"] = duration,
        };
    }

    private static (string Power, string Duration) Booster(string product)
    {
        var booster = BoosterService.GetBoosterByProductId(product);
        return (Plain(booster?.BoostPower ?? 1), ToolCollection.ToReadableString(booster?.BoostDuration ?? TimeSpan.Zero));
    }

    private static double ValueOf(string product) => ShopPlayerDataService.GetBuyableItem(product)?.PurchasedValue ?? 0;

    private static string Plain(double value) => value.ToString("0.##", CultureInfo.InvariantCulture);

    private static string Short(double value) => ToolCollection.GetNumberString(value);
}
