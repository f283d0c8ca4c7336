using Brimvale.DTO;
using Xunit;

namespace Brimvale.Tests;

public sealed class BoosterServiceTests : IDisposable
{
    private readonly SavedGame _game = new();

    public void Dispose() => _game.Dispose();

    private BoosterConfig Booster(string name, double run = 60, double cooldown = 0, Action<BoosterConfig>? change = null)
    {
        var config = new BoosterConfig
        {
            Name = name,
            ID = name,
            ProductStoreId = name,
            BoostPower = 2,
            BoostDuration = TimeSpan.FromSeconds(run),
            CooldownDuration = TimeSpan.FromSeconds(cooldown),
        };
        change?.Invoke(config);
        _game.Config.BoosterCollection.BoosterConfigs.Add(config);
        return config;
    }

    private static BoosterPlayerData Start(BoosterConfig config)
    {
        Assert.True(BoosterService.GrantBooster(config, out var id));
        return BoosterService.StartBoosterInstance(id)!.Value.BoosterPlayerData;
    }

    [Fact]
    public void Grants_lengthen_one_booster_or_add_up_as_several()
    {
        var stacking = Booster("stacking", change: config => config.MaxStackAmount = 2);
        var many = Booster("many", change: config => (config.AllowMultiple, config.AutoStart) = (true, true));

        Assert.Equal([true, true, true, false], Enumerable.Range(0, 4).Select(_ => BoosterService.GrantBooster(stacking, out var _)));
        BoosterService.OnPurchase("MANY");
        BoosterService.OnPurchase("many");

        var stacked = BoosterService.GetBoosterState("stacking")!.Value.BoosterPlayerData;
        Assert.Equal((2, 180), (stacked.CurrentStack, stacked.GetExecutionDuration().TotalSeconds));
        Assert.Equal(4, BoosterService.GetActiveBoosterPowerValue(BoosterType.GoldIncome, BoosterIcon.Default, true));
        Assert.Null(BoosterService.OnPurchase("unknown"));
    }

    [Fact]
    public void A_pause_keeps_the_rest_of_the_run()
    {
        var booster = Start(Booster("a"));
        _game.Wait(30);
        BoosterService.StopBooster(booster.InstanceId);
        _game.Wait(600);
        Assert.False(BoosterService.RecheckBoosts());
        BoosterService.StartBoosterInstance(booster.InstanceId);

        Assert.Equal(30, booster.GetRestExecutionTime().TotalSeconds);
    }

    [Theory]
    [InlineData(60, 59, BoosterRunningState.Running)]
    [InlineData(60, 60, BoosterRunningState.Cooldown)]
    [InlineData(60, 119, BoosterRunningState.Cooldown)]
    [InlineData(60, 120, null)]
    [InlineData(0, 60, null)]
    public void A_booster_runs_cools_down_and_is_gone(double cooldown, double wait, BoosterRunningState? state)
    {
        var booster = Start(Booster("a", 60, cooldown, config => config.AllowRebuy = true));
        ShopPlayerDataService.Boot();
        _game.Player.GameData.ShopPlayerData.PurchasedItems!.Add(new() { ProductId = "a", hasPurchased = true });
        _game.Wait(wait);
        BoosterService.Boot();

        Assert.Equal(state, BoosterService.GetBoosterState(booster.InstanceId)?.BoosterPlayerData.BoosterRunningState);
        Assert.Equal(state != null, ShopPlayerDataService.HasPurchasedItem("a"));
    }

    [Fact]
    public void Research_scales_the_stored_run_however_often_it_is_applied()
    {
        var booster = Start(Booster("a", 60, 100));
        for (var i = 0; i < 2; i++) BoosterService.RefreshByResearchableBooster(booster.InstanceId, coolDownReduction: 2, boostIncrease: 1.5f);

        Assert.Equal((30, 50), (booster.DurationIncreaseSecs, booster.CooldownReduceSecs));
    }

    [Fact]
    public void The_one_that_ends_first_comes_before_permanent_ones()
    {
        Start(Booster("long", 600));
        var forever = Start(Booster("forever", change: config => config.IsPermanent = true));
        var all = BoosterService.GetAllPlayerBooster(BoosterType.GoldIncome);
        Assert.Equal("long", BoosterService.GetLatestBooster(all)!.Value.BoosterConfig.Name);

        Start(Booster("short", 20));
        _game.Wait(700);
        BoosterService.RecheckBoosts();
        all = BoosterService.GetAllPlayerBooster(BoosterType.GoldIncome);

        Assert.Same(forever, Assert.Single(all).BoosterPlayerData);
        Assert.Equal("forever", BoosterService.GetLatestBooster(all)!.Value.BoosterConfig.Name);
        Assert.Null(BoosterService.GetLatestBooster([]));
    }

    [Fact]
    public void Listeners_may_fail_or_change_boosters_themselves()
    {
        var (first, second) = (Start(Booster("a", 10)), Start(Booster("b", 600)));
        var heard = 0;
        BoosterService.OnBoostersUpdated += () => throw new InvalidOperationException("broken");
        BoosterService.OnBoostersUpdated += () =>
        {
            if (heard++ == 0) BoosterService.RemoveBooster(second.InstanceId, false);
        };
        _game.Wait(10);
        BoosterService.OnAppFocusGained();

        Assert.Equal(2, heard);
        Assert.False(BoosterService.HasBooster(first.InstanceId) || BoosterService.HasBooster(second.InstanceId));
        BoosterService.OnAppFocusGained();
        Assert.Equal(3, heard);
        Assert.All(_game.Errors, error => Assert.Contains("broken", error));
    }
}
