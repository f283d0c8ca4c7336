using System.Collections.Concurrent;

namespace Brimvale.Engine;

/// <summary>Brings awaited steps back to the game's thread: the loop runs what was posted before its frame.</summary>
internal sealed class LoopContext : SynchronizationContext
{
    private readonly ConcurrentQueue<(SendOrPostCallback Call, object? State)> _posted = new();
    private readonly int _thread = Environment.CurrentManagedThreadId;

    public bool HasWork => !_posted.IsEmpty;

    public override void Post(SendOrPostCallback d, object? state) => _posted.Enqueue((d, state));

    public override void Send(SendOrPostCallback d, object? state)
    {
        if (Environment.CurrentManagedThreadId == _thread) d(state);
        else throw new NotSupportedException("Post to the game's thread instead of waiting for it.");
    }

    public override SynchronizationContext CreateCopy() => this;

    public void Pump()
    {
        for (var count = _posted.Count; count > 0 && _posted.TryDequeue(out var work); count--)
            Guard.Run(work, static w => w.Call(w.State));
    }
}
