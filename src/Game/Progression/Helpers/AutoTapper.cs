namespace Brimvale;

/// <summary>Taps for the player for a while.</summary>
public sealed class AutoTapper : Component
{
    [field: ThreadStatic]
    public static AutoTapper? Current { get; private set; }

    protected override void OnCreated() => Current = this;

    public void PauseAutoTapper() { }
}
