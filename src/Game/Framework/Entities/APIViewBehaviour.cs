namespace Halcyforge;

/// <summary>Shows or drives on a scene object what its controller decides.</summary>
public abstract class APIViewBehaviour<TService> : Component, IAPIEntityView where TService : class, IAPIEntityService
{
    private TService? _service;

    public TService Service => _service ?? throw new InvalidOperationException($"{GetType().Name} has no controller yet.");

    public virtual void Setup(TService service) => _service = service;
}
