namespace Brimvale;

/// <summary>The manager's boost. The booster of his card is the timer, so boost and rest go on while the game is closed.</summary>
public sealed partial class CollectorManager : IBoosterOwner
{
    private static ManagerInfo? ManagerCard => ManagerService.GetManagerCollector();

    public void OnBoosterClick()
    {
        if (ManagerCard is not { } card || !ManagerService.StartBooster(card)) return;
        QuestService.UpdateByUsedQuestValue(1, Quest.QuestType.Collector);
        Data.CollectorBoostStart = TimeService.Current.UTCTime;
    }

    /// <summary>Takes up the state of the booster.</summary>
    public void BootBooster()
    {
        if (!Data.hasCollectorManager)
        {
            booster.SetBoosterState(CountdownButton.BoosterState.hidden);
            return;
        }
        if (ManagerCard is not { } card) return;
        ManagerService.RefreshByManagerBooster(card.BoosterInstanceID);
        if (BoosterService.GetBoosterState(card.BoosterInstanceID) is not { BoosterPlayerData: var boost }) return;
        var isRunning = boost.IsInRunningState;
        BoostSpeedPower = isRunning ? card.RunSpeedBoost / 100 : 1;
        BoostLoadTimePower = isRunning ? card.LoadSpeedBoost / 100 : 1;
        _managerTip.Follow(boost, card);
        booster.Boot(boost);
        foreach (var collector in collectorList) collector.AdjustWalkingSpeed();
    }

    public void OnBoostStarted()
    {
        Data.collectorBoosterFactor = 2;
        Data.CollectorSpeedBoosterUsedOnce = true;
        _figure.Keep("boost");
        News.EconomyChanged();
    }

    public void OnBoostStopped()
    {
        Data.collectorBoosterFactor = 1;
        if (_figure.Playing.Name == "boost") _figure.Play("idle");
        News.EconomyChanged();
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

    /// <summary>The player paid for the rest of the pause: the next boost starts at once.</summary>
    public void OnCoolDownSkipPurchased()
    {
        if (ManagerCard is { } card) BoosterService.RemoveBooster(card.BoosterInstanceID, quiet: true);
        booster.CompleteCooldown();
        OnBoosterClick();
    }
}
