namespace Brimvale;

/// <summary>The king's wishes.</summary>
public sealed class QuestLayer : LayerBase
{
    public static Box Build() =>
        Kit.Layer(new QuestLayer(), ContentData.getLabelText("QuestLayer_Title"), Hue.Purple, [.. DataService.data.QuestDataCollection.quests!.Select(BuildQuest)]);

    /// <summary>Nothing for a wish that the king keeps to himself.</summary>
    private static Row? BuildQuest(QuestData quest)
    {
        if (quest.targetValue <= 0 || quest.state is Quest.State.hidden or Quest.State.claimed) return null;
        var task = GameDataService.GameConfig.AchievementsCollection.AchievementsTaskCollection.Get(AchievementService.QuestTypeToTask(quest.questType));
        if (task == null) return null;
        // The first field was there from the beginning.
        return quest.questType == Quest.QuestType.parcel
            ? TaskRow.Build(task, DataService.data.ParcelDataCollection.ParcelDatas.Count - 1, Math.Max(quest.targetValue, 2) - 1)
            : TaskRow.Build(task, quest.currentValue, quest.targetValue);
    }
}
