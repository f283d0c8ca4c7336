namespace Brimvale;

using ManagerState = ParcelData.ManagerState;
using ParcelState = ParcelData.ParcelState;

/// <summary>One field of the kingdom: its record, its people and its credit box. Read on in the files beside this one.</summary>
public sealed partial class Parcel : Component
{
    /// <summary>The highest growth stage that is drawn.</summary>
    internal const int LastStage = 5;

    private const double IncomeInterval = 400;

    /// <summary>The saved record, shared with the world's list.</summary>
    public ParcelData data { get; set; } = null!;

    /// <summary>What grows here: what the kingdom grows, unless the player has put another card on the slot.</summary>
    public ParcelDefinitionConfig Definition =>
        (BoughtCard is { } card ? ParcelService.GetParcelDefinition(card.ParcelDefinitionID) : null) ?? KingdomsOwn;

    private static ParcelDefinitionConfig KingdomsOwn => ParcelService.GetDefaultParcelDefinition()!;

    private ParcelInfo? BoughtCard =>
        ParcelService.GetParcelSlot(data.id) is { } slot && ParcelService.GetParcelAt(slot) is { IsPurchasedByPlayer: true } card ? card : null;

    /// <summary>False while a field that was built during play isn't open yet: collectors pass it by.</summary>
    public bool isAvailable { get; set; }

    /// <summary>Starts the field from its record, once the world has placed it.</summary>
    /// <param name="isInit">The world is being loaded; otherwise the field is new and waits for <see cref="SpawnParcel"/>.</param>
    public void Init(ParcelData parcelData, bool isInit)
    {
        data = parcelData;
        isAvailable = isInit;
        ParcelService.OnParcelsUpdated += OnParcelsUpdated;
        ManagerService.OnManagerReRender += OnManagerReRender;
        BoosterService.OnBoostersUpdated += BootBooster;
        PatchRecord(isInit);
        LastCredit = TargetCredit = data.credit;
        ShowRecord();
        CreateWorkers(areNew: false);
        manager.Init(this);
        if (isInit) SetParcelState(data.parcelState);
        else Active = false;
        BootBooster();
    }

    public void DestroyParcel() => DestroyObject();

    protected override void OnDestroyed()
    {
        ParcelService.OnParcelsUpdated -= OnParcelsUpdated;
        ManagerService.OnManagerReRender -= OnManagerReRender;
        BoosterService.OnBoostersUpdated -= BootBooster;
    }

    private void PatchRecord(bool isInit)
    {
        data.slotName = Definition.Slot;
        data.lockTime = ValueLibrary.Instance!.factoryLockTime;
        data.incomeInterval = IncomeInterval;
        data.walkingSpeedFactor = data.workingSpeedFactor = data.CapacityBooster = 1;
        if (data.id <= 0 || (isInit && data.parcelState == ParcelState.open)) data.parcelState = ParcelState.active;
        if (data.id != 0 && data.managerState == ManagerState.hidden) data.managerState = ManagerState.available;
        StoreValues(0);
        data.workerCount = WorkerCount;
        SetNextBoosterLevel();
    }

    private void OnParcelsUpdated() => StoreValues(0);
}
