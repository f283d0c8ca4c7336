using Brimvale.Entities;
using Halcyforge;
using Halcyforge.Controls.Entities;

namespace Brimvale.Entities
{
    public interface IKnight : IAPIEntity<IKnightStateService>
    {
        KnightConfig KnightConfig { get; }

        KnightData KnightData { get; }

        GridCell GridPosition { get; }

        bool IsFighting { get; }

        IBattlefieldQuery BattlefieldQuery { get; }

        void OnLevelUp(int amount);

        void OnHit(double damage);
    }

    /// <summary>What others may ask of a knight.</summary>
    public interface IKnightQuery : IQueryService
    {
        void LevelUp(int amount);

        void RefreshAnimation();
    }
}

namespace Brimvale.Controller
{
    /// <summary>Puts the knight's figure into its place and tells it what to do. The tap weapon has none.</summary>
    public sealed class KnightStateController : APIController<IKnight>, IKnightStateService, IKnightQuery
    {
        private IKnightStateView? _view;
        private SceneObject? _figure;

        public override Task CreateView()
        {
            if (Owner.KnightConfig.Asset is not { Length: > 0 } asset) return Task.CompletedTask;
            var cell = Owner.BattlefieldQuery.GetKnightsGrid().GetColumn(Owner.GridPosition)
                ?? throw new InvalidOperationException($"Knight {Owner.KnightConfig.ID} has no place on the battlefield.");
            _figure = cell.Container.Add(Knight.Build(asset));
            _view = _figure.Get<IKnightStateView>()!;
            _view.Setup(this);
            if (Owner.IsFighting) UnlockKnight();
            return Task.CompletedTask;
        }

        protected override void OnControllerFinished(IKnight entity)
        {
            entity.KnightData.attack = FormulaService.GetKnightDPS(entity.KnightData, 0);
            entity.KnightData.currentPrice = FormulaService.GetKnightPrice(entity.KnightData, 0);
        }

        protected override Task OnEntityDestroy(IKnight entity)
        {
            _figure?.Destroy();
            _view = null;
            return Task.CompletedTask;
        }

        public void UnlockKnight() => _view?.Show();

        public void StartFighting() => _view?.StartFight();

        public void StopFighting() => _view?.StopFight();

        public void Win() => _view?.Win();

        public void RefreshAnimation() => _view?.RefreshAnimation();

        public void LevelUp(int amount) => Owner.OnLevelUp(amount);

        public void OnHit() => Owner.OnHit(KnightTraining.DamageOf(Owner.KnightData) * _view!.BlowSeconds);

        public void OnEmptyKnightClicked() => BattleField.instance.Live()?.OpenPopup();
    }
}
