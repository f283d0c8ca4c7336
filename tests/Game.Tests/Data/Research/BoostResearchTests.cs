using Brimvale.DTO;
using Xunit;

namespace Brimvale.Tests;

public class BoostResearchTests
{
    [Theory]
    [InlineData(100, 400, 2, new[] { 100, 200, 200 })]
    [InlineData(100, 1000, 10, new[] { 100, 125, 158, 199, 251, 316, 398, 501, 630, 794, 794 })]
    public void Each_click_costs_a_little_more(double start, double end, int clicks, int[] prices)
    {
        var tier = new BoostResearchTierItem { StartPrice = new(start, CurrencyType.Gold), EndPrice = end, AmountClicks = clicks };

        Assert.Equal(prices, Enumerable.Range(0, clicks + 1).Select(click => (int)tier.GetPrice(click)));
        Assert.Equal(tier.GetPrice(clicks), tier.GetPrice(-1));
    }

    [Fact]
    public void Progress_from_another_kingdom_replaces_only_the_same_tier_and_mode()
    {
        var research = new BoostResearchDataCollection { BoostResearchDatas = [] };
        var common = research.Create("item", 0, false);
        research.Create("item", 0, true);
        var otherTier = research.Create("item", 1, true);
        BoostResearchData carried = new() { BoostResearchDefId = "ITEM", IsEpic = true, Value = 5 };
        BoostResearchData added = new() { BoostResearchDefId = "item", IsEpic = true, TierIndex = 2 };

        research.SetByEpic([carried, added]);

        Assert.Equal([common, carried, otherTier, added], research.BoostResearchDatas);
        research.ClearCommons();
        Assert.Equal([carried, otherTier, added], research.BoostResearchDatas);
    }

    [Fact]
    public void Progress_without_a_version_is_dropped_once()
    {
        var research = new BoostResearchDataCollection { BoostResearchDatas = [new()] };

        research.Patch(new() { BoostResearchVersion = new(1, 0, 0) });
        research.Create("item", 0, false);
        research.Patch(new() { BoostResearchVersion = new(2, 0, 0) });

        Assert.Single(research.BoostResearchDatas);
        Assert.Equal(new SerializableVersion(2, 0, 0), research.Version);
    }
}
