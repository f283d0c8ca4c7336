namespace Brimvale;

/// <summary>Raises the level of the collectors, and shows the card that they wear.</summary>
public sealed partial class PopupCollector : LevelPopup
{
    private float _speedPower = 1;
    private float _loadSpeedPower = 1;

    private static PlayerWorldData Data => DataService.data;

    private static CollectorManager Collectors => CollectorManager.instance!;

    public override void Open()
    {
        BoosterService.OnBoostersUpdated -= OnBoostUpdated;
        BoosterService.OnBoostersUpdated += OnBoostUpdated;
        base.Open();
        CollectorManager.StoreValues(0);
        SetLevelProgress();
        ReadBoost();
        ShowCard();
        CalculateTotalPrice(true);
        ArrowClosePointer.Active = false;
        tutoralArrow?.Active = Data.turorialState == WorldData.TurorialState.executeImproveLevelUpCollector;
    }

    public override void Exit()
    {
        if (UI.isLocked) return;
        AbholerService.TriggerUpdateAbholer();
        if (Data.turorialState == WorldData.TurorialState.closeLevelUpCollectorPopup) Tutorial.SetNextState();
        BoosterService.OnBoostersUpdated -= OnBoostUpdated;
        base.Exit();
    }

    protected override void OnDestroyed() => BoosterService.OnBoostersUpdated -= OnBoostUpdated;

    public override void Comfirm()
    {
        tutoralArrow?.Active = false;
        if (Data.turorialState == WorldData.TurorialState.executeImproveLevelUpCollector) Tutorial.SetNextState();
        base.Comfirm();
    }

    protected override void LevelUp(int levels)
    {
        CollectorManager.LevelUp(levels);
        SetLabel();
        News.EconomyChanged();
    }

    protected override void OnLevelUpAmount() => SetLabel();

    protected override void Celebrate()
    {
        _figure.Play("load");
        _figure.Queue("idle");
    }

    protected override void SetLabel()
    {
        var (collectors, levels) = (Collectors, Math.Max(1, LevelUpAmount));
        _milestone.Show(Data.collectorLevelCount, Data.nextCollectorLevel, LevelUpAmount, IsBuying);
        _capacity.ShowRate(collectors.CapacityTotal, collectors.GetNextCapacityTotal(levels), IsBuying);
        _output.ShowRate(collectors.CashPerSecondTotal, collectors.GetNextCashPerSecondTotal(levels), IsBuying);
        _loadSpeed.ShowRate(collectors.WorkCashPerSecond, collectors.GetNextWorkTimeCashPerSecond(levels), IsBuying);
        _speed.Value.Text = ToolCollection.GetSecondsString(collectors.WalkTimeSingleField, "F1");
        ShowBoost(_speedBoost, _speedPower);
        ShowBoost(_loadSpeedBoost, _loadSpeedPower);
        ShowBoost(_capacityBoost, ValueLibrary.Instance!.permanentCapacityBoosterFactor * Data.collectorCapacityBoosterFactor);
    }

    private void OnBoostUpdated()
    {
        ReadBoost();
        SetLabel();
    }

    private void ReadBoost()
    {
        _speedPower = _loadSpeedPower = 1;
        if (!Data.hasCollectorManager || ManagerService.GetManagerCollector() is not { } card) return;
        if (BoosterService.GetBoosterState(card.BoosterInstanceID) is not { BoosterPlayerData.IsInRunningState: true }) return;
        (_speedPower, _loadSpeedPower) = (card.RunSpeedBoost / 100, card.LoadSpeedBoost / 100);
    }

    private void ShowCard()
    {
        _card.Active = Data.turorialState > WorldData.TurorialState.BuildNewWheatParcel;
        _isNew.Active = !Data.CollectorUpgradeOpened;
        _canBuyCard.Boot(AbholerService.GetNewAbholerCashPrice);
        if (AbholerService.GetAbholer() is not { } card || AbholerService.GetAbholerDefinition(card.AbholerDefinitionID) is not { } definition) return;
        _figure.Skin = definition.SlotID + "-full";
        _headline.Text = ContentData.getLabelText(definition.HeadlineKey);
        _cardPower.Value = CardTalent.PartOfCapacity(card.CapacityBoost, definition.MaxCapa);
        _cardPower.Text = ContentData.getLabelText("PopupCollector_Card", MathF.Round(card.CapacityBoost));
    }
}
