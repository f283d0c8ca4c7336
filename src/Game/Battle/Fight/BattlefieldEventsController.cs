using Brimvale.Entities;
using Halcyforge;

namespace Brimvale.Entities
{
    /// <summary>An entity that takes part in the battle.</summary>
    public interface IBattleFieldEvents : IAPIEntity<IBattleFieldEventsService>
    {
        void OnBattleStart(bool isBossFight) { }

        /// <summary>The last ork of the wave, or the boss, is beaten.</summary>
        void OnBattleFinish() { }

        /// <summary>The boss was not beaten in time.</summary>
        void OnBattleLost() { }

        /// <summary>The field is won.</summary>
        void OnBattleWon() { }

        /// <summary>A first knight was hired.</summary>
        void OnBattleUnlocked() { }

        /// <summary>Each frame of a fight.</summary>
        void OnBattleTick(BattleFieldState state) { }
    }

    /// <summary>
    /// Tells all who take part, in the order in which they joined, before the call returns. Whoever hears an event may raise
    /// another: that one reaches everybody first. Who joins or leaves meanwhile counts from the next event on.
    /// </summary>
    public interface IBattleFieldEventsService : IAPIEntityService
    {
        void TriggerBattleStart(bool isBossFight);

        void TriggerBattleFinish();

        void TriggerBattleLost();

        void TriggerBattleWon();

        void TriggerBattlefieldUnlocked();

        void TriggerBattleTick(BattleFieldState state);
    }
}

namespace Brimvale.Controls.Controller
{
    /// <summary>The one hub of the battle.</summary>
    public sealed class BattlefieldEventsController : APIController<IBattleFieldEvents>, IBattleFieldEventsService
    {
        private readonly BattleListeners<IBattleFieldEvents> _fighters = new();

        public void TriggerBattleStart(bool isBossFight) => _fighters.Tell(isBossFight, static (fighter, isBoss) => fighter.OnBattleStart(isBoss));

        public void TriggerBattleFinish() => _fighters.Tell(0, static (fighter, _) => fighter.OnBattleFinish());

        public void TriggerBattleLost() => _fighters.Tell(0, static (fighter, _) => fighter.OnBattleLost());

        public void TriggerBattleWon() => _fighters.Tell(0, static (fighter, _) => fighter.OnBattleWon());

        public void TriggerBattlefieldUnlocked() => _fighters.Tell(0, static (fighter, _) => fighter.OnBattleUnlocked());

        public void TriggerBattleTick(BattleFieldState state) => _fighters.Tell(state, static (fighter, tick) => fighter.OnBattleTick(tick));

        protected override void OnEntityCreated(IBattleFieldEvents entity) => _fighters.Add(entity);

        protected override Task OnEntityDestroy(IBattleFieldEvents entity)
        {
            _fighters.Remove(entity);
            return Task.CompletedTask;
        }
    }
}
