/*
 * Keeps one QuerySearch for each layer Guid and lets entities be searched there by type and
 * predicate. QueryLayers makes the layers on demand, and each QuerySearch refers back to it to
 * reach the others, as a switch does.
 */
using Halcyforge.Controls.Entities;

namespace Halcyforge.Controls.Controller;

/// <summary>All layers of a kingdom; nobody finds the entities of one that was left.</summary>
public sealed class QueryLayers
{
    private readonly Dictionary<Guid, QuerySearch> _layers = [];

    internal QuerySearch this[Guid layer]
    {
        get
        {
            // Made at first use: an unknown Guid gives an empty layer, not an exception.
            if (!_layers.TryGetValue(layer, out var search)) _layers[layer] = search = new QuerySearch(this);
            return search;
        }
    }

    public void Remove(IQueryable entity)
    {
        foreach (var layer in _layers.Values) layer.Remove(entity);
    }
}

/// <summary>One layer: its entities and the searches among them.</summary>
internal sealed class QuerySearch(QueryLayers layers) : IQueryableService
{
    private readonly List<IQueryable> _entities = [];

    public void Add(IQueryable entity)
    {
        if (!_entities.Contains(entity)) _entities.Add(entity);
    }

    public bool Remove(IQueryable entity) => _entities.Remove(entity);

    public bool SwitchQueryService(IQueryable entity, Guid layer)
    {
        // An entity that isn't here changes nothing, and the target layer isn't even made.
        if (!Remove(entity)) return false;
        layers[layer].Add(entity);
        // Without this the entity would be found in the new layer but go on searching the old one.
        if (entity.Service is QueryController own) own.Home = layers[layer];
        return true;
    }

    public IQueryableService GetQueryService(Guid layer) => layers[layer];

    public TQuery? FindByLambda<TQuery, TEntity>(Func<TEntity, bool> predicate) where TQuery : class, IQueryService where TEntity : class, IAPIModel
    {
        // The first match decides, even when it provides nothing. The predicate must not add or
        // remove entities here, as that breaks the loop.
        foreach (var entity in _entities)
            if (entity is TEntity candidate && predicate(candidate)) return entity.Provide<TQuery>();
        return null;
    }

    public IReadOnlyList<TQuery> FindAllByLambda<TQuery, TEntity>(Func<TEntity, bool> predicate) where TQuery : class, IQueryService where TEntity : class, IAPIModel =>
        [.. _entities.Where(entity => entity is TEntity candidate && predicate(candidate)).Select(entity => entity.Provide<TQuery>()).OfType<TQuery>()];
}
