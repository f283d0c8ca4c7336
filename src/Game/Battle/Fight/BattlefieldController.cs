using Brimvale.Controls.Views;
using Brimvale.Entities;
using Halcyforge;
using Halcyforge.Controls.Entities;
using Halcyforge.Controls.Views;

namespace Brimvale.Entities
{
    /// <summary>The entity of the battlefield.</summary>
    public interface IBattlefield : IAPIEntity<IBattlefieldService>
    {
        /// <summary>From the start of a wave or a boss fight to its end.</summary>
        bool IsFighting { get; }
    }

    /// <summary>What the fighters ask of the battlefield.</summary>
    public interface IBattlefieldQuery : IQueryService
    {
        PredefinedGridConfig GetOrksGrid();

        PredefinedGridConfig GetKnightsGrid();

        SceneObject WizardPosition { get; }

        SceneObject DruidPosition { get; }

        bool IsFighting();

        /// <summary>The battle for the field that was added last.</summary>
        BattlefieldFightConfig GetCurrentConfig();
    }

    public interface IBattlefieldService : IAPIEntityService, IBattlefieldQuery;
}

namespace Brimvale.Controller
{
    public sealed class BattlefieldController : APIController<IBattlefield>, IBattlefieldService
    {
        private BattlefieldView _view = null!;
        private BattlefieldFightConfig _config;

        public PredefinedGridConfig GetOrksGrid() => _view.OrksGrid;

        public PredefinedGridConfig GetKnightsGrid() => _view.KnightsGrid;

        public SceneObject WizardPosition => _view.WizardPosition;

        public SceneObject DruidPosition => _view.DruidPosition;

        public bool IsFighting() => Owner.IsFighting && GameDataService.CurrentWorld!.Battlefield.battleState == BattleData.BattleState.fight;

        public BattlefieldFightConfig GetCurrentConfig()
        {
            // Asked in each frame: only a new field makes it reckon.
            var field = GameDataService.CurrentWorld!.ParcelDataCollection.ParcelDatas[^1].id;
            if (_config.AmountOrks == 0 || _config.ParcelId != field) _config = GameDataService.GameConfig.BattlefieldConfigCollection.Get(field);
            return _config;
        }

        public override Task CreateView()
        {
            if (BattlefieldView.Current.Live() == null) Runtime.Current.Scenes.Add(BattlefieldView.Build());
            _view = BattlefieldView.Current!;
            return Task.CompletedTask;
        }
    }
}
