namespace Brimvale.DTO;

public sealed class AchievementPlayerData
{
    public List<AchievementPlayerConfigData>? AchievementPlayerConfigData { get; set; }
    public List<AchievementTaskPlayerData>? AchievementTasks { get; set; }
    public SerializableDatetime? LastSessionCheck { get; set; }
    public SerializableVersion AchievementsVersion { get; set; }
    public bool HasViewedNewUnlocks { get; set; }

    public AchievementTaskPlayerData? Get(string name) =>
        AchievementTasks?.Find(name, static (task, name) => string.Equals(task.Name, name, StringComparison.OrdinalIgnoreCase));

    /// <summary>Appends a record without looking for one of the same name: ask <see cref="Get"/> first.</summary>
    public AchievementTaskPlayerData CreateAchievementTask(string name)
    {
        var task = new AchievementTaskPlayerData { Name = name };
        (AchievementTasks ??= []).Add(task);
        return task;
    }

    /// <summary>Achievements that the catalogue has got or changed begin anew; all others stay as they are.</summary>
    public void Fit(AchievementsCollectionConfig catalogue)
    {
        var known = AchievementPlayerConfigData ?? [];
        AchievementPlayerConfigData = catalogue.Achievements.ConvertAll(achievement =>
        {
            var (old, fresh) = (known.Find(item => item.Id.Equals(achievement.Id)), achievement.GetAchievementConfigAsPlayerData());
            if (old?.AchievementPlayerSlot?.Count == fresh.AchievementPlayerSlot.Count) return old;
            fresh.IsClaimed = old is { IsClaimed: true };
            return fresh;
        });
    }

    /// <summary>Starts the achievements anew; the counted tasks go on.</summary>
    public void Clear()
    {
        AchievementPlayerConfigData?.Clear();
        HasViewedNewUnlocks = false;
    }
}

public sealed class AchievementPlayerConfigData
{
    public SerializableGuid Id { get; set; }
    public bool IsClaimed { get; set; }
    public List<AchievementPlayerSlotData> AchievementPlayerSlot { get; set; } = null!;

    public bool IsClaimable() => !IsClaimed && AchievementPlayerSlot.TrueForAll(slot => slot.IsComplete);

    /// <summary>The last slot when all are complete.</summary>
    public AchievementPlayerSlotData? GetUnfinishedSlot() =>
        AchievementPlayerSlot.Find(slot => !slot.IsComplete) ?? AchievementPlayerSlot.LastOrDefault();
}

public sealed class AchievementPlayerSlotData
{
    public int SlotIndex { get; set; }
    public bool IsComplete { get; set; }
}

public sealed class AchievementTaskPlayerData
{
    public string? Name { get; set; }
    /// <summary>The step worked towards; one past the last collected step.</summary>
    public int ProgressionIndex { get; set; }
    public bool[]? Progression { get; set; }
    public double CollectedValue { get; set; }
    public bool IsCompleted { get; set; }
    public bool HasClaimed { get; set; }
}
