namespace Brimvale;

/// <summary>Counts what the player does towards the achievements.</summary>
public static partial class AchievementService
{
    public static void AddTaskProgress(string name, double amount) => Change(name, task => task.CollectedValue + amount);

    public static void SetTaskProgress(string name, double amount) => Change(name, _ => amount);

    public static void OnKnightSkillClaimed(KnightData knight)
    {
        if (knight.id is >= 0 and <= 9) SetTaskProgress($"Knight{knight.id}_SkillUnlock", knight.skillCount - 1);
    }

    private static void Change(string name, Func<AchievementTaskPlayerData, double> change)
    {
    }
}
