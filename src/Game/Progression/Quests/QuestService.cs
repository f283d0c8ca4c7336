namespace Brimvale;

/// <summary>Counts towards the king's quests: short goals of the played kingdom, which come again with a new target once they are claimed.</summary>
public static partial class QuestService
{
    private static QuestConfig Config => GameDataService.GameConfig.QuestConfig;

    private static QuestDataCollection Data => DataService.data.QuestDataCollection;

    private static List<QuestData>? Quests => DataService.HasData ? DataService.data.QuestDataCollection?.quests : null;

    private static int Fields => DataService.data.ParcelDataCollection.ParcelDatas.Count;

    /// <summary>Gives a new world its first quests; those of a played one stay as they are.</summary>
    public static void LoadData()
    {
        // Also for worlds already played: what is there in the meantime waits for them, too.
        Data.QuestItems = GameDataService.GameConfig.TrommlerConfigCollection.IsDeactivated ? ["Ballon", "Joker"] : ["Ballon", "Joker", "TrommlerSupport"];
        if (Data.quests is { Count: > 0 } played)
        {
            foreach (var quest in played)
                if (quest.questType == Quest.QuestType.supercash && quest.targetValue > Config.MostDiamonds) Shorten(quest);
            return;
        }
        Data.quests =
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
        Data.firstQuest = true;

        static QuestData UseQuest(Quest.QuestType type, Quest.State state = Quest.State.hidden) =>
            new() { questType = type, state = state, targetValue = Config.Uses, reward = Reward };
    }

    /// <summary>It asked for more than anybody earns in weeks.</summary>
    private static void Shorten(QuestData quest)
    {
        quest.targetValue = Config.MostDiamonds;
        if (IsCounting(quest)) Advance(quest, quest.currentValue);
    }

    /// <summary>The player can see it. A field that no kingdom has is nothing to ask for.</summary>
    public static bool IsShown(QuestData quest) => quest.state != Quest.State.hidden
        && (quest.questType != Quest.QuestType.parcel || quest.state == Quest.State.solved || quest.targetValue <= ParcelService.GetSlotCount());

    /// <summary>Solves the quests that ask for a number of fields, and lets the king call while a reward waits.</summary>
    public static void UpdateValues()
    {
        if (Quests is not { } quests) return;
        foreach (var quest in quests)
        {
            // The first field is there from the beginning, so a quest for one field means another one.
            if (quest.questType == Quest.QuestType.parcel && IsCounting(quest) && Fields >= Math.Max(quest.targetValue, 2)) Advance(quest, quest.targetValue);
        }
        if (GetActiveQuestState()) King.Current.Live()?.SetSolvedQuest();
    }

    /// <summary>Gold or diamonds were earned. Diamonds count for their task wherever they are credited.</summary>
    public static void UpdateCash(BigInteger amount, Quest.QuestType type)
    {
        if (type == Quest.QuestType.coins) AchievementService.AddTaskProgress(AchievementService.QuestTypeToTask(type), (double)amount);
        Count((double)amount, type);
    }

    /// <summary>A thief was caught. Who catches him counts him for the task.</summary>
    public static void UpdateThieveQuest() => Count(1, Quest.QuestType.thief);

    /// <summary>A helper was used. That counts for his task, too, and shows a quest that was hidden until then.</summary>
    public static void UpdateByUsedQuestValue(int amount, Quest.QuestType type)
    {
        AchievementService.AddTaskProgress(AchievementService.QuestTypeToTask(type), amount);
        foreach (var quest in Quests ?? [])
            if (quest.questType == type && quest.state == Quest.State.hidden && IsCounting(quest)) quest.state = Quest.State.active;
        Count(amount, type);
    }

    /// <summary>A helper is there now, and so is his quest.</summary>
    public static void UnlockCooldown(Quest.QuestType type)
    {
        foreach (var quest in Quests ?? [])
        {
            if (quest.questType != type || quest.state != Quest.State.hidden || !IsCounting(quest)) continue;
            quest.state = Quest.State.active;
            quest.reward = Reward;
        }
    }

    /// <summary>Some quest is solved, and its reward waits.</summary>
    public static bool GetActiveQuestState() => CountSolved() > 0;

    public static int CountSolved()
    {
        var solved = 0;
        foreach (var quest in Quests ?? [])
            if (quest.state == Quest.State.solved) solved++;
        return solved;
    }

    /// <summary>How far the most advanced quest is, from 0 to 1.</summary>
    public static double GetBestProgress()
    {
        var best = 0.0;
        foreach (var quest in Quests ?? [])
            if (IsShown(quest)) best = Math.Max(best, GetProgress(quest));
        return best;
    }

    /// <summary>From 0 to 1. Of fields only the whole one counts.</summary>
    public static double GetProgress(QuestData quest) => quest switch
    {
        { state: Quest.State.solved } => 1,
        { questType: Quest.QuestType.parcel } or { targetValue: <= 0 } => 0,
        _ => quest.currentValue / quest.targetValue,
    };

    private static void Count(double amount, Quest.QuestType type)
    {
        foreach (var quest in Quests ?? [])
            if (quest.questType == type && IsCounting(quest)) Advance(quest, quest.currentValue + amount);
    }

    private static void Advance(QuestData quest, double value)
    {
        quest.currentValue = Math.Min(value, quest.targetValue);
        if (quest.currentValue >= quest.targetValue)
        {
            quest.state = Quest.State.solved;
            King.Current.Live()?.SetSolvedQuest();
        }
        News.Tell();
    }

    private static bool IsCounting(QuestData quest) => quest.targetValue > 0 && quest.state is not (Quest.State.solved or Quest.State.claimed);
}
