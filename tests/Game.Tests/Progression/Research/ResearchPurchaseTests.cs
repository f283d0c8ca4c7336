using System.Numerics;
using Brimvale.DTO;
using Xunit;

namespace Brimvale.Tests;

public sealed class ResearchPurchaseTests : IDisposable
{
    private readonly SavedGame game = new();
    private readonly BoostResearchTierItem tier = new() { AmountClicks = 10, TotalEffectBonus = 20, StartPrice = new(100, CurrencyType.Gold), EndPrice = 1000 };
    private readonly BoostResearchItemConfig item;

    public ResearchPurchaseTests()
    {
        item = new() { ItemID = "lab", ResearchType = BoostResearchType.WelcomeBackFactor, Tiers = [tier] };
        game.Config.BoostResearchCollectionConfig = new() { ResearchConfigs = [item], ResearchTiers = [new(), new() { TierIndex = 1, MinUnlockAmount = 3 }] };
    }

    public void Dispose() => game.Dispose();

    [Fact]
    public void Clicks_cost_more_each_time_and_stop_when_the_gold_or_the_tier_ends()
    {
        game.World.bankBalance = 1000;
        List<BigInteger> prices = [];
        while (BoostResearchService.CanPurchaseAny(item))
        {
            var before = game.World.bankBalance;
            var bought = BoostResearchService.GetBoostResearchProgress("lab", 0, false).PlayerResearchProgress?.Value ?? 0;
            CurrenciesService.Purchase(BoostResearchService.GetNewPrice(tier, bought));
            BoostResearchService.BuyProgress(item, tier, false);
            prices.Add(before - game.World.bankBalance);
        }

        Assert.Equal<BigInteger>([100, 125, 158, 199, 251], prices);
        Assert.Equal(316, (int)tier.GetPrice(5));
        Assert.Equal(1.1f, BoostResearchService.GetEffectPower(BoostResearchType.WelcomeBackFactor, 1), 0.0001f);
        for (var i = 0; i < 9; i++) BoostResearchService.BuyProgress(item, tier, false);
        Assert.Equal(10, BoostResearchService.GetBoostResearchProgress("lab", 0, false).PlayerResearchProgress!.Value);
    }

    [Fact]
    public void A_tier_opens_after_enough_clicks_of_its_mode()
    {
        var second = new BoostResearchTierItem { TierIndex = 1, AmountClicks = 1, StartPrice = new(1, CurrencyType.Gold), EndPrice = 2 };
        item.Tiers.Add(second);
        for (var i = 0; i < 3; i++)
        {
            Assert.False(BoostResearchService.BuyProgress(item, second, false).IsValid);
            BoostResearchService.BuyProgress(item, tier, false);
        }
        Assert.True(BoostResearchService.BuyProgress(item, second, false).IsCompleted(second));
        Assert.True(BoostResearchService.IsFullyComplete("lab"));
    }

    [Fact]
    public void Each_click_brings_a_collector()
    {
        item.ResearchType = BoostResearchType.CollectorAmountIncrease;
        (tier.AmountClicks, tier.TotalEffectBonus) = (5, 5);
        game.World.collectorCount = 3;
        List<int> counts = [BoostResearchService.GetCollectorCount()];
        for (var i = 0; i < 5; i++)
        {
            BoostResearchService.BuyProgress(item, tier, false);
            counts.Add(BoostResearchService.GetCollectorCount());
        }
        Assert.Equal([1, 2, 3, 4, 5, 6], counts);

        game.Player.BoostResearchDataCollection.ClearAll();
        BoostResearchService.PatchCollectorCount();
        Assert.Equal(2, BoostResearchService.GetCollectorCount());
    }
}
