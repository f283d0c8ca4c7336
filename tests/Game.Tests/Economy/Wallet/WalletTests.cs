/*
 * Checks what prices and rewards do to the balances of gold, diamonds and crowns, and how earned
 * diamonds are announced. xUnit builds a new instance for each case, so the constructor gives each
 * one a fresh saved game with 10 gold, 10 diamonds and 3 crowns, and Dispose ends it. The services
 * under test are static and work on that same game.
 */
using Brimvale.DTO;
using Xunit;

namespace Brimvale.Tests;

public sealed class WalletTests : IDisposable
{
    private readonly SavedGame _game = new();
    private readonly PlayerWorldData _world;

    public WalletTests()
    {
        _world = _game.World;
        (_world.bankBalance, _world.superCash) = (10, 10);
        _game.Player.Crowns = 3;
    }

    public void Dispose() => _game.Dispose();

    /// <summary>
    /// Fractions of a price are dropped: 10.9 gold costs 10 and leaves 0, while 11 is refused and
    /// leaves the 10 untouched.
    /// </summary>
    [Theory]
    [InlineData(CurrencyType.Gold, 10.9, true, 0)]
    [InlineData(CurrencyType.Gold, 11, false, 10)]
    [InlineData(CurrencyType.Gold, double.PositiveInfinity, false, 10)]
    [InlineData(CurrencyType.Diamonds, 2.9, true, 8)]
    [InlineData(CurrencyType.Diamonds, 11, false, 10)]
    [InlineData(CurrencyType.Crowns, 2.5, true, 1)]
    [InlineData(CurrencyType.RealMoney, 1, false, 0)]
    public void What_a_price_takes(CurrencyType currency, double amount, bool isPaid, double left)
    {
        var price = new Price(amount, currency);
        // Asking must take nothing: 2.9 diamonds leave 8 after both calls, not 6.
        Assert.Equal(isPaid, CurrenciesService.CanPurchase(price));
        Assert.Equal(isPaid, CurrenciesService.Purchase(price));
        Assert.Equal(left, CurrenciesService.Get(currency));
    }

    [Theory]
    [InlineData(CurrencyType.Gold, 13)]
    [InlineData(CurrencyType.Diamonds, 13)]
    [InlineData(CurrencyType.Crowns, 6)]
    [InlineData(CurrencyType.RealMoney, 0)]
    public void What_a_reward_brings(CurrencyType currency, double balance)
    {
        // 3.7 pays out 3, so 10 becomes 13 and 3 crowns become 6.
        CurrenciesService.Reward(new(3.7, currency));
        Assert.Equal(balance, CurrenciesService.Get(currency));
    }

    [Fact]
    public void Earned_diamonds_count_for_tasks_and_reach_a_listener_a_frame()
    {
        var heard = new List<int>();
        InGameNotificationService.Bind_OnSuperCashEarned(() => heard.Add(1));
        InGameNotificationService.Bind_OnSuperCashEarned(() => heard.Add(2));
        DataService.AddSuperCash(5, ignoreQuestService: true);
        _game.Play(0.3);
        Assert.Empty(heard);

        DataService.AddSuperCash(5);
        _game.Play(0.1);
        Assert.Equal([1], heard);
        _game.Play(0.3);
        Assert.Equal([1, 2], heard);
        Assert.Null(_game.Runtime.Scenes.Roots.FirstOrDefault(root => root.Name == nameof(InGameNotificationService)));
        // 10 at the start and 5 twice: the sum that no listener heard of counts too.
        Assert.Equal(20, _world.superCash);
    }
}
