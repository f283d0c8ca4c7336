namespace Brimvale;

/// <summary>The cards of the managers.</summary>
public static partial class ManagerService
{
    [ThreadStatic]
    private static Action<ParcelSlot?>? _onManagerReRender;

    /// <summary>Another manager stands at a slot; none for the collectors.</summary>
    public static event Action<ParcelSlot?> OnManagerReRender { add => _onManagerReRender += value; remove => _onManagerReRender -= value; }

    public static void Init() => throw new NotImplementedException();

    public static void PatchManager(ParcelSlot slot) => throw new NotImplementedException();

    public static void PatchManagerOfCollector() => throw new NotImplementedException();

    public static ManagerInfo? GetManager(ParcelSlot slot) => throw new NotImplementedException();

    public static ManagerInfo? GetManagerCollector() => throw new NotImplementedException();

    public static ManagerDefinitionConfig? GetManagerDefinition(SerializableGuid id) => throw new NotImplementedException();

    public static void RefreshByManagerBooster(SerializableGuid boosterInstance) => throw new NotImplementedException();

    public static Price? GetNewManagerCashPrice() => throw new NotImplementedException();
}
