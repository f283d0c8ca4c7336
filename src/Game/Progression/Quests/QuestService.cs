namespace Brimvale;

/// <summary>The king's quests.</summary>
public sealed class QuestService : Component
{
    private const int Uses = 5;

    private static List<QuestData>? Quests => DataService.HasData ? DataService.data.QuestDataCollection?.quests : null;

    /// <summary>Gives a new world its first quests; those of a played one stay as they are.</summary>
    public static void LoadData()
    {
        var data = DataService.data.QuestDataCollection;
        if (data.quests is { Count: > 0 }) return;
        var reward = DataService.data.simlpeIdleCash * 10;
        data.quests =
        [
            new() { questType = Quest.QuestType.parcel, targetValue = 2 },
            new() { questType = Quest.QuestType.supercash },
            new() { questType = Quest.QuestType.thief },
            UseQuest(Quest.QuestType.Autotapper),
            UseQuest(Quest.QuestType.Druid),
            UseQuest(Quest.QuestType.Wizard),
            UseQuest(Quest.QuestType.BallonUsed),
            UseQuest(Quest.QuestType.JokerUsed),
            UseQuest(Quest.QuestType.KingWakeUp, Quest.State.active),
            UseQuest(Quest.QuestType.MegaBoosterUsed),
        ];
        if (data.QuestItems is not { Length: > 0 }) data.LastQuestItem = -1;
        data.QuestItems = GameDataService.GameConfig.TrommlerConfigCollection.IsDeactivated ? ["Ballon", "Joker"] : ["Ballon", "Joker", "TrommlerSupport"];
        data.firstQuest = true;

        QuestData UseQuest(Quest.QuestType type, Quest.State state = Quest.State.hidden) =>
            new() { questType = type, state = state, targetValue = Uses, reward = reward };
    }

    /// <summary>Solves the quests that ask for a number of fields.</summary>
    public static void UpdateValues()
    {
        if (Quests is not { } quests) return;
        var fields = DataService.data.ParcelDataCollection.ParcelDatas.Count;
        foreach (var quest in quests)
        {
            // The first field is there from the beginning, so a quest for one field means another one.
            if (quest.questType != Quest.QuestType.parcel || !IsCounting(quest) || fields < Math.Max(quest.targetValue, 2)) continue;
            AchievementService.AddTaskProgress(AchievementService.QuestTypeToTask(Quest.QuestType.parcel), 1);
            quest.currentValue = quest.targetValue;
            quest.state = Quest.State.solved;
        }
    }

    public static void UpdateCash(BigInteger amount, Quest.QuestType type) => Count((double)amount, type);

    /// <summary>A helper was used: that also shows a quest that was hidden until then.</summary>
    public static void UpdateByUsedQuestValue(int amount, Quest.QuestType type)
    {
        if (Quests is not { } quests) return;
        foreach (var quest in quests)
        {
            if (quest.questType != type || !IsCounting(quest)) continue;
            AchievementService.AddTaskProgress(AchievementService.QuestTypeToTask(type), amount);
            if (quest.state == Quest.State.hidden) quest.state = Quest.State.active;
        }
        Count(amount, type);
    }

    /// <summary>A helper is there now, and so is its quest.</summary>
    public static void UnlockCooldown(Quest.QuestType type)
    {
        if (Quests is not { } quests) return;
        foreach (var quest in quests)
        {
            if (quest.questType != type || quest.state != Quest.State.hidden || !IsCounting(quest)) continue;
            quest.state = Quest.State.active;
            quest.reward = DataService.data.simlpeIdleCash / 1.5;
        }
    }

    private static void Count(double amount, Quest.QuestType type)
    {
        if (Quests is not { } quests) return;
        foreach (var quest in quests)
        {
            if (quest.questType != type || !IsCounting(quest)) continue;
            quest.currentValue = Math.Min(quest.currentValue + amount, quest.targetValue);
            if (quest.currentValue >= quest.targetValue) quest.state = Quest.State.solved;
        }
    }

    private static bool IsCounting(QuestData quest) => quest.targetValue > 0 && quest.state is not (Quest.State.solved or Quest.State.claimed);
}
