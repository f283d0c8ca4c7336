namespace Brimvale;

/// <summary>The cards of the managers.</summary>
public static partial class ManagerService
{
    [ThreadStatic]
    private static Action? _onManagersUpdated;

    [ThreadStatic]
    private static Action<ParcelSlot?>? _onManagerReRender;

    /// <summary>Cards came, went or changed places.</summary>
    public static event Action OnManagersUpdated { add => _onManagersUpdated += value; remove => _onManagersUpdated -= value; }

    /// <summary>Another manager stands at a slot; none for the collectors.</summary>
    public static event Action<ParcelSlot?> OnManagerReRender { add => _onManagerReRender += value; remove => _onManagerReRender -= value; }

    public static void Init() => throw new NotImplementedException();

    public static void Destroy() => throw new NotImplementedException();

    public static ManagerInfo? GetManager(ParcelSlot slot) => throw new NotImplementedException();

    public static ManagerInfo? GetManagerCollector() => throw new NotImplementedException();

    public static ManagerInfo PatchManager(ParcelSlot slot) => throw new NotImplementedException();

    public static ManagerInfo PatchManagerOfCollector() => throw new NotImplementedException();

    public static ManagerInfo? GenerateNewManager(Price price, bool ignorePrice, ManagerDefinitionConfig? template) => throw new NotImplementedException();

    public static void EnsurePrice() => throw new NotImplementedException();

    public static double GetNewManagerPrice(CurrencyType currency) => throw new NotImplementedException();

    public static Price? GetNewManagerCashPrice() => throw new NotImplementedException();

    public static bool UseManager(ManagerInfo card, ParcelSlot slot) => throw new NotImplementedException();

    public static bool UseManagerCollector(ManagerInfo card) => throw new NotImplementedException();

    public static bool SellManager(ManagerInfo card, bool isCollectorManager) => throw new NotImplementedException();

    public static void RefreshByManagerBooster(SerializableGuid boosterInstanceId) => throw new NotImplementedException();

    public static void RefreshByResearchLab() => throw new NotImplementedException();

    public static ManagerDefinitionConfig? GetManagerDefinition(SerializableGuid id) => throw new NotImplementedException();

    public static ManagerDefinitionConfig? GetDefaultManagerDefinition() => throw new NotImplementedException();

    public static List<ManagerInfo> GetAll(ParcelSlot slot) => throw new NotImplementedException();

    public static List<ManagerInfo> GetAllManagerCollector() => throw new NotImplementedException();

    public static ManagerInfo? GetDefaultManager(ParcelSlot slot) => throw new NotImplementedException();

    public static ManagerInfo? GetDefaultCollectManager() => throw new NotImplementedException();

    public static List<ManagerInfo> GetAllManager() => throw new NotImplementedException();

    public static bool HasManagerCollector() => throw new NotImplementedException();

    public static bool IsManagerExecutable(SerializableGuid boosterInstanceId) => throw new NotImplementedException();

    public static bool IsManagerInCooldown(SerializableGuid boosterInstanceId) => throw new NotImplementedException();

    public static List<ManagerInfo> GetAllExecutableManager() => throw new NotImplementedException();

    public static void TriggerRerenderManager(ParcelSlot? slot) => throw new NotImplementedException();

    public static void TriggerUpdateManager() => throw new NotImplementedException();
}
