namespace Brimvale;

/// <summary>Everything that designers write in <c>content/balance</c>.</summary>
public sealed class GameBalance : IGameDTO
{
    private readonly BalanceFolder _folder;

    public GameBalance(string path)
    {
        _folder = new(path);
        GameConfig = new(ReadGameConfig);
        TemplatePlayerData = new(() => _folder.Read<PlayerData>(nameof(TemplatePlayerData)));
        TemplateWorld = new(() => _folder.Read<PlayerWorldData>(nameof(TemplateWorld)));
        ParcelTemplate = new(() => _folder.Read<ParcelData>(nameof(ParcelTemplate)));
        Festivals = new(() => _folder.Read<FestivalCalendar>(nameof(FestivalCalendar)));
        Shop = new(() => _folder.Read<ShopConfig>(nameof(ShopConfig)));
        NextTargets = new(() => _folder.Read<NextTargetConfig>(nameof(NextTargetConfig)));
    }

    public DTOConfig<GameConfig> GameConfig { get; set; }
    public DTOConfig<PlayerData> TemplatePlayerData { get; set; }
    public DTOConfig<PlayerWorldData> TemplateWorld { get; set; }
    public DTOConfig<ParcelData> ParcelTemplate { get; set; }

    /// <summary>What there is as long as no remote document "Events" is published.</summary>
    public DTOConfig<FestivalCalendar> Festivals { get; }

    public DTOConfig<ShopConfig> Shop { get; }
    public DTOConfig<NextTargetConfig> NextTargets { get; }

    /// <summary>Each catalogue has a file of its own, named like its member.</summary>
    private GameConfig ReadGameConfig()
    {
        var config = _folder.Read<GameConfig>(nameof(GameConfig));
        foreach (var catalogue in typeof(GameConfig).GetProperties().Where(member => member.PropertyType.IsClass))
            catalogue.SetValue(config, _folder.Read(catalogue.Name, catalogue.PropertyType));
        foreach (var save in config.SaveGameCollection.SaveGameConfigs.Where(save => save.IsFallback))
            save.Write = () => WriteFallback(config, save.WorldId);
        return config;
    }

    /// <summary>The live events of the year, the one before and the one after.</summary>
    public EventCollection GetFestivals(int year) => Festivals.ToDTO().Around(year, _folder.Read<FormulaCollection>(nameof(FormulaCollection)));

    /// <summary>As if the player had sailed there, for he comes from another kingdom.</summary>
    private string WriteFallback(GameConfig config, int kingdomId)
    {
        var player = TemplatePlayerData.ToDTO();
        player.Boot();
        player.CurrentWorldId = player.KingdomId = player.PrestigeIndex = kingdomId;
        player.PrestigeDataCollection.Ensure(kingdomId);
        player.IsTutorialDone = true;
        player.BoostResearchDataCollection.Version = config.BoostResearchCollectionConfig.BoostResearchVersion;
        player.LearnKindOf(config.PrestigeConfigCollection.Get(kingdomId)!, config.BoostResearchCollectionConfig);
        player.PlayerWorldCollection.Add(TemplateWorld.ToDTO().CreateNew(config.StartCoins));
        return RecordJson.Write(player);
    }
}
