using System.Numerics;
using Brimvale.DTO;
using Xunit;

namespace Brimvale.Tests;

public class CardTests
{
    private readonly ManagerDefinitionConfig _early = Manager(0, 2), _forced = Manager(1, 4, force: 3), _free = Manager(0, 20, isDefault: true);

    public CardTests() => Chance.Random = new Random(1);

    private static ManagerDefinitionConfig Manager(float from, float to, int force = -1, bool isDefault = false) => new()
    {
        OfferRange = new Vector2(from, to),
        OfferForce = force,
        IsDefault = isDefault,
        RunSpeedSteps = "100,150,200",
        LoadSpeedSteps = "100,120",
    };

    private HashSet<ManagerDefinitionConfig> Offered(int purchases)
    {
        var catalogue = new ManagerDefinitionCollection { ManagerDefinitions = [_free, _early, _forced] };
        return [.. Enumerable.Range(0, 50).Select(_ => catalogue.SelectManager(purchases))];
    }

    [Fact]
    public void Managers_are_offered_in_their_range_and_never_run_out()
    {
        Assert.Equal([_early], Offered(0));
        Assert.Equal([_early, _forced], Offered(1));
        Assert.Equal([_forced], Offered(3));
        Assert.Equal([_early, _forced], Offered(7));
        Assert.Equal([_early, _forced], Offered(21));
    }

    [Fact]
    public void No_manager_is_slow_at_both()
    {
        var seen = new HashSet<(float, float)>();
        for (var i = 0; i < 50; i++)
        {
            var (run, load) = (100f, 100f);
            _early.RecheckRunAndLoadSpeed(ref run, ref load);
            seen.Add((run, load));
        }

        Assert.Equal([(100, 120), (150, 100)], seen.Order());
        Assert.Equal(200, _early.MaxRunSpeed);
    }

    [Fact]
    public void A_manager_list_offers_what_is_free_or_already_there()
    {
        ManagerInfo resting = new() { IsPurchasedByPlayer = true, ParcelSlotId = -1 };
        ManagerInfo here = new() { IsPurchasedByPlayer = true, IsUsed = true, ParcelSlotId = 4 };
        ManagerInfo elsewhere = new() { IsPurchasedByPlayer = true, IsUsed = true, ParcelSlotId = 6 };
        ManagerInfo collecting = new() { IsPurchasedByPlayer = true, IsUsed = true, ParcelSlotId = -1, IsCollectorManager = true };
        ManagerInfo free = new() { IsUsed = true, ParcelSlotId = 4 };
        var managers = new ManagerInfoCollection { ManagerInfos = [resting, here, elsewhere, collecting, free] };

        Assert.Equal([resting, here], managers.GetAllPlayerPurchased(4));
        Assert.Equal([resting, collecting], managers.GetAllPlayerCollectorPurchased());
    }

    [Fact]
    public void Collectors_roll_rare_steps_rarely()
    {
        var collector = new AbholerDefinitionConfig { CapacitySteps = "1,2,4", CapacityBoostMultiplicator = 0.5f, StepsRarity = new(new(0, 1), new(0.34f, 1), new(0.6f, 0)) };

        Assert.Equal(4.5f, collector.MaxCapa);
        Assert.Equal([1.5f, 2.5f], Enumerable.Range(0, 50).Select(_ => collector.GetCapacity()).Distinct().Order());
    }

    [Fact]
    public void Prices_start_anew_with_the_catalogue_and_never_stay_at_nothing()
    {
        var catalogue = new AbholerDefinitionCollection { Version = new(2, 0, 0), AbholerGoldPriceStart = 50, AbholerDefinitions = [] };
        var cards = new AbholerInfoCollection { Version = new(1, 9, 9), AbholerInfos = [], CurrentAbholerPrice = 900, PriceStack = 7 };

        cards.Patch(catalogue);
        Assert.Equal((50, 0), (cards.CurrentAbholerPrice, cards.PriceStack));

        (cards.CurrentAbholerPrice, cards.PriceStack) = (900, 7);
        cards.Patch(catalogue);
        Assert.Equal((900, 7), (cards.CurrentAbholerPrice, cards.PriceStack));

        cards.Clear();
        cards.Patch(catalogue);
        Assert.Equal(50, cards.CurrentAbholerPrice);
    }
}
