namespace Brimvale;

/// <summary>Counts what the player does towards the achievements.</summary>
public static partial class AchievementService
{
    private static readonly string[] questTasks =
    [
        "UnlockParcel", "CoinsCollect", "SuperCashCollect", "CollectThief", "UseCollector", "UseTrommmler", "UseWizard",
        "UseDruid", "UseAutotapper", "WakeUpKing", "UseBalloon", "UseJoker", "UseMegaBooster",
    ];

    /// <summary>Only a yes is kept, until something is claimed.</summary>
    private static ref bool hasClaimableTasks => ref Session.Current.HasClaimableTasks;

    private static AchievementPlayerData? Player => GameDataService.PlayerData?.GameData?.AchievementPlayerData;

    private static AchievementsCollectionConfig? Catalogue => GameDataService.GameConfig?.AchievementsCollection;

    /// <summary>Tasks that the catalogue lacks or has switched off count nothing.</summary>
    public static void AddTaskProgress(string name, double amount)
    {
        if (GetTask(name) is { } task) task.CollectedValue += amount;
    }

    public static void SetTaskProgress(string name, double amount)
    {
        if (GetTask(name) is { } task) task.CollectedValue = amount;
    }

    public static void OnKnightSkillClaimed(KnightData knight)
    {
        if (knight.id is >= 0 and <= 9) SetTaskProgress($"Knight{knight.id}_SkillUnlock", knight.skillCount - 1);
    }

    public static string QuestTypeToTask(Quest.QuestType type) => questTasks.ElementAtOrDefault((int)type) ?? "";

    public static void InvalidateCache() => hasClaimableTasks = false;

    /// <summary>Some task has reached a step whose reward waits.</summary>
    public static bool HasClaimableTasks() => hasClaimableTasks = hasClaimableTasks || Player?.AchievementTasks?.Exists(IsClaimable) == true;

    private static bool IsClaimable(AchievementTaskPlayerData task)
    {
        if (Catalogue?.AchievementsTaskCollection.Get(task.Name!) is not { IsEnabled: true, Progression: { Count: > 0 } steps }) return false;
        var claimed = task.Progression ?? [];
        var next = claimed.Length == 0 ? 0 : Array.IndexOf(claimed, false);
        return next >= 0 && task.CollectedValue >= steps[Math.Min(next, steps.Count - 1)].Value;
    }

    private static AchievementTaskPlayerData? GetTask(string name) =>
        Player is { } player && Catalogue?.AchievementsTaskCollection?.Get(name) is { IsEnabled: true } config
            ? player.Get(name) ?? player.CreateAchievementTask(config.Name)
            : null;
}

public sealed partial class Session
{
    internal bool HasClaimableTasks;
}
