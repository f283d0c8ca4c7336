namespace Brimvale.DTO;

/// <summary>The whole balance of the game; only remote balancing changes it after the start.</summary>
public sealed class GameConfig
{
    public SerializableVersion GameVersion { get; set; }

    /// <summary>The gold that every world starts with.</summary>
    public int StartCoins { get; set; }

    public JokerConfig Joker { get; set; } = null!;
    public BallonConfig Ballon { get; set; } = null!;
    public TrommlerConfigCollection TrommlerConfigCollection { get; set; } = null!;
    public AutoTapperConfig Autotapper { get; set; } = null!;
    public AchievementsCollectionConfig AchievementsCollection { get; set; } = null!;
    public WorldCollection WorldCollection { get; set; } = null!;
    public KnightsCollection KnightsCollection { get; set; } = null!;
    public BoosterCollection BoosterCollection { get; set; } = null!;
    public PopupCollection PopupCollection { get; set; } = null!;
    public ParcelDefinitionCollection ParcelDefinitionCollection { get; set; } = null!;
    public ManagerDefinitionCollection ManagerDefinitionCollection { get; set; } = null!;
    public AbholerDefinitionCollection AbholerDefinitionCollection { get; set; } = null!;
    public DeveloperTools DeveloperTools { get; set; } = null!;
    public FormulaCollection FormulaCollection { get; set; } = null!;
    public LocalPushNotificationCollection LocalPushNotificationCollection { get; set; } = null!;
    public ParcelWorkerCollection ParcelWorkerCollection { get; set; } = null!;
    public HelpToolTipsCollection HelpToolTipsCollection { get; set; } = null!;
    public BattlefieldConfigCollection BattlefieldConfigCollection { get; set; } = null!;
    public GameSimulationCollection GameSimulation { get; set; } = null!;
    public SaveGameCollection SaveGameCollection { get; set; } = null!;
    public BoostResearchCollectionConfig BoostResearchCollectionConfig { get; set; } = null!;
    public OrksCollection OrksCollection { get; set; } = null!;
    public BossCollection BossCollection { get; set; } = null!;
    public PrestigeConfigCollection PrestigeConfigCollection { get; set; } = null!;
    public MagusConfigCollection MagusConfigCollection { get; set; } = null!;
    public PrisonConfig PrisonConfig { get; set; } = null!;
    public QuestConfig QuestConfig { get; set; } = null!;
    public RewardConfig RewardConfig { get; set; } = null!;
}
