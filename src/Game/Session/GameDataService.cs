namespace Brimvale;

/// <summary>The loaded game: its balance, the player's save and the kingdom that is played.</summary>
public static class GameDataService
{
    public const string FacebookLoginkey = "facebook";

    private static ref GameConfig? gameConfig => ref Session.Current.GameConfig;

    private static ref PlayerData? playerData => ref Session.Current.Player;

    private static ref PlayerWorldData? newWorldTemplate => ref Session.Current.NewWorldTemplate;

    private static ref ParcelData? parcelTemplate => ref Session.Current.ParcelTemplate;

    private static ref float? prestigeFactor => ref Session.Current.PrestigeFactor;

    public static GameConfig GameConfig { get => gameConfig!; set => gameConfig = value; }

    public static PlayerData PlayerData { get => playerData!; set => playerData = value; }

    public static GameData GameData => PlayerData.GameData;

    /// <summary>Missing until the kingdom is loaded.</summary>
    public static PlayerWorldData? CurrentWorld
    {
        get => Session.Current.WorldData;
        set => Session.Current.WorldData = value;
    }

    public static PlayerWorldData NewWorldTemplate { get => newWorldTemplate!; set => newWorldTemplate = value; }

    public static ParcelData ParcelTemplate { get => parcelTemplate!; set => parcelTemplate = value; }

    /// <summary>Multiplies what the kingdom earns.</summary>
    public static float PrestigeFactor { get => prestigeFactor ?? 1; private set => prestigeFactor = value; }

    public static bool IsTutorialDone => PlayerData.IsTutorialDone;

    /// <summary>Puts the loaded game in place: balance, save, and what new worlds and fields begin with.</summary>
    public static void Open(IGameDTO content, GameConfig config, PlayerData save)
    {
        GameConfig = config;
        PlayerData = save;
        NewWorldTemplate = content.TemplateWorld.ToDTO();
        ParcelTemplate = content.ParcelTemplate.ToDTO();
    }

    /// <summary>At each start of a kingdom.</summary>
    public static void Boot() => PrestigeFactor = GameConfig.PrestigeConfigCollection.Get(PlayerData.PrestigeIndex)?.PrestigeValue ?? 1;

    public static bool HasWorld() => CurrentWorld != null;

    /// <summary>Adds a new world to the save, which from now on belongs to that kingdom. The caller starts playing it.</summary>
    public static PlayerWorldData CreateNewWorld(int id, int prestigeIndex)
    {
        var world = NewWorldTemplate.CreateNew(GameConfig.StartCoins);
        PlayerData.PlayerWorldCollection.Add(world);
        if (!PlayerData.IsEventGameFile) PlayerData.PrestigeDataCollection.Ensure(prestigeIndex);
        PlayerData.CurrentWorldId = id;
        PlayerData.KingdomId = id;
        PlayerData.PrestigeIndex = prestigeIndex;
        return world;
    }

    public static ParcelData CreateNewParcel(int id)
    {
        var parcel = ParcelTemplate.Clone();
        parcel.id = id;
        return parcel;
    }

    /// <summary>A special fighter of its own, made after the first one.</summary>
    public static MagusData CreateMagus(MagusData.Type type, SerializableGuid id)
    {
        var fighters = CurrentWorld!.MagusDataCollection.MagusDatas;
        var fighter = fighters is [var first, ..] ? first.Clone() : new MagusData();
        fighter.type = type;
        fighter.SpecialFighterId = id;
        fighters.Add(fighter);
        return fighter;
    }

    public static void AddLogin(string key) => PlayerData.LoginDataCollection.Ensure(key).IsLoggedIn = true;

    public static bool HasLogin(string key) => PlayerData.LoginDataCollection.Get(key)?.IsLoggedIn ?? false;
}

public sealed partial class Session
{
    internal GameConfig? GameConfig;
    internal PlayerData? Player;
    internal PlayerWorldData? NewWorldTemplate;
    internal ParcelData? ParcelTemplate;
    internal float? PrestigeFactor;
}
