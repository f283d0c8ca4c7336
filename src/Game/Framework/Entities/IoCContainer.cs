using Brimvale;

namespace Halcyforge;

/// <summary>
/// Where entities get the controllers of their services from. What is registered on the start page serves all kingdoms; each kingdom
/// is a scope with instances of its own, which end with it.
/// </summary>
public sealed class IoCContainer : IServiceProvider, IDisposable
{
    private readonly Dictionary<Type, Func<IoCContainer, object>> _factories;
    private readonly OrderedDictionary<Type, object> _made = [];
    private readonly IoCContainer? _root;

    public IoCContainer() => _factories = [];

    private IoCContainer(IoCContainer root) => (_root, _factories) = (root, root._factories);

    /// <summary>The kingdom's scope, which begins with its start page.</summary>
    public static IoCContainer Current => Session.Current.Container ??= Root.CreateScope();

    /// <summary>The one that outlives the kingdoms.</summary>
    public static IoCContainer Root => Runtime.Current.Services.Get<IoCContainer>();

    /// <summary>Every resolve makes a new one, unless the answer is told otherwise. The latest registration of a type counts.</summary>
    public RegisteredType Register<T>(Func<T> factory) where T : class => Register(typeof(T), _ => factory());

    /// <summary>The same, made by the first constructor, whose parameters are resolved.</summary>
    public RegisteredType Register<T, TImplementation>() where T : class where TImplementation : class, T
    {
        var constructor = typeof(TImplementation).GetConstructors()[0];
        var needs = Array.ConvertAll(constructor.GetParameters(), parameter => parameter.ParameterType);
        return Register(typeof(T), scope => constructor.Invoke(Array.ConvertAll(needs, scope.GetService)));
    }

    /// <exception cref="KeyNotFoundException">Nobody registered the type.</exception>
    public T Resolve<T>() where T : class => (T)GetService(typeof(T));

    /// <inheritdoc cref="Resolve{T}"/>
    public object GetService(Type serviceType) => _factories.TryGetValue(serviceType, out var factory)
        ? factory(this)
        : throw new KeyNotFoundException($"Nothing is registered for {serviceType}.");

    public IoCContainer CreateScope() => new(_root ?? this);

    /// <summary>Ends what it made and kept, the latest first.</summary>
    public void Dispose()
    {
        while (_made.Count > 0)
        {
            var made = _made.GetAt(_made.Count - 1).Value;
            _made.RemoveAt(_made.Count - 1);
            if (made is IDisposable item) Guard.Run(item, static item => item.Dispose());
        }
    }

    private RegisteredType Register(Type type, Func<IoCContainer, object> factory)
    {
        _factories[type] = factory;
        return new RegisteredType(this, type, factory);
    }

    private object Once(Type type, Func<IoCContainer, object> factory)
    {
        if (!_made.TryGetValue(type, out var made)) _made[type] = made = factory(this);
        return made;
    }

    /// <summary>Says how long an instance serves.</summary>
    public readonly struct RegisteredType
    {
        private readonly IoCContainer _container;
        private readonly Type _type;
        private readonly Func<IoCContainer, object> _factory;

        internal RegisteredType(IoCContainer container, Type type, Func<IoCContainer, object> factory) => (_container, _type, _factory) = (container, type, factory);

        /// <summary>The first resolve makes the only one, for all scopes.</summary>
        public void AsSingleton()
        {
            var (type, factory) = (_type, _factory);
            _container._factories[type] = scope => (scope._root ?? scope).Once(type, factory);
        }

        /// <summary>Each kingdom has one.</summary>
        public void PerScope()
        {
            var (type, factory) = (_type, _factory);
            _container._factories[type] = scope => scope.Once(type, factory);
        }
    }
}

/// <summary>Tells the container what a module offers.</summary>
public interface IAPIBoot
{
    void Boot(IoCContainer container);
}
