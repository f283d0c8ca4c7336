using Brimvale.DTO;
using Xunit;

namespace Brimvale.Tests;

public class KnightServiceTests
{
    [Fact]
    public void A_new_kingdom_has_a_weapon_and_nine_knights_who_wait()
    {
        using var army = new Army();
        var knights = army.Battle.knights!;
        Assert.Equal(10, knights.Count);
        Assert.All(knights, knight => Assert.Equal((KnightData.State.inactive, 2, 1), (knight.state, knight.levelCount, knight.skillCount)));
        Assert.Equal(KnightData.Type.finger, knights[0].type);
        Assert.Equal([25, 50, 75, 100, 125, 150, 175, 200, 225, 250], knights[9].skills.Select(skill => skill.startLevel));
    }

    [Fact]
    public void Prices_grow_with_the_level_and_shrink_with_research()
    {
        using var army = new Army();
        Assert.Equal(50, KnightService.GetKnightPrice(1, 0));
        army.First.levelCount = 5;
        Assert.Equal(50 * Math.Pow(1.2, 5), KnightService.GetKnightPrice(1, 2), 6);
        army.Research(BoostResearchType.KnightPriceDecrease, 25);
        Assert.Equal(50 * Math.Pow(1.2, 5) / 1.25, KnightService.GetKnightPrice(1, 2), 6);
        army.First.levelCount = 100_000;
        Assert.True(double.IsFinite(KnightService.GetKnightPrice(1, 0)));
    }

    [Fact]
    public void Only_hired_knights_count_for_the_damage()
    {
        using var army = new Army();
        army.Hire(0, 1, 1000);
        army.Hire(1, 3, 40);
        army.Hire(2, 1, 2);
        army.Hire(3, 1, 500).state = KnightData.State.available;
        Assert.Equal(42, KnightService.GetDPS());
        Assert.Equal(49, FormulaService.GetKnightDPS(army.First, 3));
    }

    [Fact]
    public void The_next_skill_is_the_one_that_loads_shortest()
    {
        using var army = new Army();
        var skills = army.Hire(1, 60, 10).skills;
        Assert.Equal(TimeSpan.Zero, KnightService.GetNextUnlockableTimespan());
        KnightSkills.Start(skills[0]);
        army.Save.Wait(TimeSpan.FromMinutes(10));
        KnightSkills.Start(skills[1]);
        Assert.Equal(TimeSpan.FromMinutes(50), KnightService.GetNextUnlockableTimespan());

        army.Research(BoostResearchType.KnightSkillTimeReduction, 50);
        KnightService.RefreshSkillCooldownTimes();
        Assert.Equal(-1200, skills[0].DecreaseSeconds, 2);
        Assert.Equal(30, KnightService.GetNextUnlockableTimespan().TotalMinutes, 3);
        army.Save.Wait(TimeSpan.FromMinutes(35));
        Assert.Equal(5, KnightService.GetNextUnlockableTimespan().TotalMinutes, 3);
    }
}
