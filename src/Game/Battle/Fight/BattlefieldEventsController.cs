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
    /// <summary>The one hub of the battle. A listener that fails is logged and keeps nobody else from hearing the event.</summary>
    public sealed class BattlefieldEventsController : APIController<IBattleFieldEvents>, IBattleFieldEventsService
    {
        private IBattleFieldEvents[] _listeners = [];

        public void TriggerBattleStart(bool isBossFight) => Tell(isBossFight, static (listener, isBoss) => listener.OnBattleStart(isBoss));

        public void TriggerBattleFinish() => Tell(0, static (listener, _) => listener.OnBattleFinish());

        public void TriggerBattleLost() => Tell(0, static (listener, _) => listener.OnBattleLost());

        public void TriggerBattleWon() => Tell(0, static (listener, _) => listener.OnBattleWon());

        public void TriggerBattlefieldUnlocked() => Tell(0, static (listener, _) => listener.OnBattleUnlocked());

        public void TriggerBattleTick(BattleFieldState state) => Tell(state, static (listener, tick) => listener.OnBattleTick(tick));

        protected override void OnEntityCreated(IBattleFieldEvents entity) => _listeners = [.. _listeners, entity];

        protected override Task OnEntityDestroy(IBattleFieldEvents entity)
        {
            _listeners = [.. _listeners.Where(listener => listener != entity)];
            return Task.CompletedTask;
        }

        private void Tell<T>(T argument, Action<IBattleFieldEvents, T> tell)
        {
            foreach (var listener in _listeners)
            {
                try
                {
                    tell(listener, argument);
                }
                catch (Exception failure)
                {
                    Log.Error($"{listener.GetType().Name} in battle: {failure.Message}", failure);
                }
            }
        }
    }
}
