namespace Halcyforge.Utils;

public enum QueuePriority
{
    high,
    medium,
    low,
}

/// <summary>Hands out the latest item of the highest priority first.</summary>
public sealed class PriorityQueue<T> where T : class
{
    private readonly Stack<T>[] _storage = [new(), new(), new()];

    public int Total_size => _storage.Sum(items => items.Count);

    public void Enqueue(T item, QueuePriority prio) => _storage[(int)prio].Push(item);

    public T? Dequeue() => Array.Find(_storage, items => items.Count > 0)?.Pop();

    public T? Dequeue(QueuePriority prio) => _storage[(int)prio].TryPop(out var item) ? item : null;

    public T? Peek() => Array.Find(_storage, items => items.Count > 0)?.Peek();

    public T? Peek(QueuePriority prio) => _storage[(int)prio].TryPeek(out var item) ? item : null;

    public void Clear(QueuePriority prio) => _storage[(int)prio].Clear();
}
