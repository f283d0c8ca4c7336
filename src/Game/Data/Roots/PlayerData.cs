using System.Text.Json.Serialization;

namespace Brimvale.DTO;

/// <summary>All that one kingdom's save holds: what the player's kingdoms share, and the kingdom's world.</summary>
public sealed class PlayerData
{
    public BoosterPlayerDataCollection BoosterPlayerDataCollection { get; set; } = null!;
    public ParcelInfoCollection ParcelInfoCollection { get; set; } = null!;
    public ManagerInfoCollection ManagerInfoCollection { get; set; } = null!;
    public AbholerInfoCollection AbholerInfoCollection { get; set; } = null!;
    public ParcelConstructionCollection ParcelConstructionCollection { get; set; } = null!;
    public HelpToolTipsPlayerDataCollection HelpToolTipsPlayerDataCollection { get; set; } = null!;

    /// <summary>Time played with the game in front.</summary>
    public SerializableTimespan ActiveGameTime { get; set; } = null!;

    /// <summary>Time away from the game.</summary>
    public SerializableTimespan IdleGameTime { get; set; } = null!;

    public SerializableDatetime? FocusLostTime { get; set; }

    /// <summary>Start of the present session.</summary>
    public SerializableDatetime? StartGameTime { get; set; }

    public LocalPushPlayerDataCollection LocalPushPlayerDataCollection { get; set; } = null!;
    public GameData GameData { get; set; } = null!;
    public PlayerWorldCollection PlayerWorldCollection { get; set; } = null!;
    public GameSettingsData GameSettingsData { get; set; } = null!;
    public bool IsSingleFileVersion { get; set; }
    public BoostResearchDataCollection BoostResearchDataCollection { get; set; } = null!;
    public LoginDataCollection LoginDataCollection { get; set; } = null!;

    /// <summary>The game version that last patched this save.</summary>
    public SerializableVersion Version { get; set; }

    /// <summary>The kingdom whose world was last created in this save.</summary>
    public int CurrentWorldId { get; set; }

    public OrksPlayerCollection OrksPlayerCollection { get; set; } = null!;
    public BossPlayerData BossPlayerData { get; set; } = null!;
    public PrestigeDataCollection PrestigeDataCollection { get; set; } = null!;
    public bool IsTutorialDone { get; set; }
    public bool HasSeenPrincessDialogOpen { get; set; }
    public bool HasCollectedNewPrestigeReward { get; set; }
    public bool HasSeenPrestigeAlert { get; set; }

    /// <summary>The currency that all kingdoms share.</summary>
    public BigInteger Crowns { get; set; }

    /// <summary>Crowns and boosters travel with the player. In older versions each festival had its own.</summary>
    public bool HasOnePurse { get; set; }

    public List<FestivalPurse> FestivalPurses { get; set; } = [];

    public ThiefData ThiefData { get; set; } = null!;
    public bool HasFirstReward { get; set; }

    /// <summary>Friends who accepted an invitation.</summary>
    public int Invites { get; set; }

    public int AmountBugReports { get; set; }
    public int DevBugReports { get; set; }

    /// <summary>The kingdom that this save belongs to; -1 until it is known.</summary>
    public int KingdomId { get; set; } = -1;

    public int PrestigeIndex { get; set; }

    /// <summary>How often the player has begun the whole journey anew.</summary>
    [JsonIgnore(Condition = JsonIgnoreCondition.WhenWritingDefault)]
    public int Journeys { get; set; }

    /// <summary>The live event that this kingdom belongs to; a regular kingdom has none.</summary>
    public EventConfig? EventConfig { get; set; }

    /// <summary>The next golden chest surely pays diamonds.</summary>
    public bool IsFirstBalloonReward { get; set; }

    [JsonIgnore]
    public bool IsEventGameFile => EventConfig != null;

    [JsonIgnore]
    public PlayerWorldData CurrentWorld => PlayerWorldCollection.PlayerWorldDatas[0];

    /// <summary>
    /// Which of two saves the player would miss more: a later journey, then a later kingdom, then the one that was played for longer. Time
    /// says nothing in a live event, for who joins it brings along his own: there the best income does.
    /// </summary>
    public bool IsFurtherThan(PlayerData other) => Progress.CompareTo(other.Progress) > 0;

    private (int, int, double, TimeSpan) Progress =>
        (Journeys, IsEventGameFile ? -1 : KingdomId, IsEventGameFile ? CurrentWorld.simlpeIdleCashMax : 0, ActiveGameTime);

    /// <summary>Gives a save of an older version the records that it lacks.</summary>
    public void Boot()
    {
        BoosterPlayerDataCollection ??= new() { Boosters = [] };
        ParcelInfoCollection ??= new() { ParcelInfos = [] };
        ManagerInfoCollection ??= new() { ManagerInfos = [] };
        AbholerInfoCollection ??= new() { AbholerInfos = [] };
        ParcelConstructionCollection ??= new() { ParcelConstruction = [] };
        HelpToolTipsPlayerDataCollection ??= new() { PlayerDataToolTips = [] };
        LocalPushPlayerDataCollection ??= new() { LocalPushPlayerDatas = [] };
        BoostResearchDataCollection ??= new() { BoostResearchDatas = [] };
        LoginDataCollection ??= new() { LoginDatas = [] };
        OrksPlayerCollection ??= new() { OrkPlayerData = [] };
        PrestigeDataCollection ??= new() { PrestigeDatas = [] };
        BossPlayerData ??= new();
        ThiefData ??= new();
        ActiveGameTime ??= TimeSpan.Zero;
        IdleGameTime ??= TimeSpan.Zero;
    }

    /// <summary>Fits the save to the present catalogues.</summary>
    public void Patch(GameConfig config)
    {
        ParcelInfoCollection.Patch(config.ParcelDefinitionCollection);
        ManagerInfoCollection.Patch(config.ManagerDefinitionCollection);
        AbholerInfoCollection.Patch(config.AbholerDefinitionCollection);
        LoginDataCollection.Patch(config);
        BoostResearchDataCollection.Patch(config.BoostResearchCollectionConfig);
        CurrentWorld.Battlefield.Patch();
        PrestigeDataCollection.Patch(config.GameVersion, config.PrestigeConfigCollection, CurrentWorldId);
        BoosterPlayerDataCollection.Patch(config.GameVersion);
    }
}
