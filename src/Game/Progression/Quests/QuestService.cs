namespace Brimvale;

/// <summary>The king's quests.</summary>
public sealed partial class QuestService : Component
{
    public static void SaveData()
    {
    }

    public static void UpdateValues(bool save)
    {
    }

    public static void UpdateCash(BigInteger amount, Quest.QuestType type)
    {
    }

    public static void UpdateByUsedQuestValue(int amount, Quest.QuestType type)
    {
    }

    public static void UnlockCooldown(Quest.QuestType type)
    {
    }
}
