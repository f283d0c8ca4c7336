/*
 * Puts its entity into each layer it lists and takes it out of all of them when it is destroyed.
 * Searches, Remove and SwitchQueryService go to Home, which is the last listed layer until a
 * switch sets another.
 */
using Halcyforge.Controls.Entities;

namespace Halcyforge.Controls.Controller;

/// <summary>Puts an entity into its layers and searches the last of them for it.</summary>
public sealed class QueryController(QueryLayers layers) : APIController<IQueryable>, IQueryableService
{
    private QuerySearch? _home;

    /// <summary>
    /// Looked up at each use while no switch has set it, so Layers must not be empty.
    /// </summary>
    internal QuerySearch Home { get => _home ?? layers[Owner.Layers[^1]]; set => _home = value; }

    public IQueryableService GetQueryService(Guid layer) => layers[layer];

    public TQuery? FindByLambda<TQuery, TEntity>(Func<TEntity, bool> predicate) where TQuery : class, IQueryService where TEntity : class, IAPIModel =>
        Home.FindByLambda<TQuery, TEntity>(predicate);

    public IReadOnlyList<TQuery> FindAllByLambda<TQuery, TEntity>(Func<TEntity, bool> predicate) where TQuery : class, IQueryService where TEntity : class, IAPIModel =>
        Home.FindAllByLambda<TQuery, TEntity>(predicate);

    public bool Remove(IQueryable entity) => Home.Remove(entity);

    public bool SwitchQueryService(IQueryable entity, Guid layer) => Home.SwitchQueryService(entity, layer);

    protected override void OnEntityCreated(IQueryable entity)
    {
        foreach (var layer in entity.Layers) layers[layer].Add(entity);
    }

    protected override Task OnEntityDestroy(IQueryable entity)
    {
        // Goes through all layers, not entity.Layers, because a switch may have moved it to one it
        // doesn't list.
        layers.Remove(entity);
        return Task.CompletedTask;
    }
}
