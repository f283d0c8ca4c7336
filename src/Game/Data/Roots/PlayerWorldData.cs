namespace Brimvale.DTO;

/// <summary>The saved state of a kingdom's world.</summary>
public sealed class PlayerWorldData
{
    /// <summary>Every world made in play has 0.</summary>
    public int ID { get; set; }

    /// <summary>Gold.</summary>
    public BigInteger bankBalance { get; set; }

    /// <summary>Diamonds.</summary>
    public BigInteger superCash { get; set; }

    /// <summary>The height of the wall at the world's edge, which victories push back.</summary>
    public float obstaclePosition { get; set; }

    /// <summary>Videos watched since <see cref="adSessionDate"/>, for a day.</summary>
    public int AdCount { get; set; }

    public bool AdSend5 { get; set; }
    public bool AdSend10 { get; set; }
    public bool AdSend20 { get; set; }
    public SerializableDatetime? adSessionDate { get; set; }

    /// <summary>The last moment that the world was in play.</summary>
    public DateTime lastSessionDate { get; set; }

    /// <summary>The last moment that the battle was in play.</summary>
    public DateTime lastFightSessionDate { get; set; }

    /// <summary>Time away that the waiting reward pays for; missing while none waits.</summary>
    public TimeSpan? welcomeBackBonus { get; set; }

    /// <summary>The seconds of plain income that <see cref="welcomeBackBonus"/> is worth, with the boosters that ran then.</summary>
    public double welcomeBackSeconds { get; set; }

    public int WelcomeBackFactor { get; set; }
    public double lastGlobalBoosterTime { get; set; }

    /// <summary>Of the mega booster.</summary>
    public double globalBoosterTime { get; set; }

    public int globalBoosterFactor { get; set; }
    public int permanentBoosterFactor { get; set; }
    public bool hasCollectorManager { get; set; }
    public bool hasSeenOutro { get; set; }

    /// <summary>The happy end is earned, whether the player has seen it or not.</summary>
    public bool HasBeatenLastBoss { get; set; }

    public int collectorCount { get; set; }
    public MagusDataCollection MagusDataCollection { get; set; } = null!;
    public BattleData Battlefield { get; set; } = null!;
    public QuestDataCollection QuestDataCollection { get; set; } = null!;
    public WorldData.TurorialState turorialState { get; set; }
    public ParcelDataCollection ParcelDataCollection { get; set; } = null!;
    public double managerPrice { get; set; }
    public double parcelPrice { get; set; }
    public double idleCash { get; set; }

    /// <summary>Idle income a second, by which rewards and helpers are measured.</summary>
    public double simlpeIdleCash { get; set; }

    /// <summary>The best so far: the way to the next kingdom.</summary>
    public double simlpeIdleCashMax { get; set; }

    public TimeSpan AverageCollectorTime { get; set; }

    /// <summary>Field 0, the same record as in the list while the world is shown.</summary>
    public ParcelData? firstParcelData { get; set; }

    /// <summary>Trees cleared in the forest.</summary>
    public int deletedTrees { get; set; }

    public int collectorLevelCount { get; set; }
    public double collectorLevelPrice { get; set; }
    public double collectorCapacity { get; set; }
    public double collectorWalkingSpeed { get; set; }
    public double collectorLoadingSpeed { get; set; }
    public float collectorBoosterFactor { get; set; }

    /// <summary>Set by a drummer.</summary>
    public float collectorCapacityBoosterFactor { get; set; }

    /// <summary>Start of the collector manager's boost or cool-down.</summary>
    public SerializableDatetime? CollectorBoostStart { get; set; }

    /// <summary>Level of the last milestone.</summary>
    public int lastCollectorLevel { get; set; }

    /// <summary>Level of the next milestone.</summary>
    public int nextCollectorLevel { get; set; }

    public bool speedBooster { get; set; }
    public bool dpsBooster { get; set; }
    public bool CollectorSpeedBoosterUsedOnce { get; set; }
    public bool AnyParcelSpeedBoosterUsedOnce { get; set; }
    public bool globalBoosterClicked { get; set; }
    public bool casernClicked { get; set; }
    public bool firstSkillClicked { get; set; }
    public bool firstMapClicked { get; set; }
    public bool firstShopClicked { get; set; }
    public bool wizardClicked { get; set; }
    public bool druidClicked { get; set; }
    public bool skipIntro { get; set; }
    public bool ManagerUpgradeOpened { get; set; }
    public bool ParcelUpgradeOpened { get; set; }
    public bool CollectorUpgradeOpened { get; set; }
    public bool HasSeenMegaBooster { get; set; }
    public JokerPlayerData JokerPlayerData { get; set; } = null!;
    public BallonPlayerData BallonPlayerData { get; set; } = null!;
    public AutoTapperPlayerData AutoTapperPlayerData { get; set; } = null!;

    /// <summary>Drummers.</summary>
    public List<TrommlerPlayerData> Trommler { get; set; } = null!;

    public int InvitedFriends { get; set; }

    /// <summary>Paid for or found, but not opened yet.</summary>
    public List<UnopenedChest>? UnopenedChests { get; set; }

    /// <summary>The fighter on the right.</summary>
    public MagusData? druidData => MagusDataCollection?.Get(MagusData.Type.right);

    /// <summary>The fighter on the left.</summary>
    public MagusData? wizardData => MagusDataCollection?.Get(MagusData.Type.left);

    public static PlayerWorldData Create(int id) => new()
    {
        ID = id,
        MagusDataCollection = new() { MagusDatas = [] },
        Battlefield = new(),
        QuestDataCollection = new(),
        ParcelDataCollection = new() { ParcelDatas = [] },
        firstParcelData = new(),
        JokerPlayerData = new(),
        BallonPlayerData = new(),
        AutoTapperPlayerData = new(),
        Trommler = [],
    };

    /// <summary>A new kingdom's world, begun now, after this template.</summary>
    public PlayerWorldData CreateNew(int startCoins)
    {
        var world = Clone();
        world.ID = 0;
        world.turorialState = WorldData.TurorialState.KingWakeUp;
        world.lastSessionDate = world.lastFightSessionDate = TimeService.Current.UTCTime;
        world.bankBalance = startCoins;
        world.simlpeIdleCash = world.simlpeIdleCashMax = 0;
        return world;
    }

    public PlayerWorldData Clone()
    {
        var copy = (PlayerWorldData)MemberwiseClone();
        copy.MagusDataCollection = MagusDataCollection.Clone();
        copy.Battlefield = Battlefield.Clone();
        copy.ParcelDataCollection = ParcelDataCollection.Clone();
        copy.QuestDataCollection = QuestDataCollection.Clone();
        copy.JokerPlayerData = JokerPlayerData.Clone();
        copy.BallonPlayerData = BallonPlayerData.Clone();
        copy.AutoTapperPlayerData = AutoTapperPlayerData.Clone();
        copy.Trommler = Trommler.ConvertAll(drummer => drummer.Clone());
        copy.UnopenedChests = UnopenedChests?.ToList();
        copy.firstParcelData = firstParcelData?.Clone();
        copy.adSessionDate = adSessionDate?.Copy();
        copy.CollectorBoostStart = CollectorBoostStart?.Copy();
        return copy;
    }
}
