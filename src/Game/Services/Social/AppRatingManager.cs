namespace Brimvale;

/// <summary>Asks at a good moment what the player thinks: once for a rating, later once for the survey, where there are pages for them.</summary>
public static class AppRatingManager
{
    private static Uri? Page => Runtime.Current.Services.Get<ServiceAddresses>().RatingPage;

    public static bool IsPossible => Page != null;

    public static void RequestReview()
    {
        if (!UI.IsGameFree || IRVNetworkStatus.instance.Live() is not { netState: IRVNetworkStatus.NetState.online }) return;
        var player = GameDataService.GameData;
        if (IsPossible && !player.rated) UI.OpenRatingPopup(null);
        else if (_12TraitsService.HasSurvey && !player.FeedbackSurveyShown) UI.OpenFeedbackPopup();
    }

    public static void ShowRating()
    {
        if (Page is { } page) _ = Runtime.Current.Services.Get<Browser>().Open(page);
    }
}
