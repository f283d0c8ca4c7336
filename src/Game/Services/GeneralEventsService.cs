namespace Brimvale;

/// <summary>News from the kingdom for whoever wants to hear them.</summary>
public static class GeneralEventsService
{
    private static ref Action? _onAbholerUnloadingCredits => ref Session.Current.AbholerUnloads;

    /// <summary>A collector brought gold to the castle.</summary>
    public static event Action OnAbholerUnloadingCredits { add => _onAbholerUnloadingCredits += value; remove => _onAbholerUnloadingCredits -= value; }

    public static void TriggerOnAbholerUnloadingCredits() => _onAbholerUnloadingCredits.Raise();
}

public sealed partial class Session
{
    internal Action? AbholerUnloads;
}
