using Brimvale.Entities;
using Halcyforge;
using Halcyforge.Controls.Entities;

namespace Brimvale.Entities
{
    /// <summary>The ways in which a friend can be invited.</summary>
    public enum InviteChannel
    {
        Email,

        /// <summary>The player pastes it wherever he likes.</summary>
        Share,
    }

    /// <summary>Invites friends.</summary>
    public interface IGetSocialAdapterQuery : IQueryService
    {
        void OpenInviteWindow();

        void OpenInvite(InviteChannel channel);
    }

    /// <summary>Signs the player in with a name and a folder.</summary>
    public interface IFacebookLoginQuery : IQueryService
    {
        void Login();
    }

    /// <summary>The entity that passes on what the player asks of the main screen's social buttons.</summary>
    public interface IMainUICanvas : IAPIEntity<IMainUICanvasService>
    {
        void OnInviteFriendsClick();

        void OnOpenInvite(InviteChannel channel);

        void OnLoginWithFacebook();
    }

    /// <summary>Leads other entities to the main screen.</summary>
    public interface IMainUICanvasQuery : IQueryService
    {
        UI? MainUI { get; }
    }

    public interface IMainUICanvasService : IAPIEntityService, IMainUICanvasQuery
    {
        void OnInviteFriendsClick();

        void OpenInvite(InviteChannel channel);

        void LoginWithFacebookClick();
    }
}

namespace Brimvale.Controls
{
    /// <summary>Stands between the main screen and the player's account.</summary>
    public sealed class MainUICanvas : APIModel, IQueryable, IMainUICanvas
    {
        private IGetSocialAdapterQuery? _invites;
        private IFacebookLoginQuery? _login;

        public IReadOnlyList<Guid> Layers { get; } = [BrimvaleConstants.Queries.UserInterface];

        private IGetSocialAdapterQuery? Invites => _invites ??= Find<IGetSocialAdapterQuery>();

        public override async Task Boot(IReadOnlyList<object> arguments)
        {
            await SetupServices<IQueryableService>();
            await SetupServices<IMainUICanvasService>();
        }

        public void OnInviteFriendsClick() => Invites?.OpenInviteWindow();

        public void OnOpenInvite(InviteChannel channel) => Invites?.OpenInvite(channel);

        public void OnLoginWithFacebook() => (_login ??= Find<IFacebookLoginQuery>())?.Login();

        private T? Find<T>() where T : class, IQueryService =>
            Service<IQueryableService>().GetQueryService(BrimvaleConstants.Queries.Player).FindAll<T, IQueryable>() is [var first, ..] ? first : null;
    }
}

namespace Brimvale.Controller
{
    public sealed class MainUICanvasController : APIController<IMainUICanvas>, IMainUICanvasService
    {
        public UI? MainUI => UI.instance.Live();

        public void OnInviteFriendsClick() => Owner.OnInviteFriendsClick();

        public void OpenInvite(InviteChannel channel) => Owner.OnOpenInvite(channel);

        public void LoginWithFacebookClick() => Owner.OnLoginWithFacebook();

        protected override void OnEntityCreated(IMainUICanvas entity) => MainUI?.Setup(this);
    }
}
