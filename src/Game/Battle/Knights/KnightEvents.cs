using Brimvale.Entities;
using Halcyforge;

namespace Brimvale.Entities
{
    /// <summary>An entity that hears when a knight grows.</summary>
    public interface IKnightEvents : IAPIEntity<IKnightEventsService>
    {
        /// <summary>Hired for the first time.</summary>
        void OnKnightUnlocked(int id) { }

        void OnKnightLevelUp(int id) { }
    }

    public interface IKnightEventsService : IAPIEntityService
    {
        void TriggerKnightUnlocked(int id);

        void TriggerKnightLevelUp(int id);
    }
}

namespace Brimvale.Controls.Controller
{
    public sealed class KnightEventsController : APIController<IKnightEvents>, IKnightEventsService
    {
        private readonly BattleListeners<IKnightEvents> _listeners = new();

        public void TriggerKnightUnlocked(int id) => _listeners.Tell(id, static (listener, knight) => listener.OnKnightUnlocked(knight));

        public void TriggerKnightLevelUp(int id) => _listeners.Tell(id, static (listener, knight) => listener.OnKnightLevelUp(knight));

        protected override void OnEntityCreated(IKnightEvents entity) => _listeners.Add(entity);

        protected override Task OnEntityDestroy(IKnightEvents entity)
        {
            _listeners.Remove(entity);
            return Task.CompletedTask;
        }
    }
}
