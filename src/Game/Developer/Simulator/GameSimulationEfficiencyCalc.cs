namespace Brimvale.Developer;

/// <summary>
/// Plays one kingdom by its formulas alone, a second a step: buys whatever costs least, earns, and fights for the next field. Says how
/// long a player of that kind needs, and where he waits. Runs in a session of its own, so that a game may go on beside it.
/// </summary>
public sealed partial class GameSimulationEfficiencyCalc(IGameDTO content)
{
    public const int Fields = 18;

    private const int Knights = 11;
    private const int BossSeconds = 30;

    private readonly List<CSVEfficiencyData> _output = [];
    private readonly List<int> _unseenFields = [.. Enumerable.Range(0, Fields)];
    private readonly SimulatorSettings _settings = content.GameConfig.ToDTO().GameSimulation.Simulator;
    private double _seconds;
    private double _lastActionTime;
    private double _largestWaitTime;
    private double _cash;
    private bool _hasBoughtKnight;
    private volatile bool _isOver;
    private (double Price, Action<CSVEfficiencyData> Buy)? _next;

    /// <summary>The rows, the summary first.</summary>
    public IReadOnlyList<CSVEfficiencyData> Output => _output;

    public double Seconds => _seconds;

    /// <summary>Told now and then: the field that is fought for, and the part of the way, from 0 to 1.</summary>
    public Action<int, double>? Progress { get; init; }

    /// <summary>Takes a save when a new field is bought: its name and its text.</summary>
    public Action<string, string>? SaveCreated { get; init; }

    private static PlayerWorldData World => DataService.data;

    private static List<ParcelData> Land => World.ParcelDataCollection.ParcelDatas;

    private static List<KnightData> Army => World.Battlefield.knights!;

    /// <summary>Until a field is bought.</summary>
    public GameSimulationEfficiencyCalc ExecuteTillParcel(int id) => ExecuteSimulation(double.MaxValue, row => row.Action.StartsWith(Texts.Field, StringComparison.Ordinal) && row.ParcelID == id, id);

    public GameSimulationEfficiencyCalc ExecuteSimulationForRunSeconds(double? seconds = null) => ExecuteSimulation(seconds ?? _settings.RunSeconds, static _ => false, Fields - 1);

    public GameSimulationEfficiencyCalc RunTillLastBossIsDead() => ExecuteSimulation(double.MaxValue, _ => _field >= _settings.SimulateBossFightTill, _settings.SimulateBossFightTill);

    public GameSimulationEfficiencyCalc RunSimpleIdleCash(double? target = null)
    {
        _incomeTarget = target ?? _settings.RunTillSimpleIdleCash;
        return ExecuteSimulation(double.MaxValue, static _ => false, Fields - 1);
    }

    /// <summary>Ends a run before its time, from any thread; what was noted stays.</summary>
    public void Stop() => _isOver = true;

    public string Write() => CsvExport.Write(_output);

    private GameSimulationEfficiencyCalc ExecuteSimulation(double steps, Predicate<CSVEfficiencyData> isEnd, int lastField) => Session.Apart(() =>
    {
        Begin();
        for (var step = 0.0; step < steps && !_isOver; step++)
        {
            if (step % 1000 == 0) Progress?.Invoke(_field, steps < double.MaxValue ? step / steps : Math.Min(1, _field / (double)Math.Max(1, lastField)));
            if (isEnd(Tick())) break;
        }
        _output.Insert(0, new()
        {
            Summary_TotalNeededTime = CSVEfficiencyData.Time(_seconds), Summary_LargestWaitTime = CSVEfficiencyData.Time(_largestWaitTime),
            Summary_LastCash = _cash.ToString(System.Globalization.CultureInfo.InvariantCulture), Prestige = _settings.PrestigeFactor,
        });
        return this;
    });

    private void Begin()
    {
        var player = content.TemplatePlayerData.ToDTO();
        player.Boot();
        GameDataService.Open(content, content.GameConfig.ToDTO(), player);
        DataService.data = GameDataService.CreateNewWorld(0, 0);
        FormulaService.Init();
        World.Battlefield.knights = [.. Enumerable.Range(0, Knights).Select(id => new KnightData { id = id, levelCount = 2, skills = [] })];
        // The roster may be longer than the table of formulas.
        Army.RemoveAll(static knight => GameDataService.GameConfig.FormulaCollection.FormulaExtensions.GetKnight(knight.id) == null);
        foreach (var knight in Army) (knight.currentPrice, knight.attack) = (FormulaService.GetKnightPrice(knight, 0), FormulaService.GetKnightDPS(knight, 0));
        Land.Clear();
        for (var id = 0; id < Fields; id++)
        {
            var field = new ParcelData { id = id, levelCount = 1, parcelState = id == 0 ? ParcelData.ParcelState.active : ParcelData.ParcelState.locked };
            (field.levelPrice, field.yield) = (FormulaService.GetFieldPreis(field, 0), FormulaService.GetFieldErtrag(field, 0));
            Land.Add(field);
        }
        (World.collectorLevelCount, World.collectorCount) = (2, 1);
        (World.collectorLevelPrice, World.collectorCapacity) = (FormulaService.GetAbholerPreis(0), FormulaService.GetAbholerKapazitaet(0));
        if (!_settings.UnlockAllResearchFormBeginning) return;
        foreach (var item in BoostResearchService.GetAllResearch().ResearchConfigs)
            foreach (var tier in item.Tiers) player.BoostResearchDataCollection.Create(item.ItemID, tier.TierIndex, tier.IsEpic).Value = tier.AmountClicks;
    }

    /// <summary>One second: at most one purchase, of whatever costs least, and a second of the fight.</summary>
    private CSVEfficiencyData Tick()
    {
        var row = new CSVEfficiencyData
        {
            IterationNumber = _seconds,
            Second = CSVEfficiencyData.Time(_seconds),
            AbholerLevel = World.collectorLevelCount - 2,
            IdleCash = _income ??= CalculateIdleCash(),
            Prestige = _settings.PrestigeFactor,
        };
        var isRecorded = row.IdleCash >= _incomeTarget;
        if (isRecorded)
        {
            row.Action = Texts.End;
            _isOver = true;
        }
        isRecorded |= BuyCheapest(row);
        if (_hasBoughtKnight) isRecorded |= Fight(row);
        if (isRecorded || _settings.ExportEmptyActions) Record(row);
        _seconds++;
        _cash += _income ??= CalculateIdleCash();
        row.Cash = _cash;
        return row;
    }

    private void Record(CSVEfficiencyData row)
    {
        var gap = _seconds - _lastActionTime;
        row.ActionTimeDelta = CSVEfficiencyData.Time(gap);
        _lastActionTime = _seconds;
        _largestWaitTime = Math.Max(_largestWaitTime, gap);
        _output.Add(row);
    }

    private static class Texts
    {
        public const string End = "Simple Idle Cash End";
        public const string Field = "Parcel Upgrade";
        public const string Knight = "Knight Upgrade";
        public const string Research = "Research";
        public const string Collector = "Abholer Upgrade";
        public const string Boss = "Boss Fight";
        public const string Victory = "Boss Dead";
    }
}
