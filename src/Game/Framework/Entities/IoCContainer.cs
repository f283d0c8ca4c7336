using Brimvale;

namespace Halcyforge;

/// <summary>Where entities get the controllers of their services from.</summary>
public sealed class IoCContainer
{
    private static ref IoCContainer? current => ref Session.Current.Container;

    private readonly Dictionary<Type, Func<object>> _factories = [];

    /// <summary>The latest container; each start of the game scene makes its own.</summary>
    public static IoCContainer Current { get => current ?? throw new InvalidOperationException("No container has been made yet."); set => current = value; }

    /// <summary>Every resolve makes a new one.</summary>
    public void Register<T>(Func<T> factory) where T : class => _factories[typeof(T)] = factory;

    /// <summary>The first resolve makes the only one.</summary>
    public void RegisterSingleton<T>(Func<T> factory) where T : class
    {
        var made = new Lazy<T>(factory, isThreadSafe: false);
        Register(() => made.Value);
    }

    /// <exception cref="KeyNotFoundException">Nobody registered the type.</exception>
    public T Resolve<T>() where T : class => _factories.TryGetValue(typeof(T), out var factory)
        ? (T)factory()
        : throw new KeyNotFoundException($"Nothing is registered for {typeof(T)}.");
}

/// <summary>Tells the container what a module offers.</summary>
public interface IAPIBoot
{
    void Boot(IoCContainer container);
}
