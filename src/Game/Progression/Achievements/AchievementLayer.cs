namespace Brimvale;

/// <summary>What the player has achieved so far.</summary>
public sealed class AchievementLayer : LayerBase
{
    public static Box Build()
    {
        var tasks = GameDataService.GameConfig.AchievementsCollection.AchievementsTaskCollection.Tasks;
        return Kit.Layer(new AchievementLayer(), ContentData.getLabelText("AchievementLayer_Title"), Hue.Orange, [.. tasks.Where(task => task.IsEnabled).Select(BuildTask)]);
    }

    private static Row BuildTask(AchievementsTaskConfig task)
    {
        var progress = GameDataService.PlayerData.GameData.AchievementPlayerData.Get(task.Name);
        return TaskRow.Build(task, progress?.CollectedValue ?? 0, task.GetProgress(Math.Min(progress?.ProgressionIndex ?? 0, task.Progression.Count - 1)));
    }
}
