namespace Brimvale.Engine;

/// <summary>
/// Poses of an interface part by name. A state plays by itself, at a chosen moment (<see cref="Show"/>), or when a trigger or a flag
/// leads to it.
/// </summary>
public sealed class StateAnimator : Component
{
    private readonly Dictionary<string, Pose> _states = new(StringComparer.Ordinal);
    private readonly List<Way> _ways = [];
    private readonly HashSet<string> _flags = new(StringComparer.Ordinal);
    private Pose? _current;
    private float _time;
    private bool _isFrozen;

    private sealed record Pose(string Name, float Seconds, Action<float> Set, bool Loops, string? Next);

    private sealed record Way(string? From, string To, string Cause, bool? Flag);

    public string Current => _current?.Name ?? "";

    /// <summary>How much of the state has passed, from 0 to 1.</summary>
    public float Progress => _current is { Seconds: > 0 } ? _time / _current.Seconds : 1;

    /// <summary>A state: its pose is set for moments from 0 to 1. The first one that is added is where the part begins.</summary>
    public StateAnimator Add(string name, float seconds, Action<float> pose, bool loops = false, string? next = null)
    {
        _states[name] = new Pose(name, seconds, pose, loops, next);
        return this;
    }

    /// <summary>A trigger leads from one state (or from any) to another.</summary>
    public StateAnimator OnTrigger(string trigger, string to, string? from = null)
    {
        _ways.Add(new Way(from, to, trigger, null));
        return this;
    }

    /// <summary>A flag with this value leads from one state (or from any) to another.</summary>
    public StateAnimator OnFlag(string flag, bool value, string to, string? from = null)
    {
        _ways.Add(new Way(from, to, flag, value));
        return this;
    }

    public void Play(string state, float progress = 0)
    {
        if (!_states.TryGetValue(state, out _current))
        {
            Log.Once(this, $"{Object} has no state '{state}'.");
            return;
        }
        _isFrozen = false;
        _time = progress * _current.Seconds;
        _current.Set(Math.Clamp(progress, 0, 1));
    }

    /// <summary>Stands still at a moment of a state.</summary>
    public void Show(string state, float progress)
    {
        Play(state, progress);
        _isFrozen = true;
    }

    public void Trigger(string name)
    {
        if (Find(name, null) is { } way) Play(way.To);
    }

    public bool GetFlag(string name) => _flags.Contains(name);

    public void SetFlag(string name, bool value)
    {
        if (value ? !_flags.Add(name) : !_flags.Remove(name)) return;
        if (Find(name, value) is { } way) Play(way.To);
    }

    protected internal override void OnCreated()
    {
        if (_current == null && _states.Count > 0) Play(_states.Keys.First());
    }

    protected internal override void OnFrame()
    {
        if (_current == null || _isFrozen || (_time >= _current.Seconds && !_current.Loops)) return;
        _time += Time.Delta;
        if (_current.Loops && _current.Seconds > 0) _time %= _current.Seconds;
        _current.Set(Math.Min(Progress, 1));
        if (_time >= _current.Seconds && _current.Next is { } next) Play(next);
    }

    private Way? Find(string cause, bool? flag) =>
        _ways.Find(way => way.Cause == cause && way.Flag == flag && (way.From == null || way.From == Current) && way.To != Current);
}
