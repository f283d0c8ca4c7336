using Halcyforge.Controls.Entities;

namespace Halcyforge.Controls.Entities
{
    /// <summary>An entity that follows how the game is loaded.</summary>
    public interface IGameProgressLoader : IAPIEntity<IGameProgressLoaderService>
    {
        void OnLoadStarted();

        void OnLoadCompleted();

        void OnUserLaunch();

        /// <summary>From 0 to 1.</summary>
        void OnReportProgressLoading(float t);

        void OnLoginSuccess();

        void OnEnterLoadingScreen();

        void OnLeavingLoadingScreen();
    }

    /// <summary>Whoever loads a part of the game tells it here.</summary>
    public interface IGameProgressLoaderService : IAPIEntityService
    {
        /// <summary>The player has been let into the game once since it was started.</summary>
        bool IsGameLaunched { get; }

        void TriggerLoadStarted();

        void TriggerLoadComplete();

        void TriggerUserLaunch();

        void TriggerLoginSuccess();

        void TriggerEnterLoadingScreen();

        void TriggerLeavingLoadingScreen();

        /// <summary>Heard by the first of those who follow. From 0 to 1.</summary>
        void ReportProgressLoading(float t);
    }
}

namespace Halcyforge.Controls.Controller
{
    /// <summary>Tells the stages to all entities that follow them.</summary>
    public sealed class GameProgressLoaderController : APIController<IGameProgressLoader>, IGameProgressLoaderService
    {
        private readonly List<IGameProgressLoader> _followers = [];

        public bool IsGameLaunched { get; private set; }

        public void TriggerLoadStarted() => Tell(static follower => follower.OnLoadStarted());

        public void TriggerLoadComplete() => Tell(static follower => follower.OnLoadCompleted());

        public void TriggerUserLaunch()
        {
            IsGameLaunched = true;
            Tell(static follower => follower.OnUserLaunch());
        }

        public void TriggerLoginSuccess() => Tell(static follower => follower.OnLoginSuccess());

        public void TriggerEnterLoadingScreen() => Tell(static follower => follower.OnEnterLoadingScreen());

        public void TriggerLeavingLoadingScreen() => Tell(static follower => follower.OnLeavingLoadingScreen());

        public void ReportProgressLoading(float t)
        {
            if (_followers.Count > 0) _followers[0].OnReportProgressLoading(t);
        }

        protected override void OnEntityCreated(IGameProgressLoader entity) => _followers.Add(entity);

        protected override Task OnEntityDestroy(IGameProgressLoader entity)
        {
            _followers.Remove(entity);
            return Task.CompletedTask;
        }

        private void Tell(Action<IGameProgressLoader> stage)
        {
            foreach (var follower in _followers.ToArray()) Guard.Run(follower, stage);
        }
    }
}
