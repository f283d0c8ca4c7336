using System.Text.Json.Nodes;
using Brimvale.DTO;
using Xunit;

namespace Brimvale.Tests;

public class BattleRecordTests
{
    private static readonly DateTime noon = new(2030, 1, 1, 12, 0, 0, DateTimeKind.Utc);

    [Theory]
    [InlineData(typeof(BattleData), 21)]
    [InlineData(typeof(KnightData), 10)]
    [InlineData(typeof(MagusData), 19)]
    [InlineData(typeof(BoosterPlayerData), 13)]
    [InlineData(typeof(BossPlayerData), 8)]
    [InlineData(typeof(OrksPlayerCollection), 1)]
    public void A_save_has_exactly_these_many_keys(Type record, int keys)
    {
        var json = System.Text.Json.JsonSerializer.Serialize(Activator.CreateInstance(record), record, RecordJson.Options);

        Assert.Equal(keys, JsonNode.Parse(json)!.AsObject().Count);
    }

    [Fact]
    public void A_new_kingdom_gets_its_own_copy_of_the_battlefield()
    {
        var battle = new BattleData
        {
            battleState = BattleData.BattleState.fight,
            DefeatedOrks = 17,
            IsUnlocked = true,
            Weapon = new() { orkCount = 3 },
            knights = [new() { id = 1, skills = [new() { EndTime = noon, DecreaseSeconds = -1800 }] }],
        };

        var copy = battle.Clone();
        battle.knights[0].skills[0].EndTime!.dateTime = noon.AddHours(1);
        battle.Weapon.orkCount = 4;

        Assert.Equal((0, false, 3), (copy.DefeatedOrks, copy.IsUnlocked, copy.Weapon!.orkCount));
        var skill = copy.knights![0].skills[0];
        Assert.Equal((noon, 0), (skill.FinalEndTime!.dateTime, skill.DecreaseSeconds));
        copy.Patch();
        Assert.True(copy.IsUnlocked);
    }

    [Fact]
    public void Research_ends_a_skill_sooner_but_moves_no_empty_date()
    {
        Assert.Equal(noon.AddMinutes(-30), new KnightSkillData { EndTime = noon, DecreaseSeconds = -1800 }.FinalEndTime!.dateTime);
        Assert.True(new KnightSkillData { EndTime = new(), DecreaseSeconds = -1800 }.FinalEndTime!.IsEmpty);
        Assert.Null(new KnightSkillData { DecreaseSeconds = -1800 }.FinalEndTime);
    }

    [Fact]
    public void Enemies_grow_by_the_rows_in_order_and_are_counted_by_the_fields_own()
    {
        var battles = new BattlefieldConfigCollection
        {
            BattlefieldStartInfo = new() { OrksHP = 100, BossHP = 10 },
            BattlefieldIncreaseValues =
            [
                new() { ParcelId = 2, OrksAmount = 30, OrksHPIncrease = 2, BossHPIncrease = 3 },
                new() { ParcelId = 0, OrksAmount = 10, OrksHPIncrease = 3, BossHPIncrease = 1 },
                new() { ParcelId = 1, OrksAmount = 20, OrksHPIncrease = 5, BossHPIncrease = 1 },
            ],
        };

        Assert.Equal(new(0, 100, 10, 10), battles.Get(0));
        Assert.Equal(new(1, 600, 30, 20), battles.Get(1));
        Assert.Equal(new(2, 3000, 30, 30), battles.Get(2));
        Assert.Equal(100, battles.Get(2).SingleOrkHP);
        Assert.Equal(3000, battles.GetOrksHP(9));
        Assert.Throws<ArgumentOutOfRangeException>(() => battles.Get(9));
    }

    [Fact]
    public void A_special_fighter_travels_without_its_booster()
    {
        var fighter = new MagusData { SpecialFighterId = "id", BoosterInstanceId = "booster", MagusIndex = 2, HasUnlocked = true, BoostRunningState = BoostState.Cooldown, CooldownTime = noon };

        var copy = new MagusDataCollection { MagusDatas = [fighter] }.Clone().Get("id")!;

        Assert.Equal((true, BoostState.Cooldown), (copy.HasUnlocked, copy.BoostRunningState));
        Assert.Equal((true, 0, null), (copy.BoosterInstanceId.IsEmpty(), copy.MagusIndex, copy.CooldownTime));
    }
}
