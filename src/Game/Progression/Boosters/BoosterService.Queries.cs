namespace Brimvale;

public static partial class BoosterService
{
    public static BoosterConfig? GetBooster(SerializableGuid configId)
    {
        foreach (var config in Catalogue.BoosterConfigs)
            if (config.ID == configId)
                return config;
        return null;
    }

    public static BoosterConfig? GetBoosterByProductId(string productId) => Catalogue.GetByProductStore(productId);

    public static Picture GetMegaBoosterIcon() => Catalogue.MegaBoosterSpecialIcon;

    public static bool HasBooster(SerializableGuid instanceId) => Owned.Has(instanceId);

    public static BoosterState? GetBoosterState(SerializableGuid instanceId) =>
        Owned.Get(instanceId) is { } booster && GetBooster(booster.BoosterId) is { } config ? new(config, booster) : null;

    /// <summary>The player's first booster of that product.</summary>
    public static BoosterState? GetBoosterState(string productId) => First(GetBoosterByProductId(productId));

    public static BoosterState? GetBoosterStateByBoosterDef(SerializableGuid configId) => First(GetBooster(configId));

    public static List<BoosterState> GetAllPlayerBooster(BoosterType type) => Find(config => config.BoosterType == type);

    public static List<BoosterState> GetAvailableBooster(BoosterType type, BoosterIcon icon) =>
        GameDataService.PlayerData == null ? [] : Find(config => config.BoosterType == type && config.BoosterIcon == icon);

    /// <summary>What the running boosters (or all others) of a kind add up to; 0 for none.</summary>
    public static float GetActiveBoosterPowerValue(BoosterType type, BoosterIcon icon, bool onlyActive)
    {
        if (GameDataService.PlayerData == null) return 0;
        var power = 0f;
        foreach (var booster in Owned.Boosters)
            if (booster.IsInRunningState == onlyActive && GetBooster(booster.BoosterId) is { } config && config.BoosterType == type && config.BoosterIcon == icon)
                power += config.BoostPower;
        return power;
    }

    /// <summary>What all running boosters of a type add up to; 0 for none.</summary>
    public static float GetRunningPower(BoosterType type) =>
        GetActiveBoosterPowerValue(type, BoosterIcon.Crystal, true) + GetActiveBoosterPowerValue(type, BoosterIcon.Default, true);

    /// <summary>The running booster that ends first; a permanent one only when no other runs.</summary>
    public static BoosterState? GetLatestBooster(List<BoosterState> boosters)
    {
        BoosterState? latest = null;
        var least = TimeSpan.Zero;
        foreach (var state in boosters)
        {
            if (!state.BoosterPlayerData.IsInRunningState) continue;
            var rest = state.BoosterConfig.IsPermanent ? TimeSpan.Zero : state.BoosterPlayerData.GetRestExecutionTime();
            if (least != TimeSpan.Zero && (state.BoosterConfig.IsPermanent || rest >= least)) continue;
            latest = state;
            least = rest;
        }
        return latest;
    }

    private static BoosterState? First(BoosterConfig? config) =>
        config != null && Owned.GetBoosterDef(config.ID) is { } booster ? new(config, booster) : null;

    private static List<BoosterState> Find(Predicate<BoosterConfig> condition)
    {
        var found = new List<BoosterState>();
        foreach (var booster in Owned.Boosters)
            if (GetBooster(booster.BoosterId) is { } config && condition(config))
                found.Add(new(config, booster));
        return found;
    }
}
