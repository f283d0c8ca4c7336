namespace Brimvale;

/// <summary>Field slots, field cards and constructions.</summary>
public static partial class ParcelService
{
    [ThreadStatic]
    private static Action? _onParcelsUpdated;

    [ThreadStatic]
    private static Action<ParcelSlot>? _onParcelReRender;

    /// <summary>Yields or construction times changed.</summary>
    public static event Action OnParcelsUpdated { add => _onParcelsUpdated += value; remove => _onParcelsUpdated -= value; }

    /// <summary>Another kind of field stands on a slot.</summary>
    public static event Action<ParcelSlot> OnParcelReRender { add => _onParcelReRender += value; remove => _onParcelReRender -= value; }

    public static void Init() => throw new NotImplementedException();

    public static void Destroy() => throw new NotImplementedException();

    public static Parcel? GetParcel(int slotId) => throw new NotImplementedException();

    public static ParcelSlot? GetParcelSlot(int id) => throw new NotImplementedException();

    public static ParcelInfo? GetParcelAt(ParcelSlot slot) => throw new NotImplementedException();

    public static ParcelDefinitionConfig? GetParcelDefinition(SerializableGuid id) => throw new NotImplementedException();

    public static ParcelDefinitionConfig? GetParcelDefinition(ParcelDefinitionResource resource) => throw new NotImplementedException();

    public static string ResourceToSlot(ParcelDefinitionResource resource) => throw new NotImplementedException();

    public static int GetLastUnlockedParcelId(bool ignoreAnyState) => throw new NotImplementedException();

    public static float GetAvgDistancePerParcel(int toSlot) => throw new NotImplementedException();

    public static ParcelInfo? GenerateNewParcel(Price price, bool ignorePrice, ParcelDefinitionConfig? template) => throw new NotImplementedException();

    public static double GetNewParcelPrice(CurrencyType currency) => throw new NotImplementedException();

    public static void UseParcel(ParcelInfo card, ParcelSlot slot) => throw new NotImplementedException();

    public static void TriggerRerenderParcels(ParcelSlot slot) => throw new NotImplementedException();

    public static Price CalculateLevelsToPrice(ParcelData parcel, int levels) => throw new NotImplementedException();

    public static bool HasParcelResource(ParcelDefinitionResource resource) => throw new NotImplementedException();

    public static void RefreshByResearchLab() => throw new NotImplementedException();
}
