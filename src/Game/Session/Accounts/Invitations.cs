using Brimvale.Entities;
using Halcyforge;

namespace Brimvale
{
    /// <summary>What a code says; of several in one letter the last in this list counts.</summary>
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

        /// <summary>The code in a letter, or the text itself where there is none. A friend's answer may quote the letter with the player's own code.</summary>
        public static string Find(string text) => InviteCode.FindIn(text).MaxBy(code => Judge(code, out _)) ?? text;

        /// <param name="text">The code, or a letter with it.</param>
        /// <param name="answer">What whoever invited has to be sent back.</param>
        public static CodeResult Enter(string text, out string answer)
        {
            var result = Judge(Find(text), out var number);
            answer = result == CodeResult.Invited ? InviteCode.Answer(Player.Number, number) : "";
            if (result != CodeResult.Came) return result;
            Player.Friends.Add(number);
            Account.Current.Keep();
            News.EconomyChanged();
            return result;
        }

        private static CodeResult Judge(string code, out int number)
        {
            if (!InviteCode.TryRead(code, out number, out var check)) return CodeResult.Wrong;
            if (InviteCode.IsInvite(number, check)) return number == Player.Number ? CodeResult.Own : CodeResult.Invited;
            if (!InviteCode.IsAnswer(number, check, Player.Number) || number == Player.Number) return CodeResult.Wrong;
            return Player.Friends.Contains(number) ? CodeResult.Used : CodeResult.Came;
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

        public async void OpenInvite(InviteChannel channel)
        {
            if (channel == InviteChannel.Email && await Runtime.Current.Services.Get<Browser>().Write("", ContentData.getLabelText("Invite_Subject"), Letter)) return;
            Runtime.Current.Services.Get<Clipboard>().Copy(Letter);
            Alert.SetAlert(ContentData.getLabelText(channel == InviteChannel.Email ? "Invite_NoMail" : "Invite_Copied"));
        }
    }
}
