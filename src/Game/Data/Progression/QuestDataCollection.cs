namespace Brimvale.DTO;

public sealed class QuestDataCollection
{
    public bool firstQuest { get; set; }
    /// <summary>Index into <see cref="QuestItems"/> of the last item a reward unlocked; -1 for none yet.</summary>
    public int LastQuestItem { get; set; } = -1;
    public string[]? QuestItems { get; set; }
    public SerializableVersion Version { get; set; }
    public List<QuestData>? quests { get; set; }

    public QuestDataCollection Clone()
    {
        var clone = (QuestDataCollection)MemberwiseClone();
        clone.quests = quests?.ConvertAll(quest => quest.Clone()) ?? [];
        return clone;
    }
}

public sealed class QuestData
{
    public Quest.QuestType questType { get; set; }
    public Quest.State state { get; set; }
    public double targetValue { get; set; }
    public double currentValue { get; set; }
    public double reward { get; set; }

    public QuestData Clone() => (QuestData)MemberwiseClone();
}
