using Brimvale.Entities;
using Halcyforge;

namespace Brimvale.Entities
{
    /// <summary>An entity that hears when the player signs in or out.</summary>
    public interface ILoginEvents : IAPIEntity<ILoginEventsService>
    {
        void OnLoginComplete();

        void OnLogoutComplete();
    }

    public interface ILoginEventsService : IAPIEntityService
    {
        void TriggerLoginComplete();

        void TriggerLogoutComplete();
    }
}

namespace Brimvale.Controls.Controller
{
    public sealed class LoginEventsController : APIController<ILoginEvents>, ILoginEventsService
    {
        private readonly List<ILoginEvents> _listeners = [];

        public void TriggerLoginComplete() => Tell(static listener => listener.OnLoginComplete());

        public void TriggerLogoutComplete() => Tell(static listener => listener.OnLogoutComplete());

        protected override void OnEntityCreated(ILoginEvents entity) => _listeners.Add(entity);

        protected override Task OnEntityDestroy(ILoginEvents entity)
        {
            _listeners.Remove(entity);
            return Task.CompletedTask;
        }

        private void Tell(Action<ILoginEvents> what)
        {
            foreach (var listener in _listeners.ToArray()) Guard.Run(listener, what);
        }
    }
}
