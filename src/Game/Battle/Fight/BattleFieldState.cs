namespace Brimvale.Entities;

/// <summary>The fight at one moment. Everybody gets a copy.</summary>
public struct BattleFieldState
{
    /// <summary>Damage a second of the hired knights.</summary>
    public double DPS { get; set; }

    /// <summary>Seconds since the frame before.</summary>
    public float Tick { get; set; }

    /// <summary>Enemies of this step: the orks of the field, or the one boss.</summary>
    public int TotalAmount { get; set; }

    /// <summary>Orks not yet beaten; 0 for a boss.</summary>
    public int RestAmount { get; set; }

    public int DefeatedAmount { get; set; }

    public double TotalHP { get; set; }

    public double RestTotalHP { get; set; }

    public bool IsBossFight { get; set; }

    public bool IsFightRuning { get; set; }

    public double WeaponDPS { get; set; }

    public double WizardDPS { get; set; }

    public double DruidDPS { get; set; }

    /// <summary>Seconds to beat the boss.</summary>
    public double TotalBossTime { get; set; }

    public double RestBossTime { get; set; }

    /// <summary>How much faster than usual the orks walk.</summary>
    public float OrkSpeed { get; set; }

    /// <summary>Rows that share the damage; known only to the orks' own copy.</summary>
    public int UnlockedRows { get; set; }

    public readonly double SpecialFighterDPS => WizardDPS + DruidDPS;

    public readonly double FinalDPS => DPS + WeaponDPS + WizardDPS + DruidDPS;

    public readonly double DPSTickPerRow => FinalDPS * Tick / UnlockedRows;

    public readonly double SingleOrkHP => TotalHP / TotalAmount;

    public readonly double KnightDPS => DPS;

    public readonly double KnightAndWeaponDPS => DPS + WeaponDPS;

    public readonly double BossDPSNeeded => TotalHP / TotalBossTime;

    public readonly double BattleDurationInSec => RestTotalHP / FinalDPS;
}
