namespace Brimvale.DTO;

public sealed class ManagerInfoCollection
{
    public SerializableVersion Version { get; set; }
    public List<ManagerInfo> ManagerInfos { get; set; } = null!;
    public double CurrentManagerPrice { get; set; }
    /// <summary>Managers bought since the prices last started anew.</summary>
    public int PriceStack { get; set; }

    /// <summary>The manager at work on the slot.</summary>
    public ManagerInfo? Get(int slotId) => ManagerInfos.Find(manager => manager.IsUsed && manager.ParcelSlotId == slotId);

    /// <summary>The free manager that belongs to the slot, at work or not.</summary>
    public ManagerInfo? GetDefaultManager(int slotId, SerializableGuid definitionId) => ManagerInfos.Find(manager =>
        manager.ManagerDefinitionID == definitionId && manager.ParcelSlotId == slotId
        && !manager.IsPurchasedByPlayer && !manager.IsCollectorManager);

    /// <summary>The free manager that belongs to the collectors, at work or not.</summary>
    public ManagerInfo? GetDefaultCollectManager(SerializableGuid definitionId) => ManagerInfos.Find(manager =>
        manager.ManagerDefinitionID == definitionId && !manager.IsPurchasedByPlayer && manager.IsCollectorManager);

    public ManagerInfo? GetManagerCollector() => ManagerInfos.Find(manager => manager.IsCollectorManager && manager.IsUsed);

    public bool HasManagerCollector() => GetManagerCollector() != null;

    /// <summary>The bought managers that the player can choose for the slot.</summary>
    public List<ManagerInfo> GetAllPlayerPurchased(int slotId) => ManagerInfos.FindAll(manager =>
        manager.IsPurchasedByPlayer && (!manager.IsUsed || manager.ParcelSlotId == slotId));

    /// <summary>The bought managers that the player can choose for the collectors.</summary>
    public List<ManagerInfo> GetAllPlayerCollectorPurchased() => ManagerInfos.FindAll(manager =>
        manager.IsPurchasedByPlayer && (!manager.IsUsed || manager.IsCollectorManager));

    public ManagerInfo CreateManager()
    {
        var manager = new ManagerInfo { ID = SerializableGuid.New() };
        ManagerInfos.Add(manager);
        return manager;
    }

    public bool Remove(SerializableGuid id) => ManagerInfos.Find(manager => manager.ID == id) is { } found && ManagerInfos.Remove(found);

    /// <summary>Follows a newer catalogue; a price lost in a kingdom change starts anew.</summary>
    public void Patch(ManagerDefinitionCollection catalogue)
    {
        if (catalogue.Version > Version) PriceStack = 0;
        if (CurrentManagerPrice is not > 0) CurrentManagerPrice = catalogue.ManagerPrice.StartPrice;
        Version = catalogue.Version;
    }

    public void Clear()
    {
        ManagerInfos.Clear();
        PriceStack = 0;
        CurrentManagerPrice = 0;
    }
}

/// <summary>A manager that the player owns.</summary>
public sealed class ManagerInfo
{
    public SerializableGuid ID { get; set; }
    public SerializableGuid ManagerDefinitionID { get; set; }
    public SerializableGuid BoosterInstanceID { get; set; }
    /// <summary>-1 for none.</summary>
    public int ParcelSlotId { get; set; }
    /// <summary>Percent.</summary>
    public float RunSpeedBoost { get; set; }
    /// <summary>Percent.</summary>
    public float LoadSpeedBoost { get; set; }
    /// <summary>Seconds.</summary>
    public float BoostTime { get; set; }
    public bool IsUsed { get; set; }
    /// <summary>False for the free managers.</summary>
    public bool IsPurchasedByPlayer { get; set; }
    public bool IsCollectorManager { get; set; }
    public CurrencyType PurchasedCurrency { get; set; }
    public double PurchasedAmount { get; set; }

    public Price Price => new(PurchasedAmount, PurchasedCurrency);
}
