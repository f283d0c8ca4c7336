namespace Brimvale;

/// <summary>The way from kingdom to kingdom.</summary>
public static partial class PrestigeService
{
    public static bool IsFirstPrestige => Player.PrestigeIndex == 0;

    private static PlayerData Player => GameDataService.PlayerData;

    private static PrestigeConfigCollection Catalogue => GameDataService.GameConfig.PrestigeConfigCollection;

    /// <summary>The kingdom that is loaded.</summary>
    public static PrestigeConfig GetCurrent() => Catalogue.Get(Player.KingdomId) ?? Player.EventConfig?.PrestigeConfig ?? Catalogue.PrestigeConfigs[0];

    /// <summary>The last kingdom is followed by itself.</summary>
    public static PrestigeConfig? GetNext() => Catalogue.GetNextPrestige(Player.KingdomId);

    /// <summary>The player's place in the chain, also while an event's kingdom is loaded.</summary>
    public static PrestigeConfig? GetConfigByCurrent() => Catalogue.Get(Player.PrestigeIndex);

    public static bool IsLastWorld() => GetNext() is not { } next || next.WorldId == Player.KingdomId;

    public static bool HasKeyForNextPrestige() =>
        !Player.IsEventGameFile && !IsLastWorld() && Player.PrestigeDataCollection.Get(GetNext()!.WorldId) is { HasKey: true };

    /// <summary>The kingdom has once earned enough for the next one's key.</summary>
    public static bool HasCompleteIdleCash() =>
        !Player.IsEventGameFile && GetNext() is { } next && GameDataService.CurrentWorld!.simlpeIdleCashMax >= next.NeededIdleCash;

    /// <summary>The part of the income for the next kingdom's key that was once reached, from 0 to 1.</summary>
    public static double GetKeyProgress()
    {
        var needed = (GetNext() ?? GetCurrent()).NeededIdleCash;
        return needed > 0 ? Math.Clamp(DataService.data.simlpeIdleCashMax / needed, 0, 1) : 1;
    }

    /// <summary>The way to the next kingdom is open.</summary>
    public static void UnlockNextPrestigeWithKey()
    {
        if (GetNext() is { } next) Player.PrestigeDataCollection.Ensure(next.WorldId).HasKey = true;
    }
}
