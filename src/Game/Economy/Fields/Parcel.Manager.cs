namespace Brimvale;

using static WorldData;

/// <summary>Once hired, the field's manager keeps the workers going, and boosts them for a while when asked.</summary>
public sealed partial class Parcel : IBoosterOwner
{
    private const int FirstRatedField = 2;
    private const float RatingDelay = 0.5f;

    /// <summary>No manager should have to rest longer.</summary>
    private static readonly TimeSpan longestRest = TimeSpan.FromMinutes(30);

    private ManagerInfo? ManagerCard => ParcelService.GetParcelSlot(data.id) is { } slot ? ManagerService.GetManager(slot) : null;

    private bool HasActiveManager => data.managerState == ParcelData.ManagerState.active;

    /// <summary>Hires the manager. Who calls it has him paid.</summary>
    public void ActivateManager()
    {
        if (data.hasManager) return;
        data.hasManager = true;
        data.managerState = ParcelData.ManagerState.active;
        manager.SetActive();
        foreach (var worker in workerList) worker.Restart();
        if (data.id == 0) DataService.setManagerPrice(ValueLibrary.Instance!.SecondManagerPrice, false);
        else DataService.setManagerPrice(FormulaService.GetFieldPreisStart(data.id + 1), true);
        BootBooster();
        PassTutorial(TurorialState.activateParcelManager);
        PassTutorial(TurorialState.NextTargetPurchased);
        if (data.id >= FirstRatedField) Delay(RatingDelay, AppRatingManager.RequestReview);
        News.EconomyChanged();
    }

    /// <summary>Takes up the state of the manager's booster.</summary>
    public void BootBooster()
    {
        if (IsDestroyed || ManagerCard is not { } card) return;
        ManagerService.RefreshByManagerBooster(card.BoosterInstanceID);
        BoosterSpeedPower = BoosterLoadSpeedPower = 1;
        if (!HasActiveManager)
        {
            booster.SetBoosterState(CountdownButton.BoosterState.hidden);
            return;
        }
        if (BoosterService.GetBoosterState(card.BoosterInstanceID) is not { BoosterPlayerData: var boost }) return;
        if (boost.IsInRunningState)
        {
            BoosterSpeedPower = card.RunSpeedBoost * Research(BoostResearchType.ManagerWalkSpeedIncrease, 1) / 100;
            BoosterLoadSpeedPower = card.LoadSpeedBoost * Research(BoostResearchType.ManagerLoadSpeedIncrease, 1) / 100;
        }
        _managerTip.Follow(boost, card);
        if (boost.IsInCooldownState && boost.GetRestCooldownTime() is var rest && rest > longestRest)
            BugReport.SendAutomated("Manager", $"Manager with very high time, minutes {rest.TotalMinutes}");
        booster.Boot(boost);
    }

    /// <summary>Research has changed times. Behind the wall nobody builds yet.</summary>
    public void Refresh()
    {
        if (Active && data.parcelState == ParcelData.ParcelState.construction) ConstructionSiteUI.Boot();
        BootBooster();
    }

    public void OnManagerSelectViewOpen() => _managerTip.Hide();

    public void OnBoosterClick()
    {
        // Somebody cheers.
        if (ManagerCard is { } card && ManagerService.StartBooster(card)) Effects.Ring(manager.Object.Position - new Vector2(0, 70));
    }

    public void OnBoostStarted()
    {
        DataService.data.AnyParcelSpeedBoosterUsedOnce = true;
        data.walkingSpeedFactor = 2;
        manager.PlayBoosterAnimation();
        News.Tell();
    }

    public void OnBoostStopped()
    {
        data.walkingSpeedFactor = 1;
        manager.ResetIdle();
    }

    public void OnBoostEnd()
    {
        if (ManagerCard is { } card) BoosterService.GoCooldown(card.BoosterInstanceID);
        if (!BoosterService.RecheckBoosts()) BootBooster();
    }

    public void OnManagerCooldownFinish()
    {
        if (ManagerCard is { } card) BoosterService.RemoveBooster(card.BoosterInstanceID, quiet: false);
        BootBooster();
    }

    private void OnManagerReRender(ParcelSlot? slot)
    {
        if (IsDestroyed || slot?.ID != data.id) return;
        manager.OnManagerRender(slot);
        BootBooster();
    }
}
