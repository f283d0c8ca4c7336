namespace Brimvale.Engine;

/// <summary>One object of each kind, made when first asked for and disposed with the game.</summary>
public sealed class ServiceTable : IDisposable
{
    private readonly Dictionary<Type, object> _services = [];

    public T Get<T>() where T : class, new()
    {
        if (_services.TryGetValue(typeof(T), out var service)) return (T)service;
        var made = new T();
        _services[typeof(T)] = made;
        return made;
    }

    public T? Find<T>() where T : class => _services.GetValueOrDefault(typeof(T)) as T;

    public void Set<T>(T service) where T : class => _services[typeof(T)] = service;

    public void Dispose()
    {
        foreach (var service in _services.Values) (service as IDisposable)?.Dispose();
        _services.Clear();
    }
}
