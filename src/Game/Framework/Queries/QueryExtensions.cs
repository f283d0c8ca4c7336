/*
 * Adds searches by up to three entity types to a query service. Each ends in the service's own
 * FindByLambda or FindAllByLambda: T1 is the type filtered there, and T2 and T3 are tested in the
 * predicate handed over. An entity has to be all the types named, not just one of them.
 */
namespace Halcyforge.Controls.Entities;

/// <summary>The searches by kind. An entity of several kinds is found by all of them together.</summary>
public static class QueryExtensions
{
    extension(IQueryableService layer)
    {
        public TQuery? FindFirstEntity<TQuery, T1>() where TQuery : class, IQueryService where T1 : class, IAPIModel =>
            layer.FindByLambda<TQuery, T1>(static _ => true);

        // Null has two meanings: no entity is both T1 and T2, or the first that is doesn't provide
        // TQuery.
        public TQuery? FindFirstEntity<TQuery, T1, T2>() where TQuery : class, IQueryService where T1 : class, IAPIModel where T2 : class, IAPIModel =>
            layer.FindByLambda<TQuery, T1>(static entity => entity is T2);

        public TQuery? FindFirstEntity<TQuery, T1, T2, T3>()
            where TQuery : class, IQueryService where T1 : class, IAPIModel where T2 : class, IAPIModel where T3 : class, IAPIModel =>
            layer.FindByLambda<TQuery, T1>(static entity => entity is T2 and T3);

        public TQuery? FindByLambda<TQuery, T1, T2>(Func<T1, T2, bool> predicate)
            where TQuery : class, IQueryService where T1 : class, IAPIModel where T2 : class, IAPIModel =>
            layer.FindByLambda<TQuery, T1>(entity => entity is T2 second && predicate(entity, second));

        // The type tests stand before the predicate, so it runs only for entities that are all
        // three, and none of its arguments is null.
        public TQuery? FindByLambda<TQuery, T1, T2, T3>(Func<T1, T2, T3, bool> predicate)
            where TQuery : class, IQueryService where T1 : class, IAPIModel where T2 : class, IAPIModel where T3 : class, IAPIModel =>
            layer.FindByLambda<TQuery, T1>(entity => entity is T2 second && entity is T3 third && predicate(entity, second, third));

        public IReadOnlyList<TQuery> FindAll<TQuery, T1>() where TQuery : class, IQueryService where T1 : class, IAPIModel =>
            layer.FindAllByLambda<TQuery, T1>(static _ => true);

        public IReadOnlyList<TQuery> FindAll<TQuery, T1, T2>() where TQuery : class, IQueryService where T1 : class, IAPIModel where T2 : class, IAPIModel =>
            layer.FindAllByLambda<TQuery, T1>(static entity => entity is T2);

        // Matches that provide no TQuery are left out, so the list can be shorter than the number
        // of matches, or empty.
        public IReadOnlyList<TQuery> FindAll<TQuery, T1, T2, T3>()
            where TQuery : class, IQueryService where T1 : class, IAPIModel where T2 : class, IAPIModel where T3 : class, IAPIModel =>
            layer.FindAllByLambda<TQuery, T1>(static entity => entity is T2 and T3);
    }
}
