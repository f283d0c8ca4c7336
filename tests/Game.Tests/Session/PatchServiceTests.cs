using Brimvale.DTO;
using Xunit;

namespace Brimvale.Tests;

public class PatchServiceTests
{
    [Theory]
    [InlineData(0, 2, 0)]
    [InlineData(12, 12, 10)]
    public void Fields_follow_the_formulas_of_their_level(int stored, int level, int bought)
    {
        using var game = new SavedGame();
        var field = new ParcelData { id = 0, slotName = "wheat", levelCount = stored, levelPrice = 1e30, yield = 1e30 };
        var known = new ParcelData { id = 0, slotName = "wheat", levelCount = stored, MaxLevelOnSlot = 4 };
        game.World.ParcelDataCollection.ParcelDatas = [field, known];

        PatchService.Init();

        var fresh = new ParcelData { id = 0, levelCount = 2 };
        Assert.Equal((level, bought, 4), (field.levelCount, field.MaxLevelOnSlot, known.MaxLevelOnSlot));
        Assert.Equal((FormulaService.GetFieldPreis(fresh, bought), FormulaService.GetFieldErtrag(fresh, bought)), (field.levelPrice, field.yield));
    }

    [Fact]
    public void A_claimed_skill_counts_once_at_the_level_that_opened_it()
    {
        using var game = new SavedGame();
        KnightSkillData Claimed(int level) => new() { state = KnightSkillData.State.claimed, startLevel = level };
        var finger = new KnightData { id = 0, type = KnightData.Type.finger, levelCount = 2, skills = [] };
        var knight = new KnightData { id = 1, state = KnightData.State.active, levelCount = 10, skills = [Claimed(3), Claimed(0), Claimed(9), new() { startLevel = 1 }] };
        var plain = new KnightData { id = 1, state = KnightData.State.active, levelCount = 10, skills = [] };
        var third = new KnightData { id = 1, state = KnightData.State.active, levelCount = 5, skills = [] };
        game.World.Battlefield.knights = [finger, knight, plain, third];
        (game.Player.Version, game.Player.AmountBugReports) = (default, 5);

        PatchService.Init();
        PatchService.Init();

        Assert.Equal((KnightData.State.active, 3), (finger.state, finger.levelCount));
        Assert.Equal(FormulaService.GetKnightDPS(new KnightData { levelCount = 2 }, 0), finger.attack);
        Assert.Equal((10, 2, 1), (knight.levelCount, knight.skillCount, plain.skillCount));
        Assert.Equal(third.attack * (game.Config.KnightsCollection.SkillUpgradeFactor - 1), knight.attack - plain.attack, 3);
        Assert.Equal((game.Config.GameVersion, 0), (game.Player.Version, game.Player.AmountBugReports));
    }
}
