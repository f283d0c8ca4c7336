using Brimvale.Entities;
using Halcyforge;

namespace Brimvale.Entities
{
    /// <summary>An entity that hears when the player leaves the kingdom.</summary>
    public interface IWorldEvents : IAPIEntity<IWorldEventsService>
    {
        Task OnDestroy();
    }

    public interface IWorldEventsService : IAPIEntityService
    {
        /// <summary>Done when everybody is; failures are logged.</summary>
        Task TriggerOnDestroy();
    }
}

namespace Brimvale.Controls.Controller
{
    public sealed class WorldEventsController : APIController<IWorldEvents>, IWorldEventsService
    {
        private readonly List<IWorldEvents> _listeners = [];

        public Task TriggerOnDestroy() => Task.WhenAll(_listeners.ToArray().Select(Tell));

        protected override void OnEntityCreated(IWorldEvents entity) => _listeners.Add(entity);

        protected override Task OnEntityDestroy(IWorldEvents entity)
        {
            _listeners.Remove(entity);
            return Task.CompletedTask;
        }

        private static async Task Tell(IWorldEvents listener)
        {
            try
            {
                await listener.OnDestroy();
            }
            catch (Exception failure)
            {
                Log.Error($"{listener.GetType().Name} can't end with the world: {failure.Message}", failure);
            }
        }
    }
}
