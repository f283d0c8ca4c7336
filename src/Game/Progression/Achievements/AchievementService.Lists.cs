namespace Brimvale;

/// <summary>For developers, and for whoever wants to know all at once.</summary>
public static partial class AchievementService
{
    public static bool HasClaimedEverything() => Player?.AchievementPlayerConfigData?.TrueForAll(award => award.IsClaimed) == true;

    /// <summary>The kinds of fields that awards still ask for.</summary>
    public static List<string> GetUnclaimedResources() =>
    [
        .. from award in Player?.AchievementPlayerConfigData ?? []
           from slot in award.AchievementPlayerSlot
           where !slot.IsComplete
           let condition = GetById(award.Id)?.GetSlot(slot.SlotIndex) as AchievementResourceConfig
           where condition != null
           select condition.ResourceType,
    ];

    /// <summary>The tasks that the player has begun, in the order in which he did.</summary>
    public static List<AchievementsTaskProgress> GetOpenTasks() => [.. (Player?.AchievementTasks ?? []).Select(Describe).OfType<AchievementsTaskProgress>()];

    /// <summary>Every step of every task can be claimed.</summary>
    public static void ClaimableAll()
    {
        if (Player is not { } player) return;
        foreach (var config in Catalogue!.AchievementsTaskCollection.Tasks)
        {
            var task = player.Get(config.Name) ?? player.CreateAchievementTask(config.Name);
            task.Progression = new bool[config.Progression.Count];
            task.ProgressionIndex = task.Progression.Length - 1;
            task.CollectedValue = double.MaxValue;
            task.HasClaimed = task.IsCompleted = false;
        }
        InvalidateCache();
    }

    /// <summary>Quests take over what the tasks of their kind have counted.</summary>
    public static void WriteIntoOldQuestSystem()
    {
        foreach (var quest in DataService.data.QuestDataCollection.quests ?? [])
        {
            if (GetTaskProgress(QuestTypeToTask(quest.questType)) is not { Amount: > 0 } task) continue;
            (quest.currentValue, quest.targetValue) = (task.CollectedValue, task.GetTarget(Math.Clamp(task.Player.ProgressionIndex, 0, task.Amount - 1)));
        }
    }
}
