namespace Brimvale;

/// <summary>
/// Leads the collectors that carry the gold to the bank. The figure beside the castle is their manager: hired, he keeps them going
/// and can speed them up for a while.
/// </summary>
public sealed partial class CollectorManager : Component
{
    public static CollectorManager? instance
    {
        get => Session.Current.CollectorManager;
        private set => Session.Current.CollectorManager = value;
    }

    public ICollectorManagerListener? Listener { get; set; }

    /// <summary>In the order of their creation: the place is the collector's id.</summary>
    public List<Collector> collectorList { get; } = [];

    private static PlayerWorldData Data => DataService.data;

    protected override void OnCreated()
    {
        base.OnCreated();
        instance = this;
    }

    protected override void OnDestroyed()
    {
        if (instance == this) instance = null;
        ManagerService.OnManagerReRender -= OnManagerReRender;
        BoosterService.OnBoostersUpdated -= BootBooster;
        AbholerService.OnAbholersUpdated -= OnAbholerUpdated;
    }

    /// <summary>Once for each world, when its fields are placed.</summary>
    public void Init()
    {
        ManagerService.PatchManagerOfCollector();
        BoostResearchService.PatchCollectorCount();
        ManagerService.OnManagerReRender += OnManagerReRender;
        BoosterService.OnBoostersUpdated += BootBooster;
        AbholerService.OnAbholersUpdated += OnAbholerUpdated;
        AbholerService.PatchAbholer();
        Data.collectorBoosterFactor = 1;
        StoreValues(0);
        SetNextBoosterLevel();
        for (var id = 0; id < BoostResearchService.GetCollectorCount(); id++) CreateCollector(id, isNew: false);
        if (Data.hasCollectorManager) QuestService.UnlockCooldown(Quest.QuestType.Collector);
        ShowManager();
        OnAbholerUpdated();
        BootBooster();
        News.EconomyChanged();
    }

    private void CreateCollector(int id, bool isNew)
    {
        var collector = new Collector { collectorManager = this, id = id };
        var item = collector.Build();
        item.Position = TopOf(id);
        collectorList.Add(collector);
        _road.Add(item);
        if (isNew) collector.FadeIn();
    }

    /// <summary>Research brought another collector, or only what they carry may have changed.</summary>
    public void UpdateCollectorList(bool add)
    {
        if (add)
        {
            CreateCollector(collectorList.Count, isNew: true);
            Data.collectorCount++;
        }
        if (TrommlerDataService.IsTrommlerWorking(1)) OnTrommlerBoostEnabled();
        News.EconomyChanged();
    }

    /// <summary>Hires the manager. Who calls it has him paid.</summary>
    public void StartManager()
    {
        if (Data.hasCollectorManager) return;
        Data.hasCollectorManager = true;
        QuestService.UnlockCooldown(Quest.QuestType.Collector);
        ShowHired();
        booster.SetBoosterState(CountdownButton.BoosterState.available);
        if (Data.turorialState == WorldData.TurorialState.activateCollectManager) Tutorial.SetNextState();
        DataService.setManagerPrice(FormulaService.GetFieldPreisStart(1), true);
        foreach (var collector in collectorList) collector.SetOff();
        UI.ShowIdleCashHolder();
    }

    /// <summary>Another collector card is in use.</summary>
    private void OnAbholerUpdated()
    {
        if (AbholerService.GetAbholer() is { } card && AbholerService.GetAbholerDefinition(card.AbholerDefinitionID) is { } definition)
            BaseSpeed = definition.WalkSpeedPerSecond;
        foreach (var collector in collectorList) collector.ShowCard();
    }

    public void OnTrommlerBoostEnabled() => ShowDrumming(true);

    public void OnTrommlerBoostDisabled() => ShowDrumming(false);

    private void ShowDrumming(bool isDrumming)
    {
        foreach (var collector in collectorList) collector.BoostedEffect.Active = isDrumming;
    }
}

public sealed partial class Session
{
    internal CollectorManager? CollectorManager;
}
