namespace Brimvale;

/// <summary>Makes sure that the save holds a kingdom and all that every kingdom needs, and builds it.</summary>
public sealed class WorldManager : Component
{
    // Achievements begin anew where the catalogue's change makes the old state useless.
    private static readonly SerializableVersion firstAchievements = new(0, 1, 0);
    private static readonly SerializableVersion oldAchievements = new(0, 3, 0);
    private static readonly SerializableVersion newAchievements = new(0, 4, 0);

    public static WorldManager? instance
    {
        get => Session.Current.WorldManager;
        private set => Session.Current.WorldManager = value;
    }

    public World? currentWorld { get; private set; }

    public static GameData data => GameDataService.GameData;

    /// <returns>False when the kingdom can't be built; the log says why.</returns>
    public bool Boot()
    {
        try
        {
            LoadData();
            return true;
        }
        catch (Exception failure)
        {
            Log.Error($"The kingdom can't be opened: {failure.Message}", failure);
            // Half a kingdom is none.
            currentWorld.Live()?.DestroyObject();
            GameDataService.CurrentWorld = null;
            return false;
        }
    }

    protected override void OnCreated() => instance = this;

    protected override void OnDestroyed()
    {
        if (instance == this) instance = null;
    }

    private void LoadData()
    {
        if (GameDataService.PlayerData.PlayerWorldCollection.PlayerWorldDatas.Count == 0) GameDataService.CreateNewWorld(0, 0);
        PatchGameData();
        LoadWorld();
    }

    private void LoadWorld()
    {
        data.selectedWorldID = 0;
        GameDataService.CurrentWorld = GameDataService.PlayerData.CurrentWorld;
        currentWorld.Live()?.DestroyObject();
        CameraDrag.instance.Live()?.resetGameCamera();
        var templates = Runtime.Current.Services.Get<Templates>();
        var template = GameDataService.GameConfig.WorldCollection.First().WorldPrefab;
        if (templates.Has(template)) currentWorld = Object.Add(templates.Create(template)).Get<World>();
        DataService.LoadData(currentWorld);
    }

    private static void PatchGameData()
    {
        data.ShopPlayerData ??= new();
        data.ShopPlayerData.PurchasedItems ??= [];
        if (data.ShopPlayerData.IsFirstPurchased == 0) data.ShopPlayerData.IsFirstPurchased = 1;
        PatchAchievements(GameDataService.GameConfig.AchievementsCollection);
    }

    private static void PatchAchievements(AchievementsCollectionConfig catalogue)
    {
        var player = data.AchievementPlayerData ??= new();
        player.Fit(catalogue);
        var (known, current) = (player.AchievementsVersion, catalogue.AchievementsVersion);
        if (known == default || current == firstAchievements || (known == oldAchievements && current == newAchievements))
            data.AchievementPlayerData = player = catalogue.GetAsPlayerData();
        player.AchievementTasks ??= [];
        player.AchievementsVersion = current;
    }
}

public sealed partial class Session
{
    internal WorldManager? WorldManager;
}
