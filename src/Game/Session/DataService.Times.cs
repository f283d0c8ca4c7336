namespace Brimvale;

public sealed partial class DataService
{
    private static readonly TimeSpan adGrace = TimeSpan.FromSeconds(2);

    private DateTime _focusDate;
    private bool _afterFocusCheckNeed;

    /// <summary>Counts the time since the player left. A clock that was set back counts as no time.</summary>
    public static void CalculateIdleTime()
    {
        var player = GameDataService.PlayerData;
        if (player.FocusLostTime is not { IsEmpty: false }) return;
        player.IdleGameTime = player.IdleGameTime + Since(player.FocusLostTime);
        player.FocusLostTime = Now;
    }

    /// <summary>Counts the time since the player came.</summary>
    public static void CalculateActiveTime()
    {
        var player = GameDataService.PlayerData;
        if (player.StartGameTime is not { IsEmpty: false }) return;
        player.ActiveGameTime = player.ActiveGameTime + Since(player.StartGameTime);
        player.StartGameTime = Now;
    }

    /// <summary>Brings the dates in the records up to now, so that a save holds all that was played and nothing of it counts as absence.</summary>
    public static void FinalSave()
    {
        if (!HasData) return;
        CalculateActiveTime();
        GameDataService.PlayerData.FocusLostTime = Now;
        data.lastSessionDate = data.lastFightSessionDate = Now;
    }

    protected override void OnFocus(bool hasFocus)
    {
        if (!HasData) return;
        if (hasFocus) Return();
        else FinalSave();
        SoundFX.RestoreVolume();
    }

    protected override void OnPause(bool isPaused)
    {
        if (!isPaused || !HasData) return;
        UI.showWelcomeBack = true;
        if (!UI.videoPlayerIsOpen && UI.instance.Live() is { state: UI.State.casern }) UI.SetState(UI.State.game);
    }

    protected override void OnQuit()
    {
        // In the background the game is left already.
        if (Runtime.Current.HasFocus) FinalSave();
    }

    protected override void OnFrame()
    {
        if (!HasData) return;
        var now = Now;
        if (_afterFocusCheckNeed && now - _focusDate > adGrace)
        {
            UI.adIsOpen = false;
            _afterFocusCheckNeed = false;
        }
        if (UI.showWelcomeBack && now - data.lastSessionDate >= longAbsence)
        {
            UI.OpenBackAgainPopup();
            UI.showWelcomeBack = false;
        }
        data.lastSessionDate = now;
        PopupNotice.OpenNext();
    }

    private void Return()
    {
        _focusDate = Now;
        _afterFocusCheckNeed = true;
        UI.videoPlayerIsOpen = false;
        PushNotificationsService.CancelAllNotification();
        BoosterService.OnAppFocusGained();
        StartRoutine(InviteBack());
        Controls.Battlefield.ApplyIdleFight();
        UI.OnFocusOwn(true);
        CalculateIdleTime();
        GameDataService.PlayerData.StartGameTime = Now;
        // Whoever comes back from a film is not welcomed.
        UI.showWelcomeBack = !UI.adIsOpen;
        UI.adIsOpen = false;
    }

    private static IEnumerator<Wait> InviteBack()
    {
        yield return Wait.Seconds(0.3f);
        PushNotificationsService.CreateWelcomeBackPush(TimeSpan.FromHours(4));
    }

    private static TimeSpan Since(DateTime date) => Now > date ? Now - date : TimeSpan.Zero;
}
