namespace Brimvale;

/// <summary>News from the kingdom for whoever wants to hear them.</summary>
public static class GeneralEventsService
{
    [ThreadStatic]
    private static Action? _onAbholerUnloadingCredits;

    /// <summary>A collector brought gold to the castle.</summary>
    public static event Action OnAbholerUnloadingCredits { add => _onAbholerUnloadingCredits += value; remove => _onAbholerUnloadingCredits -= value; }

    public static void TriggerOnAbholerUnloadingCredits() => _onAbholerUnloadingCredits.Raise();

    /// <summary>The kingdom is left: nobody listens any more.</summary>
    public static void Destroy() => _onAbholerUnloadingCredits = null;
}
