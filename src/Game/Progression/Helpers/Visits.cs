namespace Brimvale;

/// <summary>
/// Lets visitors come one at a time and at a good moment. Whoever wants to come asks <see cref="MayCome"/>, and tells when he
/// <see cref="Came"/> and when he <see cref="Left"/>.
/// </summary>
public static class Visits
{
    /// <summary>Seconds in which the player sees only him who has just come, or who goes.</summary>
    private const double Welcome = 20;
    private const double Farewell = 5;

    /// <summary>After a victory the wall falls and there is a field to build; guests come when that has become quiet.</summary>
    private const double Conquest = 60;

    /// <summary>Seconds before a boss or the player falls, in which nobody disturbs.</summary>
    private const double Finish = 10;

    private static ref double _quietUntil => ref Session.Current.VisitsQuietUntil;

    /// <summary>The player looks at his kingdom, and nothing else wants his finger.</summary>
    public static bool MayCome => UI.HasLoadedCompletely && UI.IsGameFree && Time.Now >= _quietUntil && !IsBeingTaught && !IsFightDecided;

    public static void Came() => KeepQuiet(Welcome);

    public static void Left() => KeepQuiet(Farewell);

    public static void Won() => KeepQuiet(Conquest);

    /// <summary>The tutorial's hand shows the way; later it only gives advice.</summary>
    private static bool IsBeingTaught => TutorialGuide.Current.Live() is { IsTeaching: true };

    private static bool IsFightDecided =>
        Controls.Battlefield.GetBattlefieldState() is { IsBossFight: true, IsFightRuning: true } fight
        && Math.Min(fight.RestBossTime, fight.BattleDurationInSec) < Finish;

    private static void KeepQuiet(double seconds) => _quietUntil = Math.Max(_quietUntil, Time.Now + seconds);
}

public sealed partial class Session
{
    internal double VisitsQuietUntil;
}
