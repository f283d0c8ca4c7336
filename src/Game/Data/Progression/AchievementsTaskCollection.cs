using System.Globalization;

namespace Brimvale.DTO;

public sealed class AchievementsTaskCollection
{
    public List<AchievementsTaskConfig> Tasks { get; set; } = null!;

    public AchievementsTaskConfig? Get(string name) =>
        Tasks.Find(name, static (task, name) => string.Equals(task.Name, name, StringComparison.OrdinalIgnoreCase));
}

/// <summary>A counter with a ladder of targets, each with its reward.</summary>
public sealed class AchievementsTaskConfig : IAuthored
{
    public string Name { get; set; } = null!;
    public List<AchievementTasksProgression> Progression { get; set; } = null!;
    public Picture Icon { get; set; }
    public Picture IconLocked { get; set; }
    [TextId] public string TitleLabelKey { get; set; } = null!;
    public bool IsEnabled { get; set; }

    public double GetProgress(int index) => index < Progression.Count ? Progression[index].Value : 0;

    /// <summary>Computes each step without a target of its own from the step before it.</summary>
    void IAuthored.Complete()
    {
        for (var i = 1; i < Progression.Count; i++)
        {
            var (last, step) = (Progression[i - 1], Progression[i]);
            if (step.Value != 0) continue;
            step.Value = last.Value * step.GrowFactorMultiplicator + step.GrowFactorAdditiv;
            if (step.RewardGrowFactor != 0 && float.TryParse(last.Reward, CultureInfo.InvariantCulture, out var reward))
                step.Reward = (reward * step.RewardGrowFactor).ToString(CultureInfo.InvariantCulture);
        }
    }
}

public sealed class AchievementTasksProgression
{
    public float GrowFactorMultiplicator;
    public float GrowFactorAdditiv;
    public double Value;
    public float RewardGrowFactor;
    /// <summary>A number: that many times the idle income in gold. Anything else: the shop product of a booster.</summary>
    public string Reward = null!;
}
