using Brimvale.DTO;
using Xunit;

namespace Brimvale.Tests;

/// <summary>"AllResearch.json" was saved with everything researched: balance that changes must still know it.</summary>
public class KeptSaveTests
{
    [Fact]
    public void Research_of_a_kept_save_still_exists()
    {
        using var game = new SavedGame();
        var records = RecordJson.Read<PlayerData>(File.ReadAllText(Path.Combine(AppContext.BaseDirectory, "Data/Research/AllResearch.json")))!.BoostResearchDataCollection;
        Assert.All(records.BoostResearchDatas, record =>
            Assert.NotNull(game.Config.BoostResearchCollectionConfig.Get(record.BoostResearchDefId)?.FindTier(record.TierIndex)));
        BoostResearchType[] unlocks =
        [
            BoostResearchType.CanonUnlock, BoostResearchType.MusketeerUnlock, BoostResearchType.ShamaneUnlock, BoostResearchType.GiantUnlock,
            BoostResearchType.WizardUnlock, BoostResearchType.DruidUnlock, BoostResearchType.DragonUnlock, BoostResearchType.DragonLUnlock,
        ];
        Assert.All(unlocks, type => Assert.Equal(0, Assert.Single(records.GetAllByDefinition(BoostResearchService.Get(type)!.ItemID)).TierIndex));
    }
}
