namespace Brimvale;

/// <summary>Invites to the players' survey, and thanks who has answered it.</summary>
public sealed class PopupFeedback : Popup
{
    private const int Coins = 12;

    private static int Diamonds => GameDataService.GameConfig.RewardConfig.SurveyDiamonds;

    /// <summary>The invitation.</summary>
    public required Box content { get; init; }

    public required Box Thanks { get; init; }

    public override void Open() => Open(isAnswered: false);

    public void OpenCollectPage() => Open(isAnswered: true);

    private void Open(bool isAnswered)
    {
        (content.Active, Thanks.Active) = (!isAnswered, isAnswered);
        GameDataService.GameData.FeedbackSurveyShown = true;
        base.Open();
    }

    public void SubmitFeedback()
    {
        _12TraitsService.OpenSurvey();
        Exit();
    }

    /// <summary>Once for a player.</summary>
    public void CollectReward()
    {
        var player = GameDataService.GameData;
        if (!player.HasReceivedSurveyReward)
        {
            player.HasReceivedSurveyReward = true;
            CoinBlast.SetQuestCoinBlast(Object, CoinBlast.CoinType.ruby, Coins, true);
            DataService.AddSuperCash(Diamonds);
        }
        Exit();
    }

    public static Box Build()
    {
        var (start, take) = (new ButtonCallback(), new ButtonCallback());
        var invitation = new Column("Invitation",
            Kit.Stage("Picture", Hue.Blue, Kit.Actor("king", -90, 1.05f, "talk"), Kit.Thing("icons/question", 130, -30, 2)),
            Kit.Paragraph("Text", ContentData.getLabelText("PopupFeedback_Text", Diamonds), 38),
            Kit.Button("Start", Hue.Green, ContentData.getLabelText("PopupFeedback_Start"), start).Sized(480)) { Spacing = 24 };
        var thanks = new Column("Thanks",
            Kit.Stage("Picture", Hue.Blue, Kit.Actor("king", -110, 1.05f, "wave"), Kit.Thing("icons/diamonds-few", 140, 30, 1.6f)),
            Kit.Paragraph("Text", ContentData.getLabelText("PopupFeedback_Thanks", Diamonds), 38),
            Kit.Button("Take", Hue.Green, ContentData.getLabelText("PopupAdConfirm_Take"), take).Sized(480)) { Spacing = 24 };
        var popup = new PopupFeedback { content = invitation, Thanks = thanks };
        start.callback = popup.SubmitFeedback;
        take.callback = popup.CollectReward;
        return Kit.Popup(popup, ContentData.getLabelText("PopupFeedback_Title"), invitation, thanks);
    }
}
