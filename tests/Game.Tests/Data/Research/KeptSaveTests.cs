using Brimvale.DTO;
using Xunit;

namespace Brimvale.Tests;

/// <summary>Saves from a first morning and with everything researched: balance that changes must still know what stands in them.</summary>
public class KeptSaveTests
{
    private static readonly BoostResearchType[] unlocks =
    [
        BoostResearchType.CanonUnlock, BoostResearchType.MusketeerUnlock, BoostResearchType.ShamaneUnlock, BoostResearchType.GiantUnlock,
        BoostResearchType.WizardUnlock, BoostResearchType.DruidUnlock, BoostResearchType.DragonUnlock, BoostResearchType.DragonLUnlock,
    ];

    [Theory]
    [InlineData("Brimvale.json", 0)]
    [InlineData("AllResearch.json", 8)]
    public void Research_of_a_kept_save_still_exists(string file, int fighters)
    {
        using var game = new SavedGame();
        var records = RecordJson.Read<PlayerData>(File.ReadAllText(Path.Combine(AppContext.BaseDirectory, "Data/Research", file))).BoostResearchDataCollection;
        Assert.All(records.BoostResearchDatas, record =>
            Assert.NotNull(game.Config.BoostResearchCollectionConfig.Get(record.BoostResearchDefId)?.FindTier(record.TierIndex)));
        var hired = unlocks.SelectMany(type => records.GetAllByDefinition(BoostResearchService.Get(type)!.ItemID)).ToArray();
        Assert.Equal(fighters, hired.Length);
        Assert.All(hired, record => Assert.Equal(0, record.TierIndex));
    }
}
