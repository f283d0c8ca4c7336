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
    public void Progress_past_the_last_step_reads_the_last_one()
    {
        var progress = new AchievementsTaskProgress { Index = 1, CollectedValue = 5, CollectedValueNextLevel = 10 };
        Assert.False(progress.IsCompleted(7));

        progress.Progression = [false, true];
        Assert.True(progress.IsCompleted(7));
        Assert.Equal((0.5f, false), (progress.Progress, progress.Collectable));
        Assert.Equal((true, true, false), (progress.IsCurrent(1), progress.IsLocked(2), progress.IsLocked(1)));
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
