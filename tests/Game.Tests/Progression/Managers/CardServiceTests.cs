using System.Numerics;
using Brimvale.DTO;
using Xunit;

namespace Brimvale.Tests;

/// <summary>The cards of managers and collectors.</summary>
public sealed class CardServiceTests : IDisposable
{
    private readonly SavedGame _game = new();
    private readonly ParcelSlot _slot = new() { ID = 4 };

    public CardServiceTests() => ManagerService.Init();

    public void Dispose() => _game.Dispose();

    [Fact]
    public void A_bought_manager_takes_the_free_ones_place_until_it_moves_on()
    {
        _game.World.bankBalance = BigInteger.Pow(10, 12);
        var free = ManagerService.PatchManager(_slot);
        var card = ManagerService.GenerateNewManager(new(ManagerService.GetNewManagerPrice(CurrencyType.Gold), CurrencyType.Gold), false, null)!;

        Assert.Same(free, ManagerService.GetManager(_slot));
        ManagerService.UseManager(card, _slot);
        Assert.Same(card, ManagerService.GetManager(_slot));
        Assert.Same(card, ManagerService.PatchManager(_slot));
        ManagerService.UseManager(card, new ParcelSlot { ID = 5 });
        Assert.Same(free, ManagerService.GetManager(_slot));

        var collectors = ManagerService.PatchManagerOfCollector();
        ManagerService.UseManagerCollector(card);
        Assert.Same(card, ManagerService.GetManagerCollector());
        ManagerService.UseManager(card, _slot);
        Assert.Same(collectors, ManagerService.GetManagerCollector());
        Assert.Empty(_game.Errors);
    }

    [Fact]
    public void Each_manager_costs_more_than_the_one_before_and_is_taken_back_for_its_price()
    {
        var price = _game.Config.ManagerDefinitionCollection.ManagerPrice;
        _game.World.superCash = 100000;
        _game.Player.ManagerInfoCollection.Clear();
        ManagerService.EnsurePrice();
        _game.World.bankBalance = (BigInteger)price.StartPrice;
        var gold = new Price(ManagerService.GetNewManagerPrice(CurrencyType.Gold), CurrencyType.Gold);

        var card = ManagerService.GenerateNewManager(gold, false, null)!;
        Assert.Equal((BigInteger.Zero, price.StartPrice * price.PriceIncrease), (_game.World.bankBalance, ManagerService.GetNewManagerPrice(CurrencyType.Gold)));
        Assert.Null(ManagerService.GenerateNewManager(gold, false, null));
        Assert.Single(ManagerService.GetAllManager());
        ManagerService.GenerateNewManager(new(1, CurrencyType.Diamonds), false, null);
        Assert.Equal(price.CalculateManagerPrice(2), ManagerService.GetNewManagerPrice(CurrencyType.Gold));

        card.PurchasedAmount /= 2;
        Assert.True(ManagerService.SellManager(card, false));
        Assert.Equal((BigInteger)(price.StartPrice / 2), _game.World.bankBalance);
        Assert.False(BoosterService.HasBooster(card.BoosterInstanceID));
    }

    [Fact]
    public void A_managers_booster_runs_as_long_as_the_card_says_every_time()
    {
        var card = ManagerService.PatchManager(_slot);
        card.BoostTime = 77;
        var first = card.BoosterInstanceID;
        BoosterService.RemoveBooster(first, false);

        Assert.NotEqual(first, card.BoosterInstanceID);
        var booster = BoosterService.StartBoosterInstance(card.BoosterInstanceID)!.Value.BoosterPlayerData;
        Assert.Equal(77, booster.GetRestExecutionTime().TotalSeconds);
        Assert.False(ManagerService.IsManagerExecutable(card.BoosterInstanceID));
    }

    [Fact]
    public void Collectors_wear_one_card_and_each_purchase_sets_the_next_price_by_the_income()
    {
        var free = AbholerService.PatchAbholer();
        Assert.Same(free, AbholerService.PatchAbholer());
        _game.World.superCash = 500;
        _game.World.simlpeIdleCash = 1000;
        var updates = 0;
        AbholerService.OnAbholersUpdated += () => updates++;

        var card = AbholerService.GenerateNewAbholer(new(500, CurrencyType.Diamonds), false, null)!;
        Assert.Null(AbholerService.GenerateNewAbholer(new(500, CurrencyType.Diamonds), false, null));
        Assert.Equal(75000, AbholerService.GetNewAbholerPrice(CurrencyType.Gold));
        AbholerService.UseAbholer(card);
        Assert.Equal((1, false), (updates, free.IsUsed));
        Assert.Same(card, AbholerService.GetAbholer());

        AbholerService.UseAbholer(free);
        card.PurchasedAmount /= 2;
        Assert.True(AbholerService.SellAbholer(card));
        Assert.False(AbholerService.SellAbholer(card));
        Assert.Equal(250, _game.World.superCash);
    }
    [Fact]
    public void Each_new_collector_beats_all_others_until_the_best_is_there()
    {
        AbholerService.PatchAbholer();
        var most = _game.Config.AbholerDefinitionCollection.AbholerDefinitions.Max(kind => kind.MaxCapa);
        var best = 100f;
        while (AbholerService.IsAnyForSale)
        {
            _game.World.superCash = 50;
            var card = AbholerService.GenerateNewAbholer(new(50, CurrencyType.Diamonds), false, null)!;
            Assert.True(card.CapacityBoost > best);
            best = card.CapacityBoost;
        }
        Assert.Equal(most, best);
        _game.World.superCash = 50;
        Assert.Null(AbholerService.GenerateNewAbholer(new(50, CurrencyType.Diamonds), false, null));
        Assert.Equal(50, _game.World.superCash);
    }
}
