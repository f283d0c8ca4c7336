namespace Brimvale;

/// <summary>The fields' places, cards and constructions. A field's id is that of its slot.</summary>
public static partial class ParcelService
{
    private static ref Action? _onParcelsUpdated => ref Session.Current.ParcelsUpdated;

    private static ref Action<ParcelSlot>? _onParcelReRender => ref Session.Current.ParcelRendered;

    /// <summary>Yields changed.</summary>
    public static event Action OnParcelsUpdated { add => _onParcelsUpdated += value; remove => _onParcelsUpdated -= value; }

    /// <summary>Another kind of field stands on a slot: the field is built anew.</summary>
    public static event Action<ParcelSlot> OnParcelReRender { add => _onParcelReRender += value; remove => _onParcelReRender -= value; }

    private static ParcelSlotCollection Slots => GameDataService.GameConfig.WorldCollection.First().ParcelSlotCollection;

    private static ParcelDefinitionCollection Catalogue => GameDataService.GameConfig.ParcelDefinitionCollection;

    private static List<ParcelData> Fields => DataService.data.ParcelDataCollection.ParcelDatas;

    public static void TriggerUpdateParcels() => _onParcelsUpdated.Raise();

    public static void TriggerRerenderParcels(ParcelSlot slot) => _onParcelReRender.Raise(slot);

    public static ParcelSlot? GetParcelSlot(int id) => Slots.Get(id);

    /// <summary>The fields that a kingdom can have.</summary>
    public static int GetSlotCount() => Slots.ParcelConfigs.Count;

    /// <summary>The way from one field to the next.</summary>
    public static float GetAvgDistancePerParcel(int toSlot) => Slots.AverageDistance(toSlot);

    public static ParcelDefinitionConfig? GetParcelDefinition(SerializableGuid id) => Catalogue.Get((string)id);

    public static ParcelDefinitionConfig? GetParcelDefinition(ParcelDefinitionResource resource) => Catalogue.Get(resource);

    /// <summary>What the kingdom's land grows by itself, on the free cards.</summary>
    public static ParcelDefinitionConfig? GetDefaultParcelDefinition() => Catalogue.Get(PrestigeService.GetCurrent().FinalParcelResource) ?? Catalogue.GetDefault();

    /// <summary>The skin of a field that grows this.</summary>
    public static string ResourceToSlot(ParcelDefinitionResource resource) => Catalogue.Get(resource)!.Slot;

    /// <summary>The last field's record when none has that id.</summary>
    public static ParcelData GetParcelData(int id) => DataService.data.ParcelDataCollection.Get(id) ?? Fields[^1];

    /// <summary>The last field that is worked; with <paramref name="ignoreAnyState"/>, the last there is. -1 for none.</summary>
    public static int GetLastUnlockedParcelId(bool ignoreAnyState) =>
        Fields.FindLast(field => ignoreAnyState || field.parcelState == ParcelData.ParcelState.active)?.id ?? -1;

    public static int GetParcelAmount() => Fields.Count;

    /// <summary>The field in the scene.</summary>
    public static Parcel? GetParcel(int slotId)
    {
        if (!World.Exists) return null;
        foreach (var field in World.instance.parcelList)
            if (field.data.id == slotId) return field;
        return null;
    }
}

public sealed partial class Session
{
    internal Action? ParcelsUpdated;
    internal Action<ParcelSlot>? ParcelRendered;
}
