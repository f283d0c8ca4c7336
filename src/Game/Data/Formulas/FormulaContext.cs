namespace Brimvale.DTO;

/// <summary>
/// The variables of the designers' formulas. The balance sets the constants; each computation works on a copy, in which it puts
/// the values of one field, one knight or the collectors. A level is the one whose price or gain is asked for.
/// </summary>
public struct FormulaContext
{
    // Fields
    public int FeldId { get; set; }
    public int FeldLevel { get; set; }

    /// <summary>How often 25 levels are full.</summary>
    public int Feld25Schritt { get; set; }

    public double FeldPrice { get; set; }
    public double FeldCapacity { get; set; }
    public double FeldPriceIncrease { get; set; }
    public double FeldCapacityIncrease { get; set; }
    public float FeldCapacityUpgradeIncrease { get; set; }
    public double ParcelCapacityStart { get; set; }
    public double ParcelPriceStart { get; set; }
    public double ParcelProductivity { get; set; }

    // Collectors
    public int AbholerLevel { get; set; }
    public int AbholerAnzahl { get; set; }

    /// <summary>1 at every 25th level, else 0.</summary>
    public int Abholer25Schritt { get; set; }

    public double AbholerCapacity { get; set; }
    public double AbholerPrice { get; set; }
    public double AbholerLoadSpeed { get; set; }
    public double AbholerCapacityStart { get; set; }
    public float AbholerLoadSpeedStart { get; set; }
    public double AbholerPriceStart { get; set; }
    public float AbholerCapacityIncrease { get; set; }
    public float AbholerLoadSpeedIncrease { get; set; }
    public float AbholerPriceIncrease { get; set; }
    public float AbholerCapacityUpgradeIncrease { get; set; }
    public float AbholerCapacityExtraIncrease { get; set; }
    public int AbholerCapacityExtraIncreaseUntilLevel { get; set; }

    // Knights
    public int KnightId { get; set; }
    public int KnightLevel { get; set; }

    /// <summary>1 at every 25th level, else 0.</summary>
    public int Knight25Step { get; set; }

    public double KnightPrice { get; set; }
    public double KnightDPS { get; set; }
    public double KnightPriceIncrease { get; set; }
    public double KnightDPSIncrease { get; set; }
    public float KnightDPSUpgradeIncrease { get; set; }
    public double KnightDPSStart { get; set; }
    public double KnightPriceStart { get; set; }

    // Battlefield
    public int BattleFieldLevel { get; set; }
    public double BattleFieldTotalOrksHP { get; set; }
    public float BattleFieldOrksHPIncrease { get; set; }
    public float BattleFieldTotalOrksStartHP { get; set; }
    public float BattleFieldBossHPMultiplicator { get; set; }

    // Workers
    public double WorkerWalkTime { get; set; }
    public double WorkerLoadSpeed { get; set; }
    public double WorkerLoadSpeedStart { get; set; }
    public double WorkerLoadSpeedIncrease { get; set; }
}
