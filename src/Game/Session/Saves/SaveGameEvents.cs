using Brimvale.Entities;
using Halcyforge;

namespace Brimvale.Entities
{
    /// <summary>An entity that hears when a save has been written.</summary>
    public interface ISaveGameEvents : IAPIEntity<ISaveGameEventsService>
    {
        void OnGameSaved();
    }

    public interface ISaveGameEventsService : IAPIEntityService
    {
        void TriggerGameSaved();
    }
}

namespace Brimvale.Controls.Controller
{
    public sealed class SaveGameEventsController : APIController<ISaveGameEvents>, ISaveGameEventsService
    {
        private readonly List<ISaveGameEvents> _listeners = [];

        public void TriggerGameSaved()
        {
            foreach (var listener in _listeners.ToArray()) Guard.Run(listener, static l => l.OnGameSaved());
        }

        protected override void OnEntityCreated(ISaveGameEvents entity) => _listeners.Add(entity);

        protected override Task OnEntityDestroy(ISaveGameEvents entity)
        {
            _listeners.Remove(entity);
            return Task.CompletedTask;
        }
    }
}
