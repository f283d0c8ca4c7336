using Brimvale.Entities;
using Halcyforge;
using Halcyforge.Controls.Entities;

namespace Brimvale.Controls;

/// <summary>Whoever takes part in the battle: found by the others, told of all that happens, gone with the kingdom.</summary>
public abstract class BattleEntity : APIModel, IQueryable, IWorldEvents, IBattleFieldEvents
{
    private IBattlefieldQuery? _battlefield;

    public virtual IReadOnlyList<Guid> Layers { get; } = [BrimvaleConstants.Queries.Battlefield];

    public IBattlefieldQuery BattlefieldQuery => _battlefield ??= Find<IBattlefieldQuery, IBattlefield>()
        ?? throw new InvalidOperationException("There is no battlefield.");

    protected IBattleFieldEventsService Events => Service<IBattleFieldEventsService>();

    public override async Task Boot(IReadOnlyList<object> arguments)
    {
        await SetupServices<IQueryableService>();
        await SetupServices<IWorldEventsService>();
        await SetupServices<IBattleFieldEventsService>();
    }

    Task IWorldEvents.OnDestroy() => Destroy();

    /// <summary>What the first entity of a kind offers; nothing while there is none.</summary>
    protected TQuery? Find<TQuery, TEntity>() where TQuery : class, IQueryService where TEntity : class, IAPIModel =>
        Service<IQueryableService>().FindFirstEntity<TQuery, TEntity>();

    /// <summary>A hired knight holds the front place of that row.</summary>
    protected bool HoldsRow(int row, bool withWeapon) => Service<IQueryableService>().FindByLambda<IKnightQuery, IKnight>(
        knight => (withWeapon || knight.KnightConfig.ID != 0) && knight.IsFighting && knight.GridPosition == new GridCell(0, row)) != null;

    public virtual void OnBattleStart(bool isBossFight) { }

    public virtual void OnBattleFinish() { }

    public virtual void OnBattleLost() { }

    public virtual void OnBattleWon() { }

    public virtual void OnBattleUnlocked() { }

    public virtual void OnBattleTick(BattleFieldState state) { }
}
