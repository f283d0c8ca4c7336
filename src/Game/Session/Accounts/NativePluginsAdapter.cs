using Brimvale.Entities;
using Halcyforge;
using Halcyforge.Controls.Entities;

namespace Brimvale.Entities
{
    /// <summary>The entity that signs the player in.</summary>
    public interface INativePluginsAdapter : IAPIEntity<INativePluginsAdapterService>
    {
        /// <summary>Sign in at the start, without a question.</summary>
        bool AutoLogin { get; }

        void OnLoginComplete();

        void OnLogOutComplete();
    }

    /// <summary>What others tell the player's account.</summary>
    public interface INativePluginsAdapterQuery : IQueryService
    {
        /// <summary>The income in a live event, for the family's list.</summary>
        void ReportEventProgress(double value);
    }

    public interface INativePluginsAdapterService : IAPIEntityService, INativePluginsAdapterQuery
    {
        bool IsLoggedIn { get; }

        void Init();

        void Login();

        void LogOut();

        void GrantAchievement0_Unlockfield2();
    }
}

namespace Brimvale.Controller
{
    /// <summary>Stands between the player's entity and his account.</summary>
    public sealed class NativePluginsAdapterController : APIController<INativePluginsAdapter>, INativePluginsAdapterService
    {
        public const string EventScores = "EventScores";
        public const string SecondField = "SecondField";

        public bool IsLoggedIn => Account.Kit is { IsAvailable: true, IsAuthenticated: true };

        public void Init()
        {
            if (Owner.AutoLogin && !IsLoggedIn) Account.Kit.Authenticate();
        }

        public void Login()
        {
            if (!IsLoggedIn) Account.Kit.Authenticate();
        }

        public void LogOut() => Account.Kit.SignOut();

        public void ReportEventProgress(double value)
        {
            if (IsLoggedIn) Account.Kit.ReportScore(EventScores, (long)Math.Min(value, 9e18));
        }

        public void GrantAchievement0_Unlockfield2()
        {
            if (IsLoggedIn) Account.Kit.ReportScore(SecondField, 100);
        }

        protected override void OnEntityCreated(INativePluginsAdapter entity) => Account.Kit.AuthStatusChanged += OnAuthStatusChange;

        protected override Task OnEntityDestroy(INativePluginsAdapter entity)
        {
            Account.Kit.AuthStatusChanged -= OnAuthStatusChange;
            return Task.CompletedTask;
        }

        private void OnAuthStatusChange(AuthStatus status)
        {
            if (status == AuthStatus.Authenticated) Owner.OnLoginComplete();
            else Owner.OnLogOutComplete();
        }
    }
}
