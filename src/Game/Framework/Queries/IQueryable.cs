namespace Halcyforge.Controls.Entities;

/// <summary>An entity that others find in its layers.</summary>
public interface IQueryable : IAPIEntity<IQueryableService>
{
    /// <summary>At least one; the entity's own searches go to the last.</summary>
    IReadOnlyList<Guid> Layers { get; }

    /// <summary>What a search for the given service gets from this entity.</summary>
    TQuery? Provide<TQuery>() where TQuery : class, IQueryService => Services.FirstThatIs<TQuery>();
}

/// <summary>A service that can be found by others than its own entity.</summary>
public interface IQueryService;

/// <summary>Finds entities of a layer, in the order in which they joined.</summary>
public interface IQueryableService : IAPIEntityService
{
    /// <summary>The same searches in another layer.</summary>
    IQueryableService GetQueryService(Guid layer);

    /// <summary>The service that the first such entity provides, if it does.</summary>
    TQuery? FindByLambda<TQuery, TEntity>(Func<TEntity, bool> predicate) where TQuery : class, IQueryService where TEntity : class, IAPIModel;

    /// <summary>The services of all such entities that provide one.</summary>
    IReadOnlyList<TQuery> FindAllByLambda<TQuery, TEntity>(Func<TEntity, bool> predicate) where TQuery : class, IQueryService where TEntity : class, IAPIModel;

    /// <returns>False when the entity isn't in this layer.</returns>
    bool Remove(IQueryable entity);

    /// <summary>Moves the entity with its own searches to another layer.</summary>
    /// <inheritdoc cref="Remove"/>
    bool SwitchQueryService(IQueryable entity, Guid layer);
}
