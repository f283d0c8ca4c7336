namespace Brimvale;

/// <summary>Welcomes a player who has said who he is. Once for each player, whichever kingdom and computer he plays on.</summary>
public sealed class PopupLoginReward : Popup
{
    public static int DiaReward => GameDataService.GameConfig.RewardConfig.ProfileDiamonds;

    private const int Coins = 20;

    public override void Comfirm()
    {
        var account = Account.Current;
        if (!account.Profile.HasLoginReward)
        {
            account.Profile.HasLoginReward = true;
            account.Keep();
            GameDataService.AddLogin(GameDataService.FacebookLoginkey);
            CoinBlast.SetQuestCoinBlast(Object, CoinBlast.CoinType.ruby, Coins, true);
            DataService.AddSuperCash(DiaReward);
        }
        Exit();
    }

    public static Box Build()
    {
        var popup = new PopupLoginReward();
        return Kit.Popup(popup, ContentData.getLabelText("LoginReward_Title"),
            Kit.Stage("Picture", Hue.Blue, Kit.Actor("king", -110, 1.05f, "wave"), Kit.Thing("icons/diamonds-few", 140, 30, 1.6f)),
            Kit.Paragraph("Text", ContentData.getLabelText("LoginReward_Text", DiaReward), 40),
            Kit.Button("Take", Hue.Green, ContentData.getLabelText("PopupAdConfirm_Take"), new ButtonCallback(popup.Comfirm)).Sized(480));
    }
}
