namespace Brimvale;

/// <summary>Taps for the player for a while.</summary>
public sealed class AutoTapper : Component
{
    public static AutoTapper? Current
    {
        get => Session.Current.AutoTapper;
        private set => Session.Current.AutoTapper = value;
    }

    protected override void OnCreated() => Current = this;

    public void PauseAutoTapper() { }
}

public sealed partial class Session
{
    internal AutoTapper? AutoTapper;
}
