using Brimvale.Entities;
using Halcyforge;

namespace Brimvale.Entities
{
    public interface IFacebookLogin : IAPIEntity<IFacebookLoginService>;

    public interface IFacebookLoginService : IAPIEntityService, IFacebookLoginQuery;
}

namespace Brimvale.Controller
{
    /// <summary>Lets the player say who he is.</summary>
    public sealed class FacebookLoginController : APIController<IFacebookLogin>, IFacebookLoginService
    {
        public void Login() => UI.OpenProfile();
    }
}
