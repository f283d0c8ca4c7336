using Brimvale.DTO;
using Xunit;

namespace Brimvale.Tests;

public class ArmyFlowTests
{
    private static BattleData Battle => DataService.data.Battlefield;

    [Fact]
    public void A_restart_leaves_the_army_as_strong_as_it_was_and_completes_it()
    {
        var strength = 0.0;
        Kingdom.Restart(_ =>
        {
            Controls.Battlefield.LevelKnight(2, 250);
            var veteran = Battle.knights![2];
            foreach (var skill in veteran.skills)
            {
                skill.state = KnightSkillData.State.available;
                KnightSkills.Claim(veteran, skill);
            }
            strength = veteran.attack;
            // Nobody has hired these two, and one is missing.
            Battle.knights[0].state = Battle.knights[1].state = KnightData.State.available;
            Battle.knights.RemoveAll(knight => knight.id == 5);
        }, TimeSpan.FromSeconds(20), game =>
        {
            Assert.Equal((strength, 11), (Battle.knights![2].attack, Battle.knights[2].skillCount));
            Assert.Equal(Enumerable.Range(0, 10), Battle.knights.Select(knight => knight.id));
            game.WaitUntil(() => game.All<Knight>().Any(knight => knight.IsFighting), "the veteran fights");
            Assert.Single(game.All<Knight>(), knight => knight.IsFighting || knight.body.Active);

            game.Open("casern");
            game.Wait(0.5);
            Assert.True(game.Shows("Knight0/Locked") && game.Shows("Knight1/Open") && game.Shows("Knight5"));
        });
    }

    [Fact]
    public void Taps_end_when_the_player_turns_away() => Kingdom.Play(game =>
    {
        Controls.Battlefield.LevelKnight(1, 1);
        KnightService.UnlockKnight(0);
        Battle.knights![0].attack = 10;
        Hammer(game);
        game.Open("casern");
        Assert.Equal(0, Controls.Battlefield.GetBattlefieldState()!.Value.WeaponDPS);
        game.Tap("Close");
        game.Wait(0.5);

        Hammer(game);
        // The knight alone beats one ork meanwhile.
        game.Away(50);
        Assert.Equal((0, 1), (Controls.Battlefield.GetBattlefieldState()!.Value.WeaponDPS, Battle.DefeatedOrks));
    });

    private static void Hammer(GameHost game)
    {
        CameraDrag.instance!.JumpToPosition(-CameraDrag.instance.bottomBorder);
        game.Wait(0.1);
        for (var tap = 0; tap < 4; tap++)
        {
            game.Tap("Weapon");
            game.Wait(0.05);
        }
        Assert.True(Controls.Battlefield.GetBattlefieldState()!.Value.WeaponDPS > 0);
    }
}
