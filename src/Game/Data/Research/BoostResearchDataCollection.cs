namespace Brimvale.DTO;

/// <summary>What the player has researched: at most one record for each item, tier and mode.</summary>
public sealed class BoostResearchDataCollection
{
    public SerializableVersion Version { get; set; }
    public List<BoostResearchData> BoostResearchDatas { get; set; } = null!;

    public BoostResearchData? Get(SerializableGuid id) => BoostResearchDatas.Find(data => data.ID == id);

    public List<BoostResearchData> GetAllByDefinition(SerializableGuid itemId) =>
        BoostResearchDatas.FindAll(data => data.BoostResearchDefId == itemId);

    public BoostResearchData? GetByDefinition(SerializableGuid itemId, int tierIndex, bool isEpicMode) =>
        BoostResearchDatas.Find((itemId, tierIndex, isEpicMode), static (data, key) =>
            data.BoostResearchDefId == key.itemId && data.TierIndex == key.tierIndex && data.IsEpic == key.isEpicMode);

    public List<BoostResearchData> GetByEpic(bool isEpic) => BoostResearchDatas.FindAll(data => data.IsEpic == isEpic);

    /// <summary>Takes over progress from another kingdom, in place of what this one has of the same item, tier and mode.</summary>
    public void SetByEpic(IEnumerable<BoostResearchData> epics)
    {
        foreach (var epic in epics)
        {
            var index = BoostResearchDatas.FindIndex(data => data.BoostResearchDefId.Equals(epic.BoostResearchDefId)
                && data.TierIndex == epic.TierIndex && data.IsEpic == epic.IsEpic);
            if (index < 0) BoostResearchDatas.Add(epic);
            else BoostResearchDatas[index] = epic;
        }
    }

    public BoostResearchData Create(SerializableGuid itemId, int tierIndex, bool isEpic)
    {
        var data = new BoostResearchData
        {
            ID = SerializableGuid.New(),
            BoostResearchDefId = itemId,
            TierIndex = tierIndex,
            IsEpic = isEpic,
        };
        BoostResearchDatas.Add(data);
        return data;
    }

    /// <summary>As if the player had bought all clicks of every tier.</summary>
    public void Complete(BoostResearchItemConfig? item, bool isEpic)
    {
        foreach (var tier in item?.Tiers ?? [])
            (GetByDefinition(item!.ItemID, tier.TierIndex, isEpic) ?? Create(item.ItemID, tier.TierIndex, isEpic)).Value = tier.AmountClicks;
    }

    public void ClearCommons() => BoostResearchDatas.RemoveAll(data => !data.IsEpic);

    public void ClearAll() => BoostResearchDatas.Clear();

    /// <summary>Progress from before the lab had versions is worth nothing today.</summary>
    public void Patch(BoostResearchCollectionConfig catalogue)
    {
        if (Version == default) BoostResearchDatas = [];
        Version = catalogue.BoostResearchVersion;
    }
}

public sealed class BoostResearchData
{
    public SerializableGuid ID { get; set; }
    public SerializableGuid BoostResearchDefId { get; set; }
    /// <summary>Clicks bought.</summary>
    public int Value { get; set; }
    public float EffectValue { get; set; }
    public int TierIndex { get; set; }
    public bool IsEpic { get; set; }
}
