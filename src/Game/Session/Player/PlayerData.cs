using System.Text.Json.Nodes;
using Brimvale.Entities;
using Halcyforge;
using Halcyforge.Controls.Entities;

namespace Brimvale.Controls;

/// <summary>Owns the player's save: loads it at the start and writes it while the game is played.</summary>
public sealed partial class PlayerData : APIModel, IQueryable, IGameFilesMigrationHelper, IEngineFocusHelper, ICoroutine, IRemoteConfig
{
    private const string Events = "Events";
    private const string Balancing = "Balancing";

    private Lazy<EventCollection?>? _events;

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

    /// <inheritdoc cref="ISaveGameJSONWriterService.Replace"/>
    public static void Replace(string fileName, string data) => Current?.Writer.Replace(fileName, data);

    /// <inheritdoc cref="ISaveGameJSONWriterService.Load(string)"/>
    public static DTO.PlayerData? Load(string fileName) => Current?.Writer.Load(fileName);

    /// <summary>The published live events, or the festivals that come with the game where nobody publishes any.</summary>
    public static EventCollection? GetRemoteConfigEvents() => Current?._events?.Value;

    public static DTO.PlayerData? StringToPlayerData(string data) => Current?.Writer.LoadFromString(data);

    /// <summary>The file of the kingdom that is played.</summary>
    public static string? GetSaveText() => Current?.Writer.GetAsString();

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
        _events = new(FindEvents);
        var content = IoCContainer.Current.Resolve<IGameDTO>();
        Data.PlayerData = FindSave(content) ?? StartFresh(content);
        JoinPurses(Data.PlayerData);
        var hasHome = ApplyEvent(content);
        if (Service<IRemoteConfigService>().GetData<JsonObject>(Balancing) is { } balance) GameBalanacing.Apply(balance, Data.GameConfig);
        GameDataService.Open(content, Data.GameConfig, Data.PlayerData);
        if (!hasHome) BugReport.SendAutomated("Home", "After a festival no kingdom was found to go back to");
        _isLoaded = true;
        TryFolder();
        Service<ICoroutineService>().RegisterJob(_ => AutoSave(), () => { });
    }

    private EventCollection? FindEvents() =>
        ReadEvents() ?? (Runtime.Current.Services.Get<ServiceAddresses>().Documents == null ? GameContent.Balance.GetFestivals(TimeService.Current.UTCTime.Year) : null);

    private EventCollection? ReadEvents()
    {
        try
        {
            return Service<IRemoteConfigService>().GetData<JsonObject>(Events) is { } document ? EventCollection.Read(document, Data.GameConfig.FormulaCollection) : null;
        }
        catch (Exception damage) when (RecordJson.IsDamage(damage))
        {
            Log.Warning($"The events from outside can't be read: {damage.Message}");
            return null;
        }
    }

    public void OnFocus() { }

    public void OnGameSaved()
    {
        if (DataService.HasData && GameDataService.PlayerData.IsEventGameFile) BrimvalePlayer.ReportEventProgress(DataService.data.simlpeIdleCash);
    }
}
