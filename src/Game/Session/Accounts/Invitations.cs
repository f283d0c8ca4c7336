using Brimvale.Entities;
using Halcyforge;

namespace Brimvale
{
    public enum CodeResult
    {
        Wrong,
        Own,
        Used,

        /// <summary>An invitation: whoever sent it waits for an answer code.</summary>
        Invited,

        /// <summary>An answer: a friend has come.</summary>
        Came,
    }

    /// <summary>Friends invite each other by codes that they send as they like.</summary>
    public static class Invitations
    {
        private static Profile Player => Account.Current.Profile;

        public static string Code => InviteCode.Invite(Player.Number);

        /// <param name="answer">What whoever invited has to be sent back.</param>
        public static CodeResult Enter(string code, out string answer)
        {
            answer = "";
            if (!InviteCode.TryRead(code, out var number, out var check)) return CodeResult.Wrong;
            if (InviteCode.IsInvite(number, check))
            {
                if (number == Player.Number) return CodeResult.Own;
                answer = InviteCode.Answer(Player.Number, number);
                return CodeResult.Invited;
            }
            if (!InviteCode.IsAnswer(number, check, Player.Number) || number == Player.Number) return CodeResult.Wrong;
            if (Player.Friends.Contains(number)) return CodeResult.Used;
            Player.Friends.Add(number);
            Account.Current.Keep();
            News.EconomyChanged();
            return CodeResult.Came;
        }
    }
}

namespace Brimvale.Entities
{
    public interface IGetSocialAdapter : IAPIEntity<IGetSocialAdapterService>;

    public interface IGetSocialAdapterService : IAPIEntityService, IGetSocialAdapterQuery;
}

namespace Brimvale.Controller
{
    /// <summary>Hands an invitation to the player's mail program, or gives it to him to paste.</summary>
    public sealed class GetSocialAdapterController : APIController<IGetSocialAdapter>, IGetSocialAdapterService
    {
        private static string Letter => ContentData.getLabelText("Invite_Body", Invitations.Code,
            Runtime.Current.Services.Get<ServiceAddresses>().GamePage is { } page ? ContentData.getLabelText("Invite_Page", page) : "");

        public void OpenInviteWindow() => UI.OpenShareWithFriends();

        public void OpenInvite(InviteChannel channel)
        {
            if (channel == InviteChannel.Email && Runtime.Current.Services.Get<Browser>().Write("", ContentData.getLabelText("Invite_Subject"), Letter)) return;
            Runtime.Current.Services.Get<Clipboard>().Copy(Letter);
            Alert.SetAlert(ContentData.getLabelText(channel == InviteChannel.Email ? "Invite_NoMail" : "Invite_Copied"));
        }
    }
}
