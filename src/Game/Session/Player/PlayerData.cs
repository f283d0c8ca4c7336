using Brimvale.Entities;
using Halcyforge;
using Halcyforge.Controls.Entities;

namespace Brimvale.Controls;

/// <summary>Owns the player's save: loads it at the start and writes it while the game is played.</summary>
public sealed class PlayerData : APIModel, IQueryable, ISaveGameJSONWriter, IEngineFocusHelper, ICoroutine
{
    [field: ThreadStatic]
    public static PlayerData? Current { get; private set; }

    public IReadOnlyList<Guid> Layers { get; } = [BrimvaleConstants.Queries.Player];

    public SceneObject AnySceneObject { get; } = new("PlayerData.Coroutine.Saving");

    /// <summary>Seconds between two saves of a game that is played.</summary>
    public float TickTime => 60;

    private ISaveGameJSONWriterService Writer => Service<ISaveGameJSONWriterService>();

    private DTO.PlayerData Save { get => Service<IGameDataService>().PlayerData; set => Service<IGameDataService>().PlayerData = value; }

    public static void SaveNow() => Current?.Writer.SaveNow();

    public override async Task Boot(IReadOnlyList<object> arguments)
    {
        Current = this;
        await SetupServices<IQueryableService>();
        await SetupServices<IGameDataService>();
        await SetupServices<ISaveGameEventsService>();
        await SetupServices<IEngineFocusHelperService>();
        await SetupServices<ISaveGameJSONWriterService>();
        Runtime.Current.Scenes.Add(AnySceneObject);
        await SetupServices<ICoroutineService>();
        var content = IoCContainer.Current.Resolve<IGameDTO>();
        Save = Writer.Load() ?? StartFresh(content);
        GameDataService.GameConfig = Service<IGameDataService>().GameConfig;
        GameDataService.PlayerData = Save;
        GameDataService.NewWorldTemplate = content.TemplateWorld.ToDTO();
        GameDataService.ParcelTemplate = content.ParcelTemplate.ToDTO();
        Service<ICoroutineService>().RegisterJob(_ => AutoSave(), () => { });
    }

    public void OnFocus() { }

    public void OnPauseOrQuit() => Writer.SaveNow();

    public void OnGameSaved() { }

    private static DTO.PlayerData StartFresh(IGameDTO content)
    {
        var save = content.TemplatePlayerData.ToDTO();
        PlayerPrefsService.CurrentPlayingKingdom = PlayerPrefsService.LastPlayedKingdom = PlayerPrefsService.WorldIdToFile(save.KingdomId);
        return save;
    }

    private bool AutoSave()
    {
        Writer.SaveNow();
        return false;
    }
}
