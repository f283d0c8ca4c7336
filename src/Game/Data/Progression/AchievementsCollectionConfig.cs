namespace Brimvale.DTO;

public sealed class AchievementsCollectionConfig
{
    public List<AchievementConfig> Achievements { get; set; } = null!;
    public SerializableVersion AchievementsVersion { get; set; }
    public AchievementsTaskCollection AchievementsTaskCollection { get; set; } = null!;

    public AchievementPlayerData GetAsPlayerData() => new()
    {
        AchievementPlayerConfigData = Achievements.ConvertAll(achievement => achievement.GetAchievementConfigAsPlayerData()),
        AchievementTasks = [],
        HasViewedNewUnlocks = true,
        LastSessionCheck = TimeService.Current.UTCTime,
    };
}

public sealed class AchievementConfig : IAuthored
{
    public SerializableGuid Id { get; set; }
    /// <summary>The shop product of the booster that claiming grants.</summary>
    [Product] public string BoosterName { get; set; } = null!;
    public List<AchievementSlotConfig> Slots { get; set; } = null!;
    public string? AchievementName { get; set; }

    public AchievementSlotConfig? GetSlot(int index) => Slots.Find(index, static (slot, index) => slot.SlotIndex == index);

    public AchievementPlayerConfigData GetAchievementConfigAsPlayerData() => new()
    {
        Id = Id,
        AchievementPlayerSlot = Slots.ConvertAll(slot => new AchievementPlayerSlotData { SlotIndex = slot.SlotIndex }),
    };

    void IAuthored.Complete()
    {
        for (var i = 0; i < Slots.Count; i++) Slots[i].SlotIndex = i;
    }
}
