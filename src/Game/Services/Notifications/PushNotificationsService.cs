namespace Brimvale;

/// <summary>
/// Reminds the player of his kingdom while he does something else. Who plays needs no reminder, and when it is closed there
/// is nobody who could remind him.
/// </summary>
public static class PushNotificationsService
{
    private const string Construction = "ConstructionPushNotification";
    private const string OrksDefeated = "OrksDefeated";
    private const string WelcomeBack = "WelcomeBack";
    private const string KnightSkill = "KnightSkill";

    /// <summary>No clock of the system waits longer.</summary>
    private static readonly TimeSpan longest = TimeSpan.FromDays(40);

    /// <summary>Missing until the kingdom has begun; goes with it.</summary>
    private static ref Dictionary<string, CancellationTokenSource>? _pending => ref Session.Current.Reminders;

    private static ref bool _hasFailed => ref Device.Current.HasNoMessages;

    private static DesktopMessages Messages => Runtime.Current.Services.Get<DesktopMessages>();

    public static void Init() => _pending ??= [];

    /// <summary>The player is back: what waits is forgotten, what was shown is taken back.</summary>
    public static void CancelAllNotification()
    {
        foreach (var kind in _pending?.Keys.ToList() ?? []) Cancel(kind);
        _ = Try(static messages => messages.Dismiss());
    }

    public static void CreateConstructionPush(TimeSpan delay) => Schedule(Construction, delay);

    public static void ClearConstructionPush() => Cancel(Construction);

    public static void CreateOrksDefeatedPush(TimeSpan delay) => Schedule(OrksDefeated, delay);

    public static void ClearOrksDefeatedPush() => Cancel(OrksDefeated);

    public static void CreateWelcomeBackPush(TimeSpan delay) => Schedule(WelcomeBack, delay);

    public static void CreateSkillPush(TimeSpan delay) => Schedule(KnightSkill, delay);

    public static void ClearSkillPush() => Cancel(KnightSkill);

    /// <summary>One of each kind waits at a time.</summary>
    private static void Schedule(string kind, TimeSpan delay)
    {
        if (_pending == null || delay > longest) return;
        if (GameDataService.GameConfig.LocalPushNotificationCollection.Get(kind) is not { } config)
        {
            Log.Warning($"There is no reminder '{kind}'.");
            return;
        }
        GameDataService.PlayerData.LocalPushPlayerDataCollection.Ensure(config.ID);
        Cancel(kind);
        var wait = _pending[kind] = new CancellationTokenSource();
        _ = Remind(config, delay, wait.Token);
    }

    private static void Cancel(string kind)
    {
        if (_pending?.Remove(kind, out var wait) == true) wait.Cancel();
    }

    private static async Task Remind(LocalPushNotificationConfig config, TimeSpan delay, CancellationToken wait)
    {
        var session = Session.Current;
        await Task.Delay(delay > TimeSpan.Zero ? delay : TimeSpan.Zero, Runtime.Current.Time.Provider, wait)
            .ConfigureAwait(ConfigureAwaitOptions.ContinueOnCapturedContext | ConfigureAwaitOptions.SuppressThrowing);
        // Nobody is called back to a kingdom that lies before him.
        var isNeeded = config.Name == WelcomeBack ? !Runtime.Current.HasFocus : !Runtime.Current.IsPlayed;
        if (wait.IsCancellationRequested || Session.Current != session || !isNeeded || GameSettings.data.IsRemindersMute) return;
        await Try(messages => messages.Show(config.ID, ContentData.getLabelText(config.TitleKey), ContentData.getLabelText(config.DescriptionKey)));
        // He may have come back while it was on its way.
        if (Runtime.Current.IsPlayed) await Try(static messages => messages.Dismiss());
    }

    /// <summary>Not every desktop shows messages. The game goes on without, and says so once.</summary>
    private static async Task Try(Func<DesktopMessages, Task> act)
    {
        if (_hasFailed) return;
        try
        {
            await act(Messages);
        }
        catch (Exception failure)
        {
            _hasFailed = true;
            Log.Info($"This desktop shows no reminders: {failure.Message}");
        }
    }
}

public sealed partial class Session
{
    internal Dictionary<string, CancellationTokenSource>? Reminders;
}

public sealed partial class Device
{
    internal bool HasNoMessages;
}
