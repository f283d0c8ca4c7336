namespace Brimvale;

/// <summary>Once hired, the field's manager keeps the workers going, and boosts them for a while when asked.</summary>
public sealed partial class Parcel
{
    private const double FirstManagerPrice = 100;

    private ManagerInfo? ManagerCard => ParcelService.GetParcelSlot(data.id) is { } slot ? ManagerService.GetManager(slot) : null;

    /// <summary>Hires the manager. Who calls it has him paid.</summary>
    public void ActivateManager()
    {
        if (data.hasManager) return;
        manager?.SetActive();
        data.hasManager = true;
        data.managerState = ParcelData.ManagerState.active;
        workerList.ForEach(worker => worker.Restart());
        if (data.id == 0) DataService.setManagerPrice(FirstManagerPrice, false);
        else DataService.setManagerPrice(FormulaService.GetFieldPreisStart(data.id + 1), true);
        BootBooster();
        UI.SetIdleCash();
    }

    /// <summary>Takes up the state of the manager's booster.</summary>
    public void BootBooster()
    {
        if (ManagerCard is not { } card) return;
        ManagerService.RefreshByManagerBooster(card.BoosterInstanceID);
        BoosterSpeedPower = BoosterLoadSpeedPower = 1;
        if (data.managerState != ParcelData.ManagerState.active || BoosterService.GetBoosterState(card.BoosterInstanceID) is not { } boost) return;
        if (!boost.BoosterPlayerData.IsInRunningState) return;
        DataService.data.AnyParcelSpeedBoosterUsedOnce = true;
        BoosterSpeedPower = card.RunSpeedBoost * Research(BoostResearchType.ManagerWalkSpeedIncrease, 1) / 100;
        BoosterLoadSpeedPower = card.LoadSpeedBoost * Research(BoostResearchType.ManagerLoadSpeedIncrease, 1) / 100;
    }

    public void OnManagerBoostActivated()
    {
    }

    public void Refresh() => BootBooster();

    private void OnManagerReRender(ParcelSlot? slot)
    {
        if (slot?.ID != data.id) return;
        manager?.OnManagerRender(slot);
        BootBooster();
    }
}
