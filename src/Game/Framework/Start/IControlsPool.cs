using Halcyforge;
using Halcyforge.Controls.Entities;

namespace Brimvale.Entities;

public enum EntityKind
{
    PlayerData,
    CloudPlayerData,
    BrimvalePlayer,
    MainUICanvas,
    World,
    Battlefield,
    Knight,
    Orks,
    Boss,
    Wizard,
}

/// <summary>Makes and boots entities. One that fails is logged and yields nothing.</summary>
public interface IControlsPool
{
    Task<IAPIModel?> Create(EntityKind kind, params IReadOnlyList<object> arguments);

    Task<IAPIModel?> CreatePlayerData() => Create(EntityKind.PlayerData);

    Task<IAPIModel?> CreateCloudPlayerData() => Create(EntityKind.CloudPlayerData);

    Task<IAPIModel?> CreateBrimvalePlayer() => Create(EntityKind.BrimvalePlayer);

    Task<IAPIModel?> CreateMainUI() => Create(EntityKind.MainUICanvas);

    Task<IAPIModel?> CreateWorld() => Create(EntityKind.World);

    Task<IAPIModel?> CreateBattlefield() => Create(EntityKind.Battlefield);

    Task<IAPIModel?> CreateKnight(params IReadOnlyList<object> arguments) => Create(EntityKind.Knight, arguments);

    Task<IAPIModel?> CreateOrks() => Create(EntityKind.Orks);

    Task<IAPIModel?> CreateBoss() => Create(EntityKind.Boss);

    Task<IAPIModel?> CreateWizard(params IReadOnlyList<object> arguments) => Create(EntityKind.Wizard, arguments);
}

/// <summary>What others find in the layer of the pool.</summary>
public interface IControlsPoolableQuery : IQueryService, IControlsPool;

public interface IControlsPoolableService : IAPIEntityService, IControlsPoolableQuery;

public interface IControlsPoolable : IAPIEntity<IControlsPoolableService>, IControlsPool;

public static class ControlsPoolExtensions
{
    /// <summary>The pool, wherever the asking entity lives.</summary>
    public static IControlsPool FindPool(this IQueryableService service) =>
        service.GetQueryService(Controls.BrimvaleConstants.Queries.Pool).FindFirstEntity<IControlsPoolableQuery, IControlsPoolable>()
        ?? throw new InvalidOperationException("There is no pool yet to make entities.");
}
