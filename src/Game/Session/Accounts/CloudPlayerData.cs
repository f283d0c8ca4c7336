using Brimvale.Entities;
using Halcyforge;
using Halcyforge.Controls.Entities;

namespace Brimvale.Controls;

/// <summary>
/// Mirrors the kingdom that is played into the player's folder. When the one there was played for longer, the player chooses; what
/// can't be compared is left alone.
/// </summary>
public sealed class CloudPlayerData : APIModel, IQueryable, INativePluginsCloudAdapter, ICoroutine, IEngineFocusHelper, ILoginEvents, IWorldEvents
{
    private const string FileName = "Brimvale-CloudSave";
    private const string ReplacedFileName = "Brimvale-CloudSave-Replaced";
    private const float DelayAfterFocus = 2;

    private enum Verdict
    {
        /// <summary>A popup is open, the game isn't yet, or nobody plays.</summary>
        Later,

        /// <summary>Ours may go there.</summary>
        Send,

        /// <summary>The player is asked, or the save there is none of our business.</summary>
        Leave,
    }

    /// <summary>The save in the folder waits for a look at it.</summary>
    public static bool HasServerChange => Current?.Adapter.HasServerChange ?? false;

    public IReadOnlyList<Guid> Layers { get; } = [BrimvaleConstants.Queries.Player];

    public SceneObject AnySceneObject { get; } = new("CloudData.Coroutine.Saving");

    public float TickTime => 60;

    string INativePluginsCloudAdapter.CurrentFileName => FileName;

    string? INativePluginsCloudAdapter.CurrentProgress => PlayerData.GetSaveText();

    private static CloudPlayerData? Current
    {
        get => Session.Current.Cloud;
        set => Session.Current.Cloud = value;
    }

    private INativePluginsCloudAdapterService Adapter => Service<INativePluginsCloudAdapterService>();

    /// <summary>The kingdom is seen.</summary>
    public static void OnGameLoaded() => Current?.Start();

    /// <summary>Looks at what had to wait.</summary>
    public static void HandleServerChange()
    {
        if (Current is not { } cloud) return;
        cloud.Adapter.HasServerChange = false;
        if (cloud.Judge() == Verdict.Later) cloud.Adapter.HasServerChange = true;
    }

    public static DTO.PlayerData? GetCloudSaveFile() => Current?.Adapter.Load() is { Length: > 0 } text ? Read(text) : null;

    /// <summary>Goes on with the save in the folder. The kingdom that it replaces here is kept as a copy.</summary>
    public static void UseCloudSaveGame()
    {
        if (Current?.Adapter.Load() is not { Length: > 0 } text || Read(text) == null) return;
        Account.Current.Adopt(FileName);
        PlayerData.GoOnWith(text);
    }

    /// <summary>Goes on with the save of this computer. The one in the folder is kept there as a copy.</summary>
    public static void UseLocalSaveGame()
    {
        if (Current is not { } cloud) return;
        Account.Current.SetString(ReplacedFileName, cloud.Adapter.Load());
        PlayerData.SaveNow();
        cloud.SaveIntoCloud();
    }

    public override async Task Boot(IReadOnlyList<object> arguments)
    {
        Current = this;
        await SetupServices<IQueryableService>();
        await SetupServices<IWorldEventsService>();
        await SetupServices<IEngineFocusHelperService>();
        await SetupServices<ILoginEventsService>();
        await SetupServices<INativePluginsCloudAdapterService>();
        Runtime.Current.Scenes.Add(AnySceneObject);
        await SetupServices<ICoroutineService>();
        Service<ICoroutineService>().RegisterJob(_ =>
        {
            Start();
            return false;
        }, () => { });
    }

    bool INativePluginsCloudAdapter.OnCloudSyncDone()
    {
        var verdict = Judge();
        if (verdict == Verdict.Send) SaveIntoCloud();
        return verdict == Verdict.Later;
    }

    void IEngineFocusHelper.OnFocus()
    {
        Motion.Cancel(AnySceneObject);
        Motion.Delay(AnySceneObject, DelayAfterFocus, Start);
    }

    // The player may go on at another computer at once. Where that one was quicker, he is asked later.
    void IEngineFocusHelper.OnPauseOrQuit()
    {
        if (!Runtime.Current.IsBeside && UI.HasLoadedCompletely && Adapter is { IsLoggedIn: true, IsOwn: true }) SaveIntoCloud();
    }

    void ILoginEvents.OnLoginComplete() => Start();

    void ILoginEvents.OnLogoutComplete() { }

    Task IWorldEvents.OnDestroy() => Destroy();

    /// <summary>Not while the game lives on by itself: a computer that was left open would replace what another one has played.</summary>
    private void Start()
    {
        if (!Runtime.Current.IsBeside && UI.HasLoadedCompletely && Adapter.IsLoggedIn) Adapter.Sync(skipTrigger: false);
    }

    private void SaveIntoCloud()
    {
        Adapter.Save();
        Adapter.Sync(skipTrigger: true);
    }

    private Verdict Judge()
    {
        if (!UI.HasLoadedCompletely || UI.IsAnyPopupOpen || Runtime.Current.IsBeside) return Verdict.Later;
        // The list of names may still be on its way.
        var text = Adapter.Load();
        if (text.Length == 0 && !Adapter.Has()) return Verdict.Send;
        var here = GameDataService.PlayerData;
        var there = Read(text);
        // Whoever travels takes his save along. In the same kingdom this computer may have lost what it sent.
        if (Adapter.IsOwn && there?.KingdomId != here.KingdomId) return Verdict.Send;
        if (there == null) return LeaveOther();
        if (GameDataService.GameConfig.GameVersion < there.Version)
        {
            Account.Current.Show(FolderState.Newer);
            return Verdict.Leave;
        }
        if ((there.EventConfig?.Name, there.EventConfig?.KingdomId) != (here.EventConfig?.Name, here.EventConfig?.KingdomId)) return Adapter.IsOwn ? Verdict.Send : LeaveOther();
        DataService.CalculateActiveTime();
        if ((TimeSpan)there.ActiveGameTime <= here.ActiveGameTime) return Verdict.Send;
        UI.OpenPopupCloudSaveSync();
        return Verdict.Leave;
    }

    private static Verdict LeaveOther()
    {
        Account.Current.Show(FolderState.Other);
        return Verdict.Leave;
    }

    private static DTO.PlayerData? Read(string text)
    {
        try
        {
            return PlayerData.StringToPlayerData(text) is { ActiveGameTime: not null } save ? save : null;
        }
        catch (Exception failure)
        {
            Log.Warning($"The save in the player's folder can't be read: {failure.Message}");
            return null;
        }
    }
}
