using Brimvale.Controls.Views;
using Brimvale.Entities;
using Halcyforge;

namespace Brimvale.Entities
{
    /// <summary>A special fighter who takes part in the battle as knights do.</summary>
    public interface IWizard : IAPIEntity<IWizardService>
    {
        MagusConfig MagusConfig { get; }

        IBattlefieldQuery BattlefieldQuery { get; }
    }

    /// <summary>Keeps his figure.</summary>
    public interface IWizardService : IAPIEntityService
    {
        SceneObject? Root { get; }
    }

    public interface IWizardState : IAPIEntity<IWizardStateService>
    {
        SceneObject? Root { get; }
    }

    /// <summary>Leads his figure.</summary>
    public interface IWizardStateService : IAPIEntityService
    {
        void StartFighting();

        void StopFighting();

        void Win();
    }
}

namespace Brimvale.Controls.Views
{
    /// <summary>The figure of a special fighter who was made as an entity.</summary>
    public sealed class WizardStateView : APIViewBehaviour<IWizardStateService>
    {
        public required Figure Body { get; init; }

        public void StartFight() => Body.Keep("attack");

        public void StopFight() => Body.Keep("idle");
    }
}

namespace Brimvale.Controller
{
    /// <summary>Puts the figure on the tower of its side.</summary>
    public sealed class WizardController : APIController<IWizard>, IWizardService
    {
        public SceneObject? Root { get; private set; }

        public override Task CreateView()
        {
            var body = Figure.Of(Owner.MagusConfig.AssetRef);
            var place = Owner.MagusConfig.type == MagusData.Type.left ? Owner.BattlefieldQuery.WizardPosition : Owner.BattlefieldQuery.DruidPosition;
            Root = place.Add(new SceneObject("Wizard", body, new WizardStateView { Body = body }));
            return Task.CompletedTask;
        }

        protected override Task OnEntityDestroy(IWizard entity)
        {
            Root?.Destroy();
            return Task.CompletedTask;
        }
    }

    public sealed class WizardStateController : APIController<IWizardState>, IWizardStateService
    {
        private WizardStateView? _view;

        public override Task CreateView()
        {
            _view = Owner.Root?.Get<WizardStateView>();
            _view?.Setup(this);
            return Task.CompletedTask;
        }

        public void StartFighting() => _view.Live()?.StartFight();

        public void StopFighting() => _view.Live()?.StopFight();

        public void Win() => StopFighting();
    }
}

namespace Brimvale.Controls
{
    /// <summary>
    /// A special fighter as an entity of the battle: swings while an enemy stands in the first place. The pool makes one for whoever
    /// asks; the fighters on the towers are no entities but each a <see cref="Magus"/>.
    /// </summary>
    public sealed class Wizard : BattleEntity, IWizard, IWizardState
    {
        private IOrkProviderQuery? _orks;
        private IBossQuery? _boss;
        private bool _isBattleOver;

        public MagusConfig MagusConfig { get; private set; } = null!;

        public SceneObject? Root => Service<IWizardService>().Root;

        /// <summary>Takes his line of the catalogue.</summary>
        public override async Task Boot(IReadOnlyList<object> arguments)
        {
            if (arguments is not [MagusConfig config])
            {
                Log.Error("Wizard could not be build, init insufficient");
                return;
            }
            MagusConfig = config;
            await base.Boot(arguments);
            await SetupServices<IWizardService>();
            await SetupServices<IWizardStateService>();
        }

        public override void OnBattleStart(bool isBossFight)
        {
            _isBattleOver = false;
            Service<IWizardStateService>().StopFighting();
        }

        /// <summary>Unlike a knight he rests as soon as nobody stands there.</summary>
        public override void OnBattleTick(BattleFieldState state)
        {
            if (_isBattleOver) return;
            var enemies = state.IsBossFight ? (_boss ??= Find<IBossQuery, IBoss>())?.OrkProviderQuery : _orks ??= Find<IOrkProviderQuery, IOrkProvider>();
            if (enemies?.HasOrkAt(default) == true) Service<IWizardStateService>().StartFighting();
            else Service<IWizardStateService>().StopFighting();
        }

        public override void OnBattleFinish()
        {
            if (!_isBattleOver) Service<IWizardStateService>().StopFighting();
        }

        public override void OnBattleLost()
        {
            _isBattleOver = true;
            Service<IWizardStateService>().StopFighting();
        }

        public override void OnBattleWon()
        {
            _isBattleOver = true;
            Service<IWizardStateService>().Win();
        }
    }
}
