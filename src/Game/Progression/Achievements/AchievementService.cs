using System.Globalization;

namespace Brimvale;

/// <summary>
/// Counts what the player does. Tasks are counters with a reward at each step and go on through all kingdoms; achievements are sets
/// of conditions that begin anew in each.
/// </summary>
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

    /// <summary>The best counts: an army that was strong for a moment has been so, also in the next kingdom.</summary>
    public static void SetTaskProgress(string name, double amount)
    {
        if (GetTask(name) is { } task) task.CollectedValue = Math.Max(task.CollectedValue, amount);
    }

    public static void OnKnightSkillClaimed(KnightData knight)
    {
        if (knight.id is >= 0 and <= 9) SetTaskProgress($"Knight{knight.id}_SkillUnlock", knight.skillCount - 1);
    }

    /// <summary>Sets the hours that the player has played and been away.</summary>
    public static void CountTime()
    {
        DataService.CalculateActiveTime();
        SetTaskProgress("GameTime", Hours(GameDataService.PlayerData.ActiveGameTime));
        SetTaskProgress("IdleGameTimeInDays", Hours(GameDataService.PlayerData.IdleGameTime));

        static double Hours(TimeSpan time) => Math.Floor(time.TotalHours);
    }

    public static string QuestTypeToTask(Quest.QuestType type) => questTasks.ElementAtOrDefault((int)type) ?? "";

    public static void InvalidateCache() => hasClaimableTasks = false;

    /// <summary>Some task has reached a step whose reward waits.</summary>
    public static bool HasClaimableTasks()
    {
        if (hasClaimableTasks || Catalogue == null || Player?.AchievementTasks is not { } tasks) return hasClaimableTasks;
        foreach (var task in tasks)
            if (Describe(task) is { } progress && progress.FindClaimable() >= 0) return hasClaimableTasks = true;
        return false;
    }

    /// <summary>The tasks that are switched on, as far as the player has come with them.</summary>
    public static List<AchievementsTaskProgress> GetAllTasks()
    {
        var tasks = new List<AchievementsTaskProgress>();
        foreach (var task in Catalogue!.AchievementsTaskCollection.Tasks)
            if (GetTaskProgress(task.Name) is { } progress) tasks.Add(progress);
        return tasks;
    }

    public static AchievementsTaskProgress? GetTaskProgress(string name) => GetTask(name) is { } task ? Describe(task) : null;

    /// <summary>Pays a step that the player has reached: gold in a chest, or a booster. Once, whatever is tapped meanwhile.</summary>
    /// <param name="task">The task.</param>
    /// <param name="step">One of its steps.</param>
    /// <param name="taken">The player has his reward.</param>
    public static void ClaimTask(AchievementsTaskProgress task, int step, Action taken)
    {
        if (!task.IsClaimable(step)) return;
        var reward = task.GetReward(step);
        if (GetGold(reward) is { } gold)
        {
            UI.OpenChestPopup(gold, taken, ChestSkin.wood, forceCoins: true, paid: () => MarkClaimed(task, step));
            return;
        }
        MarkClaimed(task, step);
        BoosterService.OnPurchase(reward);
        taken();
    }

    /// <summary>Pays the next step of each task at once, apart from boosters: for those who play without looking.</summary>
    public static void ClaimAllAndReward()
    {
        foreach (var task in GetAllTasks())
        {
            var step = task.FindClaimable();
            if (step < 0 || GetGold(task.GetReward(step)) is not { } gold) continue;
            MarkClaimed(task, step);
            CurrenciesService.Reward(new(gold, CurrencyType.Gold));
        }
    }

    /// <summary>Rewards in digits are seconds of the idle income in gold. Nothing for others: they are boosters.</summary>
    public static double? GetGold(string reward) =>
        double.TryParse(reward, CultureInfo.InvariantCulture, out var seconds) ? seconds * DataService.data.simlpeIdleCash : null;

    private static void MarkClaimed(AchievementsTaskProgress task, int step)
    {
        task.Claim(step);
        InvalidateCache();
        News.EconomyChanged();
    }

    private static AchievementsTaskProgress? Describe(AchievementTaskPlayerData task) =>
        Catalogue!.AchievementsTaskCollection.Get(task.Name!) is { IsEnabled: true } config ? new(config, task) : null;

    private static AchievementTaskPlayerData? GetTask(string name) =>
        Player is { } player && Catalogue?.AchievementsTaskCollection?.Get(name) is { IsEnabled: true } config
            ? player.Get(name) ?? player.CreateAchievementTask(config.Name)
            : null;
}

public sealed partial class Session
{
    internal bool HasClaimableTasks;
}
