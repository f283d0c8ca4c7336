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
        Events = new(ReadEvents);
        Shop = new(() => _folder.Read<ShopConfig>(nameof(ShopConfig)));
        NextTargets = new(() => _folder.Read<NextTargetConfig>(nameof(NextTargetConfig)));
    }

    public DTOConfig<GameConfig> GameConfig { get; set; }
    public DTOConfig<PlayerData> TemplatePlayerData { get; set; }
    public DTOConfig<PlayerWorldData> TemplateWorld { get; set; }
    public DTOConfig<ParcelData> ParcelTemplate { get; set; }

    /// <summary>What the remote document "Events" says, when it is published.</summary>
    public DTOConfig<EventCollection> Events { get; }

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

    /// <summary>An event that has no formulas of its own takes the usual ones.</summary>
    private EventCollection ReadEvents()
    {
        var events = _folder.Read<EventCollection>(nameof(EventCollection));
        foreach (var item in events.Events!)
        {
            var usual = _folder.Read<FormulaCollection>(nameof(FormulaCollection));
            item.FormulaContext ??= usual.FormulaContext;
            item.FormulaExtensions ??= usual.FormulaExtensions;
        }
        return events;
    }

    private string WriteFallback(GameConfig config, int kingdomId)
    {
        var player = TemplatePlayerData.ToDTO();
        player.CurrentWorldId = player.KingdomId = player.PrestigeIndex = kingdomId;
        player.PrestigeDataCollection.Ensure(kingdomId);
        player.PlayerWorldCollection.Add(TemplateWorld.ToDTO().CreateNew(config.StartCoins));
        return RecordJson.Write(player);
    }
}
