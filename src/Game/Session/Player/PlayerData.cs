using Brimvale.Entities;
using Halcyforge;
using Halcyforge.Controls.Controller;
using Halcyforge.Controls.Entities;

namespace Brimvale.Controls;

/// <summary>Owns the player's save: loads it at the start and writes it while the game is played.</summary>
public sealed partial class PlayerData : APIModel, IQueryable, IGameFilesMigrationHelper, IEngineFocusHelper, ICoroutine, IRemoteConfig
{
    private const string Events = "Events";
    private const string Balancing = "Balancing";

    private const int FailuresToTell = 2;

    private int _failures;

    public static PlayerData? Current
    {
        get => Session.Current.PlayerEntity;
        private set => Session.Current.PlayerEntity = value;
    }

    /// <summary>The files of the other kingdoms.</summary>
    public static IGameFilesMigrationHelperService? MigrationHelper => Current?.Files;

    public IReadOnlyList<Guid> Layers { get; } = [BrimvaleConstants.Queries.Player];

    public IReadOnlyList<string> Keys { get; } = [Events, Balancing];

    public SceneObject AnySceneObject { get; } = new("PlayerData.Coroutine.Saving");

    /// <summary>Seconds between two saves of a game that is played.</summary>
    public float TickTime => 60;

    private IGameDataService Data => Service<IGameDataService>();

    private ISaveGameJSONWriterService Writer => Service<ISaveGameJSONWriterService>();

    private IGameFilesMigrationHelperService Files => Service<IGameFilesMigrationHelperService>();

    /// <exception cref="IOException">The save can't be written.</exception>
    public static void SaveNow() => Current?.Writer.SaveNow();

    /// <param name="data">The text of a save.</param>
    public static void SaveNow(string fileName, string data) => Current?.Writer.SaveNow(fileName, data, triggerEvent: true);

    /// <summary>Goes on with the save of the kingdom that is played, if it has one.</summary>
    public static void Load()
    {
        if (Current?.Writer.Load() is { } save) GameDataService.PlayerData = Current.Data.PlayerData = save;
    }

    public static EventCollection? GetRemoteConfigEvents() => Current?.Service<IRemoteConfigService>().GetData<EventCollection>(Events);

    public static DTO.PlayerData? StringToPlayerData(string data) => Current?.Writer.LoadFromString(data);

    /// <summary>The file of the kingdom that is played, for bug reports.</summary>
    public static byte[] GetSaveGame() => Current?.Writer.GetAsBytes() ?? [];

    public static List<(string Path, byte[] Bytes)> GetAllSaveGames() => Current?.Writer.GetAllAsBytes() ?? [];

    public override async Task Boot(IReadOnlyList<object> arguments)
    {
        Current = this;
        await SetupServices<IQueryableService>();
        await SetupServices<IGameDataService>();
        await SetupServices<ISaveGameEventsService>();
        await SetupServices<IEngineFocusHelperService>();
        await SetupServices<ISaveGameJSONWriterService>();
        await SetupServices<IGameFilesMigrationHelperService>();
        Runtime.Current.Scenes.Add(AnySceneObject);
        await SetupServices<ICoroutineService>();
        await SetupServices<IRemoteConfigService>();
        var content = IoCContainer.Current.Resolve<IGameDTO>();
        Data.PlayerData = FindSave(content) ?? StartFresh(content);
        ApplyEvent(content);
        Service<IRemoteConfigService>().GetData<GameBalanacing>(Balancing)?.ApplyTo(Data.GameConfig);
        GameDataService.GameConfig = Data.GameConfig;
        GameDataService.PlayerData = Data.PlayerData;
        GameDataService.NewWorldTemplate = content.TemplateWorld.ToDTO();
        GameDataService.ParcelTemplate = content.ParcelTemplate.ToDTO();
        TryFolder();
        Service<ICoroutineService>().RegisterJob(_ => AutoSave(), () => { });
    }

    public void OnFocus() { }

    // The process may end right after.
    public void OnPauseOrQuit() => _ = Try(() =>
    {
        Writer.SaveNow();
        return Task.CompletedTask;
    });

    public void OnGameSaved() { }

    private bool AutoSave()
    {
        if (EngineFocusHelperController.SuppressEvents) return true;
        DataService.FinalSave();
        _ = Try(Writer.SaveInBackground);
        return false;
    }

    /// <summary>Another program may hold the file for a moment; the player hears of it, once, when the second try fails too.</summary>
    private async Task Try(Func<Task> save)
    {
        try
        {
            await save();
            _failures = 0;
        }
        catch (Exception failure)
        {
            // The player can do something about the disk, but not about the rest.
            if (failure is IOException or UnauthorizedAccessException) Log.Warning($"The save can't be written: {failure.Message}");
            else Log.Error($"The game can't be saved: {failure.Message}", failure);
            if (++_failures == FailuresToTell) TellFailure();
        }
    }

    private static void TellFailure() => PlayerNotices.Add("Save_Failed", Runtime.Current.Options.DataFolder);

    /// <summary>Better now than after an hour of play.</summary>
    private void TryFolder()
    {
        if (SaveFolder.Current.HasRoom()) return;
        _failures = FailuresToTell;
        TellFailure();
    }
}
