namespace Brimvale.DTO;

/// <summary>A task as the screens show it: the catalogue's entry with the player's progress.</summary>
public struct AchievementsTaskProgress
{
    public string Name;
    public string TitleKey;
    public int Amount;
    public int Index;
    public double CollectedValue;
    public double CollectedValueNextLevel;
    public string Reward;
    public bool HasClaimed;
    public Picture CompleteSprite;
    public Picture LockedSprite;
    public bool[]? Progression;

    public readonly bool Collectable => CollectedValue >= CollectedValueNextLevel;

    public readonly float Progress => (float)(CollectedValue / CollectedValueNextLevel);

    public readonly bool IsCompleted(int index) =>
        Progression is { Length: > 0 } steps && steps[Math.Min(index, steps.Length - 1)];

    public readonly bool IsCurrent(int index) => index == Index;

    public readonly bool IsLocked(int index) => Index < index;
}
