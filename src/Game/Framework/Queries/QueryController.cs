using Halcyforge.Controls.Entities;

namespace Halcyforge.Controls.Controller;

/// <summary>Puts an entity into its layers and searches the last of them for it.</summary>
public sealed class QueryController : APIController<IQueryable>, IQueryableService
{
    private readonly QueryLayers _layers = Runtime.Current.Services.Get<QueryLayers>();

    private QuerySearch Home => _layers[Owner.Layers[^1]];

    public IQueryableService GetQueryService(Guid layer) => _layers[layer];

    public TQuery? FindFirstEntity<TQuery, TEntity>() where TQuery : class, IQueryService where TEntity : class, IAPIModel =>
        Home.FindFirstEntity<TQuery, TEntity>();

    public TQuery? FindByLambda<TQuery, TEntity>(Func<TEntity, bool> predicate) where TQuery : class, IQueryService where TEntity : class, IAPIModel =>
        Home.FindByLambda<TQuery, TEntity>(predicate);

    public IReadOnlyList<TQuery> FindAll<TQuery, TEntity>() where TQuery : class, IQueryService where TEntity : class, IAPIModel =>
        Home.FindAll<TQuery, TEntity>();

    protected override void OnEntityCreated(IQueryable entity)
    {
        foreach (var layer in entity.Layers) _layers[layer].Add(entity);
    }

    protected override Task OnEntityDestroy(IQueryable entity)
    {
        foreach (var layer in entity.Layers) _layers[layer].Remove(entity);
        return Task.CompletedTask;
    }
}
