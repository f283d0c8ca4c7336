namespace Brimvale.Bots.Greedy;

/// <summary>What a greedy player wants next, by the numbers that the popups show him.</summary>
internal sealed class Strategy(Buyer buyer)
{
    /// <summary>A purchase that pays back so soon needs no thinking.</summary>
    private const double Bargain = 45;

    /// <summary>Seconds that he saves for the best; then he takes something smaller.</summary>
    private const double Patience = 100;

    /// <summary>The part of his gold that a player gives to the army while orks stand before the wall.</summary>
    private const double ArmyShare = 0.4;

    /// <summary>The part of his gold for which a manager saves him the taps, whatever the field brings.</summary>
    private const double Trifle = 0.1;

    /// <summary>What could not be had isn't tried again for so many seconds.</summary>
    private const double Sulk = 60;

    private readonly Dictionary<string, double> _forgotten = [];

    private static PlayerWorldData Data => DataService.data;

    private static double Gold => (double)Data.bankBalance;

    private static double Income => Math.Max(Data.simlpeIdleCash, 0.5);

    /// <summary>The best that can be paid now, or nothing while it is better to save.</summary>
    public Wish? Next()
    {
        var economy = Sort(Economy());
        if (economy.Count > 0 && economy[0] is { Payback: < Bargain } bargain) return CanWaitFor(bargain) ? Payable(bargain) : Smaller(economy);
        var army = Sort(Army());
        var wantsArmy = army.Count > 0 && buyer.ForArmy <= ArmyShare * (buyer.ForArmy + buyer.ForEconomy);
        var wishes = wantsArmy || economy.Count == 0 ? army : economy;
        if (wishes.Count == 0) return null;
        return CanWaitFor(wishes[0]) ? Payable(wishes[0]) : Smaller(wishes) ?? Smaller(wantsArmy ? economy : army);
    }

    public void Forget(Wish wish) => _forgotten[wish.Name] = Time.Real + Sulk;

    private List<Wish> Sort(IEnumerable<Wish> wishes) =>
        [.. wishes.Where(wish => Time.Real > _forgotten.GetValueOrDefault(wish.Name)).OrderBy(wish => wish.Payback)];

    private static bool CanWaitFor(Wish wish) => wish.Price <= Gold + Patience * Income;

    private static Wish? Payable(Wish wish) => wish.Price <= Gold ? wish : null;

    private static Wish? Smaller(List<Wish> wishes)
    {
        foreach (var wish in wishes)
            if (wish.Price <= Gold) return wish;
        return null;
    }

    /// <summary>Fields earn as far as the collectors can carry it.</summary>
    private IEnumerable<Wish> Economy()
    {
        var fields = World.instance.parcelList.Where(field => field.data.parcelState == ParcelData.ParcelState.active).ToList();
        var income = EconomyCalculatorService.GetPlainIncome();
        var (carried, grown) = (income.Carried, income.Grown);
        if (Data.hasCollectorManager && carried < 1.15 * grown)
        {
            var gain = EconomyCalculatorService.GetPlainIncome(1).Carried - carried;
            var price = CollectorManager.instance!.GetNextAbholerPrice(0);
            yield return new("collectors", price, price / gain, buyer.Collectors);
        }
        foreach (var field in fields)
        {
            if (!field.data.hasManager)
            {
                var worth = Data.managerPrice < Trifle * Gold ? 0 : Data.managerPrice / field.CashPerSecondTotal_NoManagerBoost();
                yield return new($"manager {field.data.id + 1}", Data.managerPrice, worth, () => buyer.Manager(field));
                continue;
            }
            if (carried < 0.85 * grown) continue;
            var price = field.GetLevelPrice(0);
            var payback = Math.Min(Payback(field, 1), Payback(field, field.data.nextBoosterLevel + 1 - field.data.levelCount));
            yield return new($"field {field.data.id + 1}", price, payback, () => buyer.Field(field));
        }
        if (!Data.hasCollectorManager) yield return new("collectors' manager", Data.managerPrice, Bargain / 2, buyer.CollectorsManager);
        if (Tutorial.HasReached(WorldData.TurorialState.BuyNextTarget) && Laboratory.Best(buyer, grown) is { } research) yield return research;
    }

    /// <summary>A milestone is worth a stretch of dear levels.</summary>
    private static double Payback(Parcel field, int levels)
    {
        var price = 0.0;
        for (var ahead = 0; ahead < levels; ahead++) price += field.GetLevelPrice(ahead);
        return price / (field.GetNextParcelErtrag(levels) / field.AllWorkTime_NoBoostTime);
    }

    /// <summary>Damage is what an army earns.</summary>
    private IEnumerable<Wish> Army()
    {
        if (!Tutorial.HasReached(WorldData.TurorialState.enableArmy)) yield break;
        foreach (var knight in Data.Battlefield.knights ?? [])
        {
            if (knight.type == KnightData.Type.finger && knight.state != KnightData.State.active) continue;
            var price = KnightService.GetKnightPrice(knight.id, 0);
            var isHired = knight.state == KnightData.State.active;
            var gain = isHired ? KnightTraining.GainOf(knight, 1) : KnightTraining.DamageOf(knight);
            // The sword helps only while he taps.
            if (knight.id == 0) gain *= 2;
            yield return new($"knight {knight.id}", price, price / gain, () => buyer.Knight(knight));
        }
    }
}
