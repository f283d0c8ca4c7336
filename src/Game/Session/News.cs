namespace Brimvale;

/// <summary>
/// Carries news from the rules to the screen. Rules say what changed and go on; once a frame income, tutorial and quests follow,
/// and then the screen shows it all. Money and time need no word: they are looked at. Stands first in the start scene, so it lives exactly as
/// long as the <see cref="Session"/>.
/// </summary>
public sealed class News : Component
{
    /// <summary>Hours, midnights and absences bring awards without a word: after so many seconds all is looked at anew.</summary>
    private const float LookSeconds = 10;

    private (BigInteger Gold, BigInteger Diamonds, BigInteger Crowns) _purse;
    private double _nextLook;

    public static SceneObject Build()
    {
        Session.Begin();
        return new SceneObject("News", new News());
    }

    /// <summary>Levels, people, boosts or research: the income is worked out at once, for prices and rewards follow it.</summary>
    public static void EconomyChanged()
    {
        DataService.CalculateIdleCash();
        Session.Current.HasProgressNews = true;
        Tell();
    }

    /// <summary>Something else that the screen shows.</summary>
    public static void Tell() => Session.Current.HasNews = true;

    protected override void OnAfterFrame()
    {
        if (!DataService.HasData) return;
        var session = Session.Current;
        if (Time.Real >= _nextLook) (session.HasNews, session.HasProgressNews, _nextLook) = (true, true, Time.Real + LookSeconds);
        var purse = (DataService.data.bankBalance, (BigInteger)DataService.data.superCash, GameDataService.PlayerData.Crowns);
        if (purse == _purse && !session.HasNews) return;
        _purse = purse;
        FollowIncome();
        Tutorial.UpdateValues();
        KnightTraining.UpdateValues();
        QuestService.UpdateValues();
        PrestigeService.ShowTheWay();
        var hasProgressed = session.HasProgressNews;
        if (hasProgressed) AchievementService.UpdateValues();
        session.HasNews = session.HasProgressNews = false;
        UI.Refresh(hasProgressed);
        if (session.HasNews) Log.Error("Showing the kingdom has changed it.");
    }

    private static void FollowIncome()
    {
        var before = DataService.data.idleCash;
        DataService.CalculateIdleCash();
        if (before == 0 && DataService.data.idleCash > 0 && UI.HasLoadedCompletely) HelpToolTipService.CheckToolTips();
    }
}

public sealed partial class Session
{
    internal bool HasNews;
    internal bool HasProgressNews;
}
