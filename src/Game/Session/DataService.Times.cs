namespace Brimvale;

public sealed partial class DataService
{
    /// <summary>No frame takes so long: the computer slept.</summary>
    private static readonly TimeSpan sleep = TimeSpan.FromSeconds(10);

    private DateTime _lastFrame;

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
        if (player.StartGameTime is not { IsEmpty: false } start) return;
        var played = LastPlayed;
        player.ActiveGameTime = player.ActiveGameTime + Spans.Between(start, played);
        player.StartGameTime = played;
    }

    /// <summary>Brings the dates in the records up to now, so that a save holds all that was played and nothing of it counts as absence.</summary>
    public static void FinalSave()
    {
        if (!HasData) return;
        var played = LastPlayed;
        if (Runtime.Current.IsBeside)
        {
            CalculateIdleTime();
        }
        else
        {
            CalculateActiveTime();
            GameDataService.PlayerData.FocusLostTime = played;
        }
        data.lastSessionDate = data.lastFightSessionDate = played;
    }

    /// <summary>The kingdom stands still while nobody sees it, and makes up for it afterwards.</summary>
    protected override void OnFocus(bool hasFocus)
    {
        if (!HasData) return;
        if (hasFocus)
        {
            CountAbsence();
            BoosterService.OnAppFocusGained();
            Controls.Battlefield.ApplyIdleFight();
            UI.showWelcomeBack = true;
        }
        else
        {
            FinalSave();
            PauseHelpers();
        }
        SoundFX.RestoreVolume();
    }

    /// <summary>Beside other work the kingdom lives on, but that is no play: in all that is counted the player is away.</summary>
    protected override void OnPlayed(bool isPlayed)
    {
        if (!HasData) return;
        if (!isPlayed)
        {
            FinalSave();
            GameDataService.PlayerData.StartGameTime = null;
            return;
        }
        PushNotificationsService.CancelAllNotification();
        // What is still being built is announced anew.
        BoosterService.OnAppFocusGained();
        CalculateIdleTime();
        GameDataService.PlayerData.StartGameTime = Now;
        InviteBack();
        UI.OnFocusOwn(true);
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
        var now = _lastFrame = Now;
        data.lastSessionDate = now;
        if (UI.showWelcomeBack && Runtime.Current.IsPlayed && !UI.adIsOpen && !UI.IsHidden && !Controls.Battlefield.IsBossFighting() && UI.currentPopup.Live() is not { LeadsOutside: true })
        {
            UI.OpenBackAgainPopup();
            UI.showWelcomeBack = false;
        }
        PopupNotice.OpenNext();
        OwnedChests.OpenLeft();
        if (Controls.CloudPlayerData.HasServerChange && UI.IsGameFree) Controls.CloudPlayerData.HandleServerChange();
    }

    /// <summary>Each time he comes, for he may leave at any moment.</summary>
    private static void InviteBack() => PushNotificationsService.CreateWelcomeBackPush(TimeSpan.FromHours(4));

    /// <summary>Now, or the moment before a sleep with the game open: that counts as away.</summary>
    private static DateTime LastPlayed => instance is { _lastFrame.Ticks: > 0 } session && Now - session._lastFrame > sleep ? session._lastFrame : Now;

    private static TimeSpan Since(DateTime date) => Spans.Between(date, Now);
}
