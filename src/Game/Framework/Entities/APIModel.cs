namespace Halcyforge;

/// <summary>An entity that wires up its services when it boots and releases them when it is destroyed.</summary>
public abstract class APIModel : IAPIModel
{
    public EntityServices Services { get; } = new();

    public abstract Task Boot(IReadOnlyList<object> arguments);

    /// <summary>Releases every service in the order of their set-up. One that fails is logged and keeps no other from its end.</summary>
    public virtual async Task Destroy()
    {
        foreach (var controller in Services.TakeControllers())
        {
            try
            {
                await controller.OnDestroy(this);
            }
            catch (Exception failure)
            {
                Log.Error($"{GetType().Name} can't release {controller.GetType().Name}: {failure.Message}", failure);
            }
        }
    }

    /// <summary>Gets a service ready for this entity, from now on to be found as <see cref="IAPIEntity{T}.Service"/>.</summary>
    protected async Task<T> SetupServices<T>() where T : class, IAPIEntityService
    {
        var service = IoCContainer.Current.Resolve<T>();
        if (service is IAPIController controller)
        {
            controller.OnCreating(this);
            await controller.CreateView();
            controller.OnControllerReady(this);
        }
        Services.Set(service);
        return service;
    }

    /// <inheritdoc cref="EntityServices.Get{T}"/>
    protected T Service<T>() where T : class, IAPIEntityService => Services.Get<T>();
}
