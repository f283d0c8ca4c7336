using System.Collections;

namespace Brimvale.Utils;

/// <summary>Keeps the latest items, as many as it has room for.</summary>
public sealed class CircularList<T>(int capacity) : IReadOnlyList<T>
{
    private readonly T[] _items = new T[capacity];
    private int _first;

    /// <summary>Tells the item that made room.</summary>
    public event Action<T>? OnOverflow;

    public int Capacity => _items.Length;

    public int Count { get; private set; }

    /// <summary>0 is the oldest.</summary>
    public T this[int index] => _items[(_first + index) % _items.Length];

    public void Add(T item)
    {
        if (Count < _items.Length)
        {
            _items[(_first + Count++) % _items.Length] = item;
            return;
        }
        var oldest = _items[_first];
        _items[_first] = item;
        _first = (_first + 1) % _items.Length;
        OnOverflow?.Invoke(oldest);
    }

    public void Clear() => Count = 0;

    public IEnumerator<T> GetEnumerator()
    {
        for (var i = 0; i < Count; i++) yield return this[i];
    }

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}
