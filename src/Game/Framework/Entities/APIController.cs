namespace Halcyforge;

/// <summary>What an entity tells the controllers of its services.</summary>
public interface IAPIController
{
    void OnCreating(IAPIModel model);

    Task CreateView();

    void OnControllerReady(IAPIModel model);

    Task OnDestroy(IAPIModel model);
}

/// <summary>Does the work of one service, for one entity or for all that need it.</summary>
public abstract class APIController<TEntity> : IAPIController where TEntity : class, IAPIModel
{
    private TEntity? _owner;

    /// <summary>The first entity that set this controller up. Released with any entity; the next to come takes its place.</summary>
    public TEntity Owner => _owner ?? throw new InvalidOperationException($"{GetType().Name} belongs to no entity at the moment.");

    void IAPIController.OnCreating(IAPIModel model)
    {
        _owner ??= (TEntity)model;
        OnEntityCreated((TEntity)model);
    }

    void IAPIController.OnControllerReady(IAPIModel model) => OnControllerFinished((TEntity)model);

    async Task IAPIController.OnDestroy(IAPIModel model)
    {
        await OnEntityDestroy((TEntity)model);
        _owner = null;
    }

    /// <summary>Runs again for each entity that needs the service: reuse the view that is there.</summary>
    public virtual Task CreateView() => Task.CompletedTask;

    protected virtual void OnEntityCreated(TEntity entity) { }

    /// <summary>The view is there and the entity about to get its service.</summary>
    protected virtual void OnControllerFinished(TEntity entity) { }

    protected virtual Task OnEntityDestroy(TEntity entity) => Task.CompletedTask;
}
