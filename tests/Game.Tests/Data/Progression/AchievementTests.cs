using System.Text.Json;
using Brimvale.DTO;
using Xunit;

namespace Brimvale.Tests;

public class AchievementTests
{
    private static AchievementPlayerSlotData Slot(bool complete) => new() { IsComplete = complete };

    [Fact]
    public void A_new_player_starts_every_achievement()
    {
        var catalogue = new AchievementsCollectionConfig
        {
            Achievements =
            [
                new() { Id = "a", Slots = [new AchievementDPSSlotConfig(), new AchievementFieldConfig { SlotIndex = 1 }] },
                new() { Id = "b", Slots = [new AchievementIdleCashConfig()] },
            ],
        };

        var player = catalogue.GetAsPlayerData();

        Assert.True(player.HasViewedNewUnlocks);
        Assert.Empty(player.AchievementTasks!);
        Assert.False(player.LastSessionCheck!.IsEmpty);
        Assert.Equal(["a", "b"], player.AchievementPlayerConfigData!.Select(achievement => achievement.Id.Value));
        Assert.Equal([0, 1], player.AchievementPlayerConfigData![0].AchievementPlayerSlot.Select(slot => slot.SlotIndex));
        Assert.All(player.AchievementPlayerConfigData!, achievement => Assert.False(achievement.IsClaimable()));
    }

    [Fact]
    public void An_achievement_is_claimed_once_all_its_slots_are_complete()
    {
        var open = Slot(false);
        var achievement = new AchievementPlayerConfigData { AchievementPlayerSlot = [Slot(true), open, Slot(false)] };
        Assert.False(achievement.IsClaimable());
        Assert.Same(open, achievement.GetUnfinishedSlot());

        achievement.AchievementPlayerSlot.ForEach(slot => slot.IsComplete = true);
        Assert.True(achievement.IsClaimable());
        Assert.Same(achievement.AchievementPlayerSlot[2], achievement.GetUnfinishedSlot());

        achievement.IsClaimed = true;
        Assert.False(achievement.IsClaimable());
    }

    [Fact]
    public void Tasks_outlive_the_achievements()
    {
        var player = new AchievementPlayerData { AchievementPlayerConfigData = [new()], HasViewedNewUnlocks = true };
        var task = player.CreateAchievementTask("GeneralTapCount");

        player.Clear();

        Assert.Empty(player.AchievementPlayerConfigData);
        Assert.False(player.HasViewedNewUnlocks);
        Assert.Same(task, player.Get("generaltapcount"));
    }

    [Fact]
    public void Steps_without_a_target_grow_out_of_the_step_before()
    {
        var task = new AchievementsTaskConfig
        {
            Progression =
            [
                new() { Value = 10, Reward = "60" },
                new() { GrowFactorMultiplicator = 2, GrowFactorAdditiv = 5, RewardGrowFactor = 1.5f },
                new() { GrowFactorMultiplicator = 2, GrowFactorAdditiv = 5, Reward = "Booster10x_1h" },
                new() { Value = 1000, Reward = "1" },
            ],
        };

        ((IAuthored)task).Complete();

        Assert.Equal([10, 25, 55, 1000, 0], Enumerable.Range(0, 5).Select(task.GetProgress));
        Assert.Equal(["60", "90", "Booster10x_1h", "1"], task.Progression.Select(step => step.Reward));
    }

    [Fact]
    public void Each_step_is_claimed_for_itself_also_those_that_were_added_later()
    {
        var task = new AchievementsTaskConfig { Name = "Taps", Progression = [new() { Value = 9.5 }, new() { Value = 20 }, new() { Value = 30 }] };
        var progress = new AchievementsTaskProgress(task, new() { CollectedValue = 9.7, Progression = [false, true] });
        Assert.Equal((10, false, -1), (progress.GetTarget(0), progress.IsClaimable(0), progress.FindClaimable()));

        progress.Player.CollectedValue = 40;
        Assert.Equal(0, progress.FindClaimable());
        progress.Claim(0);
        Assert.Equal(2, progress.FindClaimable());
        progress.Claim(2);
        Assert.Equal((-1, 3), (progress.FindClaimable(), progress.Player.ProgressionIndex));
    }

    [Fact]
    public void Awards_that_the_catalogue_changed_begin_anew_and_the_others_stay()
    {
        var catalogue = new AchievementsCollectionConfig
        {
            Achievements = [new() { Id = "a", Slots = [new AchievementDPSSlotConfig()] }, new() { Id = "b", Slots = [new AchievementFieldConfig(), new AchievementFieldConfig { SlotIndex = 1 }] }],
        };
        var player = new AchievementPlayerData
        {
            AchievementPlayerConfigData = [new() { Id = "gone", AchievementPlayerSlot = [] }, new() { Id = "b", IsClaimed = true, AchievementPlayerSlot = [Slot(true)] }, new() { Id = "A", AchievementPlayerSlot = [Slot(true)] }],
        };

        player.Fit(catalogue);

        Assert.Equal([(1, true, false), (2, false, true)], player.AchievementPlayerConfigData.Select(award => (award.AchievementPlayerSlot.Count, award.AchievementPlayerSlot[0].IsComplete, award.IsClaimed)));
    }

    [Fact]
    public void Quests_are_cloned_one_by_one()
    {
        var world = new QuestDataCollection { QuestItems = ["Ballon"], quests = [new() { targetValue = 5, state = Quest.State.hidden }] };

        var clone = world.Clone();
        world.quests[0].currentValue = 3;

        Assert.Equal((5, 0, Quest.State.hidden), (clone.quests![0].targetValue, clone.quests[0].currentValue, clone.quests[0].state));
        Assert.Contains("\"state\": 4", RecordJson.Write(clone), StringComparison.Ordinal);
        Assert.Throws<JsonException>(() => RecordJson.Read<QuestData>("""{ "targetValue": null }"""));
    }
}
