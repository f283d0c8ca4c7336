namespace Brimvale.Engine;

/// <summary>One playing of a clip.</summary>
public sealed class Playback
{
    private Action? _completed;

    internal Playback(Clip? clip, bool loops, float speed) => (Clip, Loops, Speed) = (clip, loops, speed);

    public string Name => Clip?.Name ?? "";

    public float Length => Clip?.Length ?? 0;

    public bool Loops { get; }

    public float Speed { get; set; }

    /// <summary>Seconds into the clip. Setting it skips the events between.</summary>
    public float Time { get; set; }

    public bool IsDone { get; internal set; }

    internal Clip? Clip { get; }

    /// <summary>Runs when the clip has come to its end, for a looping one at the end of each round; never when something else is played before.</summary>
    public Playback Then(Action completed)
    {
        _completed += completed;
        return this;
    }

    internal void Complete() => _completed?.Invoke();
}
