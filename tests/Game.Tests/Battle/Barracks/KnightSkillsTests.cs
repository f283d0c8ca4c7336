using Brimvale.DTO;
using Xunit;

namespace Brimvale.Tests;

public class KnightSkillsTests
{
    [Fact]
    public void A_skill_loads_for_an_hour_and_then_makes_its_knight_stronger()
    {
        using var army = new Army();
        var knight = army.Hire(1, 24, 100);
        var (skill, second) = (knight.skills[0], knight.skills[1]);
        KnightSkills.Refresh(knight, skill);
        Assert.Equal(KnightSkillData.State.inactive, skill.state);
        knight.levelCount = 52;
        foreach (var one in knight.skills) KnightSkills.Refresh(knight, one);
        Assert.True(KnightSkills.CanStart(knight, skill));
        Assert.False(KnightSkills.CanStart(knight, second));

        KnightSkills.Start(skill);
        army.Save.Wait(TimeSpan.FromMinutes(59));
        KnightSkills.Refresh(knight, skill);
        Assert.Equal(KnightSkillData.State.loading, skill.state);
        army.Save.Wait(TimeSpan.FromMinutes(1));
        KnightSkills.Refresh(knight, skill);
        Assert.Equal(KnightSkillData.State.available, skill.state);

        skill.price = 500;
        army.Save.World.bankBalance = 499;
        KnightSkills.Claim(knight, skill);
        KnightSkills.Claim(knight, skill);
        Assert.Equal((KnightSkillData.State.claimed, 2, 100 * (double)army.Save.Config.KnightsCollection.SkillUpgradeFactor), (skill.state, knight.skillCount, knight.attack));
        Assert.Equal(499, army.Save.World.bankBalance);
        Assert.True(KnightSkills.CanStart(knight, second));
    }

    [Theory]
    [InlineData(0, 6)]
    [InlineData(30, 3)]
    [InlineData(50, 1)]
    public void Impatience_costs_less_near_the_end(int minutes, int diamonds)
    {
        using var army = new Army();
        var skill = army.Hire(1, 25, 10).skills[0];
        KnightSkills.Start(skill);
        army.Save.Wait(TimeSpan.FromMinutes(minutes));
        army.Save.World.superCash = diamonds - 1;
        Assert.False(KnightSkills.Skip(skill));
        Assert.Equal(KnightSkillData.State.loading, skill.state);
        army.Save.World.superCash = diamonds;
        Assert.True(KnightSkills.Skip(skill));
        Assert.Equal((KnightSkillData.State.available, 0), (skill.state, (int)army.Save.World.superCash));
    }
}
