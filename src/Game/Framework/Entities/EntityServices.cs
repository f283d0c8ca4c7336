namespace Halcyforge;

/// <summary>The services and views of one entity, in the order in which they were set up.</summary>
public sealed class EntityServices
{
    private readonly OrderedDictionary<Type, object> _items = [];

    public T Get<T>() where T : class => Find<T>() ?? throw new InvalidOperationException($"The entity has no {typeof(T).Name} at the moment.");

    public T? Find<T>() where T : class => _items.GetValueOrDefault(typeof(T)) as T;

    public void Set<T>(T? item) where T : class
    {
        if (item == null) _items.Remove(typeof(T));
        else _items[typeof(T)] = item;
    }

    /// <summary>The first service that can also be addressed as the given type.</summary>
    public T? FirstThatIs<T>() where T : class
    {
        foreach (var item in _items.Values)
            if (item is T found) return found;
        return null;
    }

    internal IEnumerable<IAPIController> TakeControllers()
    {
        while (_items.Count > 0)
        {
            var item = _items.GetAt(0).Value;
            if (item is IAPIController controller) yield return controller;
            _items.RemoveAt(0);
        }
    }
}
