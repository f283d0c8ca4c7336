using Brimvale.DTO;
using Xunit;

namespace Brimvale.Tests;

public class BoostResearchServiceTests
{
    private readonly BoostResearchDataCollection _progress = new() { BoostResearchDatas = [] };

    public BoostResearchServiceTests()
    {
        GameDataService.GameConfig = new()
        {
            BoostResearchCollectionConfig = new()
            {
                ResearchConfigs =
                [
                    Item(BoostResearchType.KnightDPSIncrease, 20, 30),
                    Item(BoostResearchType.KnightDPSIncrease, 500),
                    Item(BoostResearchType.SpecialFightersDPSCoolDownDecrease, 20),
                    Item(BoostResearchType.WizardCooldownTimeDecrease, 50),
                    Item(BoostResearchType.WizardBoostTimeIncrease, 100),
                ],
            },
        };
        GameDataService.PlayerData = new() { BoostResearchDataCollection = _progress };
    }

    private static BoostResearchItemConfig Item(BoostResearchType type, params float[] bonuses) => new()
    {
        ItemID = type.ToString(),
        ResearchType = type,
        Tiers = [.. bonuses.Select((bonus, i) => new BoostResearchTierItem { TierIndex = i, AmountClicks = 10, TotalEffectBonus = bonus })],
    };

    private void Research(BoostResearchType type, int clicks, int tier = 0, bool isEpic = false) =>
        _progress.Create(type.ToString(), tier, isEpic).Value = clicks;

    [Fact]
    public void All_tiers_and_both_modes_count()
    {
        Assert.Equal(1, BoostResearchService.GetEffectPower(BoostResearchType.KnightDPSIncrease, 1));

        Research(BoostResearchType.KnightDPSIncrease, 5);
        Research(BoostResearchType.KnightDPSIncrease, 10, isEpic: true);
        Research(BoostResearchType.KnightDPSIncrease, 99, tier: 1);
        Research(BoostResearchType.KnightDPSIncrease, 10, tier: 2);

        Assert.Equal(1.6f, BoostResearchService.GetEffectPower(BoostResearchType.KnightDPSIncrease, 1), 0.0001f);
        Assert.Equal(0.5f, BoostResearchService.GetMaxEffectPower(BoostResearchType.KnightDPSIncrease), 0.0001f);
        Assert.Equal(16, new KnightData { attack = 10 }.FinalDPS, 0.0001);
        Assert.Equal(7, BoostResearchService.GetEffectPower(BoostResearchType.ThiefProbability, 7));
    }

    [Fact]
    public void Each_whole_percent_comes_out_whole()
    {
        GameDataService.GameConfig.BoostResearchCollectionConfig.ResearchConfigs[2].Tiers[0].TotalEffectBonus = 10;
        var research = _progress.Create(nameof(BoostResearchType.SpecialFightersDPSCoolDownDecrease), 0, false);

        Assert.All(Enumerable.Range(0, 11), clicks =>
        {
            research.Value = clicks;
            Assert.Equal(clicks, (int)(BoostResearchService.GetEffectPower(BoostResearchType.SpecialFightersDPSCoolDownDecrease, 0) * 100));
        });
    }

    [Theory]
    [InlineData(0, 0, 600)]
    [InlineData(10, 0, 480)]
    [InlineData(10, 5, 360)]
    [InlineData(0, 10, 300)]
    [InlineData(10, 10, 240)]
    public void General_research_and_his_own_shorten_a_fighters_rest(int general, int own, float seconds)
    {
        Research(BoostResearchType.SpecialFightersDPSCoolDownDecrease, general);
        Research(BoostResearchType.WizardCooldownTimeDecrease, own);
        Research(BoostResearchType.WizardBoostTimeIncrease, own);
        var wizard = new MagusConfig
        {
            BoostDuration = TimeSpan.FromSeconds(30),
            CooldownDuration = TimeSpan.FromMinutes(10),
            AttackTimeResearchType = BoostResearchType.WizardBoostTimeIncrease,
            CooldownTimeResearchType = BoostResearchType.WizardCooldownTimeDecrease,
        };

        Assert.Equal(seconds, wizard.FinalCooldownDuration, 0.01f);
        Assert.Equal(30 + 3 * own, wizard.FinalBoostDuration, 0.01f);
    }
}
