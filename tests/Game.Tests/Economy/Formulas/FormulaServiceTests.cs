using Brimvale.DTO;
using Xunit;

namespace Brimvale.Tests;

public class FormulaServiceTests
{
    private readonly FormulaContext _context = new()
    {
        FeldCapacityUpgradeIncrease = 0.5f,
        AbholerPriceStart = 100,
        AbholerPriceIncrease = 0.1f,
        AbholerCapacityStart = 1000,
        AbholerCapacityIncrease = 0.1f,
        AbholerCapacityExtraIncrease = 0.5f,
        AbholerCapacityExtraIncreaseUntilLevel = 10,
        AbholerCapacityUpgradeIncrease = 1,
        AbholerLoadSpeedStart = 30,
        AbholerLoadSpeedIncrease = 0.1f,
    };

    private readonly PlayerWorldData _world = new();

    public FormulaServiceTests()
    {
        DataService.data = _world;
        GameDataService.GameConfig = new()
        {
            FormulaCollection = new()
            {
                FormulaExtensions = new()
                {
                    Parcels =
                    [
                        new() { ID = 0, PriceStart = 10, PriceIncrease = 1.15, CapacityStart = 14, Productivity = 2, WorkerLoadTime = 3, WorkerWalkTime = 4 },
                        new() { ID = 1, PriceStart = 100, PriceIncrease = 10, CapacityStart = 7, Productivity = 2, WorkerLoadTime = 4, WorkerWalkTime = 6 },
                    ],
                    Knights = [new() { KnightId = 3, PriceStart = 50, PriceIncrease = 2, DPSStart = 5, DPSIncrease = 1.5 }],
                },
            },
            BattlefieldConfigCollection = new()
            {
                BattlefieldStartInfo = new() { OrksHP = 100, BossHP = 50 },
                BattlefieldIncreaseValues =
                [
                    new() { OrksHPIncrease = 2, BossHPIncrease = 1 },
                    new() { OrksHPIncrease = 3, BossHPIncrease = 4 },
                    new() { OrksHPIncrease = 5, BossHPIncrease = 1 },
                ],
            },
        };
        FormulaService.Init(_context);
    }

    [Theory]
    [InlineData(0, 1, 0, 10)]
    [InlineData(0, 2, 0, 10)] // The first level is bought at the start price, the exponent notwithstanding.
    [InlineData(0, 2, 1, 13.225)]
    [InlineData(0, 3, 0, 13.225)]
    [InlineData(1, 401, 0, double.MaxValue)]
    [InlineData(9, 3, 0, 10000)] // A field without a row takes the last.
    public void A_fields_price(int id, int levelCount, int ahead, double price) =>
        Assert.Equal(price, FormulaService.GetFieldPreis(new() { id = id, levelCount = levelCount, levelPrice = 1 }, ahead), 1e-9);

    [Fact]
    public void Six_levels_of_a_new_field()
    {
        var field = new ParcelData { levelCount = 2 };
        Assert.Equal(99.16799, Enumerable.Range(0, 6).Sum(ahead => FormulaService.GetFieldPreis(field, ahead)), 0.00001);
    }

    [Theory]
    [InlineData(2, 99, 0, 14)]
    [InlineData(5, 0, 0, 14)]
    [InlineData(5, 99, 0, 99)]
    [InlineData(5, 99, 20, 7 * 2 * 24)]
    [InlineData(5, 99, 21, 7 * 2 * 37.5)] // At every 25th level the yield jumps.
    [InlineData(25, 99, 6, 7 * 2 * 42.5)]
    public void A_fields_yield(int levelCount, double stored, int ahead, double yield) =>
        Assert.Equal(yield, FormulaService.GetFieldErtrag(new() { levelCount = levelCount, yield = stored }, ahead), 1e-9);

    [Fact]
    public void Collector_prices_round_up_a_trace_above_the_tenth()
    {
        var prices = new List<double>();
        for (_world.collectorLevelCount = 2; _world.collectorLevelCount <= 7; _world.collectorLevelCount++)
            prices.Add(_world.collectorLevelPrice = FormulaService.GetAbholerPreis(_world.collectorLevelCount == 2 ? 0 : 1));
        Assert.Equal([100, 111, 123, 136, 150, 166], prices);

        (_world.collectorLevelCount, _world.collectorLevelPrice) = (2, 0);
        Assert.Equal(166, FormulaService.GetAbholerPreis(5));
        _world.collectorLevelPrice = double.MaxValue;
        Assert.Equal(double.MaxValue, FormulaService.GetAbholerPreis(1));
    }

    [Theory]
    [InlineData(2, 5000, 0, 1000)]
    [InlineData(9, 1000, 0, 1000)]
    [InlineData(9, 1000, 3, 2476)] // Twice by a half, once by a tenth: 1500, 2250, 2476 after rounding up.
    [InlineData(25, 1000, 1, 2101)] // A milestone doubles besides.
    [InlineData(26, 1000, 1, 1101)]
    public void A_collectors_capacity(int levelCount, double stored, int ahead, double capacity)
    {
        (_world.collectorLevelCount, _world.collectorCapacity) = (levelCount, stored);
        Assert.Equal(capacity, FormulaService.GetAbholerKapazitaet(ahead));
    }

    [Theory]
    [InlineData(0.5, 0, 30)]
    [InlineData(40, 0, 40)]
    [InlineData(40, 1, 45)]
    [InlineData(double.PositiveInfinity, 1, double.PositiveInfinity)]
    public void A_collectors_load_speed(double stored, int ahead, double speed)
    {
        (_world.collectorLevelCount, _world.collectorLoadingSpeed) = (5, stored);
        Assert.Equal(speed, FormulaService.GetAbholerLoadSpeed(ahead));
    }

    [Theory]
    [InlineData(2, 0, 50, 5)]
    [InlineData(2, 2, 200, 8)]
    [InlineData(5, 0, 400, 20)]
    [InlineData(5, 1, 800, 21.5)]
    [InlineData(2000, 0, double.MaxValue, 20)]
    public void A_knights_price_and_damage(int levelCount, int ahead, double price, double dps)
    {
        var knight = new KnightData { id = 3, levelCount = levelCount, attack = 20 };
        Assert.Equal(price, FormulaService.GetKnightPrice(knight, ahead));
        Assert.Equal(dps, FormulaService.GetKnightDPS(knight, ahead));
    }

    [Theory]
    [InlineData(-3, 100, 50)]
    [InlineData(0, 100, 50)]
    [InlineData(1, 600, 200)]
    [InlineData(7, 3000, 200)]
    public void The_strength_of_a_battle(int field, double orks, double boss)
    {
        Assert.Equal(orks, FormulaService.GetOrksHP(field));
        Assert.Equal(boss, FormulaService.GetBossHP(field));
    }
}
