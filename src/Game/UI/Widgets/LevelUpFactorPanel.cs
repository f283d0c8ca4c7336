namespace Brimvale;

/// <summary>Chooses how many levels one touch buys: x1, x10, MAX. Stands on a <see cref="Switch"/> of the kit.</summary>
public sealed class LevelUpFactorPanel : Component
{
    public const int One = 1;
    public const int UpToTen = -1;
    public const int Most = 2;

    private static readonly int[] factors = [One, UpToTen, Most];

    /// <summary><see cref="One"/>, <see cref="UpToTen"/> or <see cref="Most"/>, as many as the gold pays.</summary>
    public int levelUpFactor { get; private set; } = One;

    /// <summary>After a touch on another factor.</summary>
    public event Action<int>? Changed;

    public void ToggleFactor(int factor)
    {
        levelUpFactor = factor;
        ((Switch)Object).Index = Math.Max(0, Array.IndexOf(factors, factor));
        Object.GetInParents<LevelPopup>()?.CalculateTotalPrice(true);
        Changed?.Invoke(factor);
    }

    protected override void OnCreated() => ((Switch)Object).Changed += index => ToggleFactor(factors[index]);

    public static Switch Build(LevelUpFactorPanel panel)
    {
        var box = Kit.Switch("LevelUpFactor", "x1", "x10", ContentData.getLabelText("Popup_Max"));
        box.Add(panel);
        return box;
    }
}
