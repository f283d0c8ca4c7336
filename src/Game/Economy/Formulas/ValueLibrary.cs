namespace Brimvale;

/// <summary>
/// The numbers that tune the running world. Designers set them in <c>content/balance/ValueLibrary.json</c>; what isn't there
/// keeps the value below.
/// </summary>
public sealed partial class ValueLibrary : Component
{
    /// <summary>Of the played kingdom.</summary>
    public static ValueLibrary? Instance => Session.Current.Values = Session.Current.Values.Live() ?? Runtime.Current.Scenes.Find<ValueLibrary>();

    // Walking and working
    public float BaseSpeed { get; set; } = 1;
    public float GlobalSpeedFactor { get; set; } = 1;
    public float GlobalWorkFactor { get; set; } = 1;
    public float GlobalSpeed => BaseSpeed * GlobalSpeedFactor;

    /// <summary>Seconds that a new field stays locked.</summary>
    public float factoryLockTime { get; set; } = 10;

    // Away from the game
    /// <summary>The part of the income that goes on.</summary>
    public float idleCashMultiplier { get; set; }

    /// <summary>Diamonds that multiply the gold.</summary>
    public int WelcomeDiamondPrice { get; set; }

    // Helpers and their boosts; times in seconds, prices in diamonds
    public int IdleCashBoosterSupercashPrice { get; set; }
    public int collectorBoosterTime { get; set; }

    /// <summary>Seconds that a thief waits, from and to.</summary>
    public Vector2 ThiefCooldownTimeRange { get; set; }

    // The mega booster
    /// <summary>Seconds that fill the bar.</summary>
    public int globalBoosterMaxTime { get; set; }

    /// <summary>Multiplies the income while the player is away; while he plays, the booster's own power does.</summary>
    public int globalBoosterMultiplier { get; set; }

    /// <summary>Multiplies what collectors carry.</summary>
    public int globalBoosterFactor { get; set; } = 1;

    // Raised by what the player bought for good
    public float permanentSpeedBoosterFactor { get; set; } = 1;
    public float permanentDPSBoosterFactor { get; set; } = 1;
    public float permanentCapacityBoosterFactor { get; set; } = 1;
    public float permanentWelcomeBoosterFactor { get; set; } = 1;
    public float permanentJokerFrequencyBoosterFactor { get; set; } = 1;
    public float permanentBallonFrequencyBoosterFactor { get; set; } = 1;

    // Prices in gold

    /// <summary>Of the kingdom's income, for a card of a field or the collectors.</summary>
    public double CardPriceSeconds { get; set; }

    /// <summary>Of the manager after that of the first field; from then on they follow the fields' prices.</summary>
    public double SecondManagerPrice { get; set; }

    // The battle
    public float fightDuration { get; set; }

    /// <summary>The whole countdown of a knight's skill.</summary>
    public int skillCountdownTime { get; set; }

    /// <summary>Diamonds that end the countdown at its start.</summary>
    public int SkillSkipPrice { get; set; }

    /// <summary>Multiplies the curve of the skills' costs.</summary>
    public int SkillPriceFactor { get; set; }

    /// <summary>Gold for a blow of the tap weapon, as a part of its strength.</summary>
    public float SwordDamageGoldRatio { get; set; }

    public int druidSupercashPrice { get; set; } = 20;
    public int wizardSupercashPrice { get; set; } = 20;
    public int druidStartParcelID { get; set; } = 2;
    public int wizardStartParcelID { get; set; } = 2;

    // The lie of the land, in units
    public float gridHeight { get; set; } = 0.96f;
    public float rowHeight { get; set; } = 5.76f;
    public float firstParcelPos { get; set; } = 5.17f;

    /// <summary>A river runs after so many fields.</summary>
    public int parcelPartLen { get; set; } = 3;

    /// <summary>The kinds of the fields that a world can hold.</summary>
    public List<string> slotList { get; set; } =
    [
        "wheat", "wheat", "wheat", "sheeps", "sheeps", "sheeps", "forrest", "forrest", "forrest",
        "stone", "stone", "stone", "pond", "pond", "pond", "gold", "gold", "gold",
    ];

    /// <summary>With the designers' numbers.</summary>
    public static ValueLibrary Read() => new BalanceFolder(ContentFolder.File("balance")).Read<ValueLibrary>(nameof(ValueLibrary));

    public static SceneObject Build() => new(nameof(ValueLibrary), Read());
}

public sealed partial class Session
{
    internal ValueLibrary? Values;
}
