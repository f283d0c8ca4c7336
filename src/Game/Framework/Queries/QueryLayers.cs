using Halcyforge.Controls.Entities;

namespace Halcyforge.Controls.Controller;

/// <summary>All layers of the running game; each start of the game scene begins with empty ones.</summary>
internal sealed class QueryLayers
{
    private readonly Dictionary<Guid, QuerySearch> _layers = [];

    public QuerySearch this[Guid layer]
    {
        get
        {
            if (!_layers.TryGetValue(layer, out var search)) _layers[layer] = search = new QuerySearch(this);
            return search;
        }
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

    public void Remove(IQueryable entity) => _entities.Remove(entity);

    public IQueryableService GetQueryService(Guid layer) => layers[layer];

    public TQuery? FindFirstEntity<TQuery, TEntity>() where TQuery : class, IQueryService where TEntity : class, IAPIModel
    {
        foreach (var entity in _entities)
            if (entity is TEntity) return entity.Provide<TQuery>();
        return null;
    }

    public TQuery? FindByLambda<TQuery, TEntity>(Func<TEntity, bool> predicate) where TQuery : class, IQueryService where TEntity : class, IAPIModel
    {
        foreach (var entity in _entities)
            if (entity is TEntity candidate && predicate(candidate)) return entity.Provide<TQuery>();
        return null;
    }

    public IReadOnlyList<TQuery> FindAll<TQuery, TEntity>() where TQuery : class, IQueryService where TEntity : class, IAPIModel =>
        [.. _entities.Where(entity => entity is TEntity).Select(entity => entity.Provide<TQuery>()).OfType<TQuery>()];
}
