using Xunit;

namespace Brimvale.Tests;

/// <summary>Quests and tasks count what the player does.</summary>
public sealed class CounterTests : IDisposable
{
    private readonly SavedGame _game = new();

    public CounterTests()
    {
        _game.World.QuestDataCollection.quests = [];
        QuestService.LoadData();
    }

    public void Dispose() => _game.Dispose();

    private DTO.QuestData Quest(Quest.QuestType type) => _game.World.QuestDataCollection.quests!.Find(quest => quest.questType == type)!;

    [Fact]
    public void A_used_helper_counts_for_its_quest_and_task_until_the_reward_waits()
    {
        var quest = Quest(Brimvale.Quest.QuestType.BallonUsed);
        foreach (var (amount, value, state) in new[]
        {
            (4, 4, Brimvale.Quest.State.active), (3, 5, Brimvale.Quest.State.solved), (1, 5, Brimvale.Quest.State.solved),
        })
        {
            QuestService.UpdateByUsedQuestValue(amount, Brimvale.Quest.QuestType.BallonUsed);
            Assert.Equal((value, state), (quest.currentValue, quest.state));
        }
        // A use counts, whether a quest asks for it or not.
        QuestService.UpdateByUsedQuestValue(1, Brimvale.Quest.QuestType.Collector);
        Assert.Equal(1, _game.Player.GameData.AchievementPlayerData.Get("UseCollector")!.CollectedValue);
        Assert.Equal(8, _game.Player.GameData.AchievementPlayerData.Get("UseBalloon")!.CollectedValue);

        QuestService.UpdateCash(100, Brimvale.Quest.QuestType.supercash);
        Assert.Equal(0, Quest(Brimvale.Quest.QuestType.supercash).currentValue);
    }

    [Theory]
    [InlineData(1, 1, false)]
    [InlineData(1, 2, true)]
    [InlineData(2, 2, true)]
    [InlineData(3, 2, false)]
    public void A_field_quest_is_solved_when_the_fields_are_there(double target, int fields, bool solved)
    {
        Quest(Brimvale.Quest.QuestType.parcel).targetValue = target;
        _game.World.ParcelDataCollection.ParcelDatas = [.. Enumerable.Range(0, fields).Select(id => new DTO.ParcelData { id = id })];
        QuestService.UpdateValues();

        Assert.Equal(solved, Quest(Brimvale.Quest.QuestType.parcel).state == Brimvale.Quest.State.solved);
    }

    [Fact]
    public void A_tasks_reward_waits_from_the_first_unclaimed_step_on()
    {
        var steps = _game.Config.AchievementsCollection.AchievementsTaskCollection.Get("GeneralTapCount")!.Progression;
        AchievementService.InvalidateCache();
        AchievementService.AddTaskProgress("No such task", 1e9);
        AchievementService.AddTaskProgress("generaltapcount", steps[0].Value - 1);
        Assert.False(AchievementService.HasClaimableTasks());
        AchievementService.AddTaskProgress("GeneralTapCount", 1);
        Assert.True(AchievementService.HasClaimableTasks());

        var task = Assert.Single(_game.Player.GameData.AchievementPlayerData.AchievementTasks!);
        task.Progression = [.. steps.Select((_, i) => i == 0)];
        AchievementService.InvalidateCache();
        Assert.False(AchievementService.HasClaimableTasks());
        AchievementService.SetTaskProgress("GeneralTapCount", 1e300);
        AchievementService.SetTaskProgress("GeneralTapCount", 1);
        Assert.True(AchievementService.HasClaimableTasks());
        task.Progression = [.. steps.Select(_ => true)];
        AchievementService.InvalidateCache();
        Assert.False(AchievementService.HasClaimableTasks());
    }
}
