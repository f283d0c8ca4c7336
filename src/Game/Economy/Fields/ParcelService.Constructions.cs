namespace Brimvale;

/// <summary>A new field takes its time. A booster counts it, so it goes on while the game is closed.</summary>
public static partial class ParcelService
{
    private static ParcelConstructionCollection Sites => GameDataService.PlayerData.ParcelConstructionCollection;

    public static ParcelConstruction? GetConstructionData(int parcelId) => Sites.Get(parcelId);

    /// <summary>Prepares the construction of a new field. The first field is there from the start and has none.</summary>
    public static ParcelConstruction? OnNewParcelSlotUnlocked(int parcelId)
    {
        if (parcelId <= 0) return null;
        if (GetConstructionData(parcelId) is { } site) return site;
        if (GetParcelSlot(parcelId) is { } slot && BoosterService.GetBooster(Slots.BoosterDefinitionId)?.Clone() is { } timer)
        {
            timer.BoostDuration = slot.ConstructionTime;
            if (BoosterService.GrantBooster(timer, out var instanceId) && !instanceId.IsEmpty()) return Sites.Add(parcelId, instanceId);
        }
        Log.Error("Construction Site could not be created");
        return null;
    }

    public static void StartConstruction(int parcelId)
    {
        if (GetConstructionData(parcelId) is { } site) BoosterService.StartBoosterInstance(site.BoosterInstanceId);
    }

    /// <summary>Research leaves a part of the building time.</summary>
    public static void RefreshByParcelConstructionBooster(SerializableGuid boosterId)
    {
        var part = BoostResearchService.GetEffectPower(BoostResearchType.ConstructionTime, 0);
        BoosterService.ReduceBoostDuration(boosterId, part == 0 ? 1 : part);
    }

    public static void RefreshByResearchLab()
    {
        foreach (var field in Fields)
        {
            if (GetConstructionData(field.id) is not { } site || !BoosterService.HasBooster(site.BoosterInstanceId)) continue;
            RefreshByParcelConstructionBooster(site.BoosterInstanceId);
            GetParcel(field.id)?.Refresh();
        }
    }

    /// <summary>The field can be opened now; false when it was not under construction.</summary>
    public static bool FinishConstruction(int parcelId)
    {
        if (GetConstructionData(parcelId) is not { } site) return false;
        BoosterService.RecheckBoosts();
        BoosterService.RemoveBooster(site.BoosterInstanceId, quiet: true);
        if (!Sites.Remove(parcelId)) return false;
        if (DataService.data.ParcelDataCollection.Get(parcelId) is { } field) field.parcelState = ParcelData.ParcelState.available;
        return true;
    }
}
