namespace Brimvale.Engine;

/// <summary>What a routine waits for.</summary>
public readonly struct Wait
{
    private enum Kind
    {
        Frame,
        EndOfFrame,
        Seconds,
        RealSeconds,
        Condition,
    }

    private readonly Kind _kind;
    private readonly double _until;
    private readonly Func<bool>? _condition;

    private Wait(Kind kind, double until = 0, Func<bool>? condition = null) => (_kind, _until, _condition) = (kind, until, condition);

    public static Wait NextFrame => new(Kind.Frame);

    public static Wait EndOfFrame => new(Kind.EndOfFrame);

    /// <summary>Game seconds: they stand still with the game.</summary>
    public static Wait Seconds(float seconds) => new(Kind.Seconds, Time.Now + seconds);

    public static Wait RealSeconds(float seconds) => new(Kind.RealSeconds, Time.Real + seconds);

    public static Wait Until(Func<bool> condition) => new(Kind.Condition, 0, condition);

    internal bool IsOver(RoutineMoment moment) => _kind switch
    {
        Kind.EndOfFrame => moment == RoutineMoment.EndOfFrame,
        _ when moment != RoutineMoment.Frame => false,
        Kind.Seconds => Time.Now >= _until,
        Kind.RealSeconds => Time.Real >= _until,
        Kind.Condition => _condition!(),
        _ => true,
    };
}

internal enum RoutineMoment
{
    Frame,
    EndOfFrame,
}

/// <summary>Steps that wait and go on; end with their component's object or when it is hidden.</summary>
public sealed class Routine
{
    private readonly Component _owner;
    private readonly IEnumerator<Wait> _steps;
    private readonly int _timesHidden;
    private Wait _wait;

    internal Routine(Component owner, IEnumerator<Wait> steps) => (_owner, _steps, _timesHidden) = (owner, steps, owner.TimesHidden);

    public bool IsRunning { get; private set; } = true;

    public void Stop() => IsRunning = false;

    /// <summary>Runs to the next wait when the last one is over.</summary>
    internal void Advance(RoutineMoment moment)
    {
        if (!_owner.IsActive || _owner.TimesHidden != _timesHidden) IsRunning = false;
        if (!IsRunning) return;
        try
        {
            if (!_wait.IsOver(moment)) return;
            if (_steps.MoveNext()) _wait = _steps.Current;
            else IsRunning = false;
        }
        catch (Exception failure)
        {
            IsRunning = false;
            Log.Error($"A routine of {_owner}: {failure.Message}", failure);
        }
    }
}

internal sealed class RoutineList
{
    private readonly List<Routine> _routines = [];

    public Routine Start(Component owner, IEnumerator<Wait> steps)
    {
        var routine = new Routine(owner, steps);
        if (!owner.IsActive)
        {
            Log.Once(owner, $"{owner} is hidden and can't start a routine.");
            routine.Stop();
            return routine;
        }
        routine.Advance(RoutineMoment.Frame);
        if (routine.IsRunning) _routines.Add(routine);
        return routine;
    }

    public void Advance(RoutineMoment moment)
    {
        var count = _routines.Count;
        for (var i = 0; i < count; i++) _routines[i].Advance(moment);
        _routines.RemoveAll(static routine => !routine.IsRunning);
    }
}
