namespace Brimvale.Engine;

/// <summary>
/// A change over time that belongs to an object: it goes on while the object is hidden, ends silently when the object is
/// destroyed, and is dropped without its completion by <see cref="Motion.Cancel"/>.
/// </summary>
public sealed class Tween
{
    private readonly float _seconds;
    private readonly Action? _begin;
    private readonly Action<float>? _step;
    private Func<float, float> _ease = Ease.Linear;
    private Action? _completed;
    private float _wait;
    private double _passed;
    private int _rounds = 1;
    private bool _pingPong;
    private bool _unscaled;
    private bool _begun;

    internal Tween(SceneObject owner, float seconds, Action? begin, Action<float>? step)
    {
        Owner = owner;
        _seconds = seconds;
        _begin = begin;
        _step = step;
    }

    public SceneObject Owner { get; }

    public bool IsRunning { get; private set; } = true;

    public Tween With(Func<float, float> ease)
    {
        _ease = ease;
        return this;
    }

    public Tween After(float seconds)
    {
        _wait = seconds;
        return this;
    }

    /// <summary>So many rounds; -1 goes on for ever. The completion runs after the last.</summary>
    public Tween Loop(int rounds = -1)
    {
        _rounds = rounds;
        return this;
    }

    /// <summary>Every second round runs backwards.</summary>
    public Tween PingPong(int rounds = -1)
    {
        _pingPong = true;
        return Loop(rounds);
    }

    /// <summary>Runs in real frame time, whatever the time scale.</summary>
    public Tween Unscaled()
    {
        _unscaled = true;
        return this;
    }

    public Tween Then(Action completed)
    {
        _completed += completed;
        return this;
    }

    public void Cancel() => IsRunning = false;

    internal void Advance(float delta, float unscaled)
    {
        if (Owner.IsDestroyed) IsRunning = false;
        if (!IsRunning) return;
        _passed += _unscaled ? unscaled : delta;
        if (_passed < _wait) return;
        if (!_begun)
        {
            _begun = true;
            _begin?.Invoke();
        }
        var rounds = _seconds > 0 ? (_passed - _wait) / _seconds : Math.Max(_rounds, 1);
        if (_rounds >= 0 && rounds >= _rounds)
        {
            _step?.Invoke(_ease(_pingPong && _rounds % 2 == 0 ? 0 : 1));
            // The last step may have cancelled or destroyed what moves.
            if (!IsRunning || Owner.IsDestroyed) return;
            IsRunning = false;
            _completed?.Invoke();
            return;
        }
        var part = (float)(rounds % 1);
        _step?.Invoke(_ease(_pingPong && rounds % 2 >= 1 ? 1 - part : part));
    }
}
