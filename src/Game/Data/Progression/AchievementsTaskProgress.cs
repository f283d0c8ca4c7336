namespace Brimvale.DTO;

/// <summary>A task with what the player has counted and claimed. Each of its steps has a target and a reward of its own.</summary>
public readonly record struct AchievementsTaskProgress(AchievementsTaskConfig Task, AchievementTaskPlayerData Player)
{
    public string Name => Task.Name;

    /// <summary>The number of steps.</summary>
    public int Amount => Task.Progression.Count;

    public double CollectedValue => Math.Max(0, Player.CollectedValue);

    public double GetTarget(int step) => Math.Ceiling(Task.Progression[step].Value);

    public string GetReward(int step) => Task.Progression[step].Reward;

    /// <summary>From 0 to 1.</summary>
    public float GetProgress(int step) => (float)Math.Min(1, CollectedValue / GetTarget(step));

    /// <summary>The step's reward was claimed.</summary>
    public bool IsCompleted(int step) => Player.Progression is { } claimed && step < claimed.Length && claimed[step];

    /// <summary>The step's reward waits.</summary>
    public bool IsClaimable(int step) => !IsCompleted(step) && CollectedValue >= GetTarget(step);

    /// <summary>The lowest step whose reward waits; -1 for none.</summary>
    public int FindClaimable()
    {
        for (var step = 0; step < Amount; step++)
            if (IsClaimable(step)) return step;
        return -1;
    }

    /// <summary>The step's reward is claimed from now on.</summary>
    public void Claim(int step)
    {
        // The catalogue may have got more steps since the last time.
        var claimed = Player.Progression ?? [];
        if (claimed.Length < Amount) Array.Resize(ref claimed, Amount);
        claimed[step] = true;
        Player.Progression = claimed;
        Player.ProgressionIndex = step + 1;
    }
}
