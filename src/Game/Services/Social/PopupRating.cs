namespace Brimvale;

/// <summary>Asks how the player likes the game: whoever does may rate it, whoever doesn't may tell the makers why.</summary>
public sealed class PopupRating : Popup
{
    public required Box Question { get; init; }

    /// <summary>What is missing?</summary>
    public required Box PopupFeedback { get; init; }

    /// <summary>Hears once that the popup is gone.</summary>
    public Action? Callback { get; set; }

    public override void Open()
    {
        FirebaseManager.SetCustomEvent("PopupRating_Open");
        (Question.Active, PopupFeedback.Active) = (true, false);
        base.Open();
    }

    public override void Exit()
    {
        base.Exit();
        if (Active) return;
        FirebaseManager.SetCustomEvent("PopupRating_ExitClick");
        GameDataService.GameData.rated = true;
        var callback = Callback;
        Callback = null;
        callback?.Invoke();
    }

    public void Rate()
    {
        FirebaseManager.SetCustomEvent("PopupRating_RateClick");
        AppRatingManager.ShowRating();
        Exit();
    }

    public void OnRatingDeclined()
    {
        if (FeedbackMail.IsPossible) OpenFeedbackPopup();
        else Exit();
    }

    public void OnFeedbackSubmit()
    {
        FeedbackMail.Write();
        Exit();
    }

    private void OpenFeedbackPopup()
    {
        SoundFX.PlaySound("OpenPopup");
        (Question.Active, PopupFeedback.Active) = (false, true);
        PopupFeedback.Scale = new Vector2(0.95f);
        PopupFeedback.Resize(1, 0.3f).With(Ease.OutBack);
    }

    public static Box Build()
    {
        var (yes, no, write) = (new ButtonCallback(), new ButtonCallback(), new ButtonCallback());
        var question = new Column("Question",
            Kit.Stage("Picture", Hue.Blue, Kit.Thing("icons/star", -320, 30, 1.3f), Kit.Thing("icons/star", -200, -40, 1.8f), Kit.Thing("icons/star", 200, -40, 1.8f), Kit.Thing("icons/star", 320, 30, 1.3f),
                Kit.Actor("king", 0, 1.05f, "wave")),
            Kit.Paragraph("Text", ContentData.getLabelText("PopupRating_Text"), 38),
            new Row("Buttons",
                Kit.Button("No", Hue.Blue, ContentData.getLabelText("PopupRating_No"), no).Sized(340),
                Kit.Button("Yes", Hue.Green, ContentData.getLabelText("PopupRating_Yes"), yes).Sized(420)) { Along = Along.Centre, Spacing = 24 }) { Spacing = 24 };
        var feedback = new Column("Feedback",
            Kit.Stage("Picture", Hue.Orange, Kit.Actor("king", -90, 1.05f, "talk"), Kit.Thing("icons/heart", 130, -30, 1.8f)),
            Kit.Paragraph("Title", ContentData.getLabelText("PopupRating_Feedback_Title"), 50),
            Kit.Paragraph("Text", ContentData.getLabelText("PopupRating_Feedback_Text"), 38),
            Kit.Button("Write", Hue.Green, ContentData.getLabelText("PopupRating_Feedback_Write"), write).Sized(480)) { Spacing = 24 };
        var popup = new PopupRating { Question = question, PopupFeedback = feedback };
        yes.callback = popup.Rate;
        no.callback = popup.OnRatingDeclined;
        write.callback = popup.OnFeedbackSubmit;
        return Kit.Popup(popup, ContentData.getLabelText("PopupRating_Title"), question, feedback);
    }
}
