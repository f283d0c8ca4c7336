namespace Brimvale;

/// <summary>
/// The managers' cards: each slot and the collectors have a free one, more can be bought. A card owns a booster, which the
/// player starts to let the manager work faster for a while.
/// </summary>
public static partial class ManagerService
{
    private const double NoPrice = 1000;

    private static ref Action? _onManagersUpdated => ref Session.Current.ManagersUpdated;

    private static ref Action<ParcelSlot?>? _onManagerReRender => ref Session.Current.ManagerRendered;

    /// <summary>Cards came, went or changed places.</summary>
    public static event Action OnManagersUpdated { add => _onManagersUpdated += value; remove => _onManagersUpdated -= value; }

    /// <summary>Another manager stands at a slot; none for the collectors.</summary>
    public static event Action<ParcelSlot?> OnManagerReRender { add => _onManagerReRender += value; remove => _onManagerReRender -= value; }

    private static ManagerDefinitionCollection Catalogue => GameDataService.GameConfig.ManagerDefinitionCollection;

    private static ManagerInfoCollection Cards => GameDataService.PlayerData.ManagerInfoCollection;

    /// <summary>At the start of a world.</summary>
    public static void Init()
    {
        BoosterService.OnBoostersUpdated -= ReplaceLostBoosters;
        BoosterService.OnBoostersUpdated += ReplaceLostBoosters;
    }

    public static void TriggerRerenderManager(ParcelSlot? slot) => _onManagerReRender.Raise(slot);

    public static void TriggerUpdateManager() => _onManagersUpdated.Raise();

    /// <summary>The card in use on the slot, or else the slot's free one.</summary>
    public static ManagerInfo? GetManager(ParcelSlot slot) => Cards.Get(slot.ID) ?? GetDefaultManager(slot);

    /// <summary>The card in use on the collectors, or else their free one.</summary>
    public static ManagerInfo? GetManagerCollector() => Cards.GetManagerCollector() ?? GetDefaultCollectManager();

    public static ManagerInfo? GetDefaultManager(ParcelSlot slot) =>
        GetDefaultManagerDefinition() is { } definition ? Cards.GetDefaultManager(slot.ID, definition.ID) : null;

    public static ManagerInfo? GetDefaultCollectManager() =>
        GetDefaultManagerDefinition() is { } definition ? Cards.GetDefaultCollectManager(definition.ID) : null;

    public static ManagerDefinitionConfig? GetManagerDefinition(SerializableGuid id) => Catalogue.Get(id);

    public static ManagerDefinitionConfig? GetDefaultManagerDefinition() => Catalogue.GetDefault();

    public static List<ManagerInfo> GetAllManager() => Cards.ManagerInfos;

    /// <summary>The bought cards that can be put on the slot.</summary>
    public static List<ManagerInfo> GetAll(ParcelSlot slot) => Cards.GetAllPlayerPurchased(slot.ID);

    public static List<ManagerInfo> GetAllManagerCollector() => Cards.GetAllPlayerCollectorPurchased();

    public static bool HasManagerCollector() => Cards.HasManagerCollector();

    public static List<ManagerInfo> GetAllExecutableManager() => Cards.ManagerInfos.FindAll(card => IsManagerExecutable(card.BoosterInstanceID));

    /// <summary>The manager's booster waits for a tap.</summary>
    public static bool IsManagerExecutable(SerializableGuid boosterInstanceId) =>
        BoosterService.GetBoosterState(boosterInstanceId)?.BoosterPlayerData.IsOnHoldState == true;

    public static bool IsManagerInCooldown(SerializableGuid boosterInstanceId) =>
        BoosterService.GetBoosterState(boosterInstanceId)?.BoosterPlayerData.IsInCooldownState == true;

    /// <summary>Puts a card on the slot; the one that was there is free again.</summary>
    public static bool UseManager(ManagerInfo card, ParcelSlot slot)
    {
        var old = GetManager(slot);
        if (old != null)
        {
            old.IsUsed = false;
            if (old.IsPurchasedByPlayer) old.ParcelSlotId = -1;
        }
        card.ParcelSlotId = slot.ID;
        Use(card, old, onCollectors: false);
        return true;
    }

    public static bool UseManagerCollector(ManagerInfo card)
    {
        var old = GetManagerCollector();
        if (old != null)
        {
            old.IsUsed = false;
            old.IsCollectorManager = !old.IsPurchasedByPlayer;
        }
        card.ParcelSlotId = -1;
        Use(card, old, onCollectors: true);
        return true;
    }

    /// <summary>Takes a card back for what its record says was paid.</summary>
    public static bool SellManager(ManagerInfo card, bool isCollectorManager)
    {
        if (!Cards.Remove(card.ID))
        {
            Log.Error("Removing Manager failed, Manager not fouind");
            return false;
        }
        if (GetManagerDefinition(card.ManagerDefinitionID) is { } definition) FirebaseManager.OnManagerSell(definition, isCollectorManager);
        if (!BoosterService.RemoveBooster(card.BoosterInstanceID, false)) Log.Warning("Removing Booster from Manager failed, Booster not found");
        CurrenciesService.Reward(card.Price, true);
        return true;
    }

    private static void Use(ManagerInfo card, ManagerInfo? old, bool onCollectors)
    {
        card.IsUsed = true;
        card.IsCollectorManager = onCollectors;
        if (GetManagerDefinition(card.ManagerDefinitionID) is { } definition) FirebaseManager.OnManagerUse(definition, onCollectors);
        if (old != null) BoosterService.StopBooster(old.BoosterInstanceID);
        TriggerUpdateManager();
    }
}

public sealed partial class Session
{
    internal Action? ManagersUpdated;
    internal Action<ParcelSlot?>? ManagerRendered;
}
