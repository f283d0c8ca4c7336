namespace Brimvale.DTO;

/// <summary>The battlefield of a kingdom.</summary>
public sealed class BattleData
{
    public enum BattleState
    {
        inactive,
        activated,
        available,
        prepareFight,
        fight,
        pause,
        finish,
    }

    public BattleState battleState { get; set; }
    /// <summary>The tap weapon first, then the knights in the order of their ids.</summary>
    public List<KnightData>? knights { get; set; }
    public WeaponData? Weapon { get; set; }
    public int parcelFightId { get; set; }
    public int totalFightCount { get; set; }
    public int fightCount { get; set; }
    public int attackWaveCount { get; set; }
    /// <summary>Boss fights lost since the last victory.</summary>
    public int totalLossesBoss { get; set; }
    public double defense { get; set; }
    public double currentDefense { get; set; }
    public double attack { get; set; }
    public double currentAttackWaveLength { get; set; }
    public double totalDefense { get; set; }
    public double fingerAttack { get; set; }
    public float progressPercent { get; set; }
    public float fightDuration { get; set; }
    public float cooldownTime { get; set; }
    public bool activated { get; set; }
    /// <summary>Of the present wave.</summary>
    public int DefeatedOrks { get; set; }
    /// <summary>From the first knight hired.</summary>
    public bool IsUnlocked { get; set; }
    /// <summary>Chests that orks lost and nobody has picked up, the oldest first.</summary>
    public List<ChestSkin>? LostChests { get; set; }

    /// <summary>A deep copy for a new kingdom: no ork is beaten there yet, and the battlefield is locked.</summary>
    public BattleData Clone()
    {
        var clone = (BattleData)MemberwiseClone();
        clone.knights = knights?.ConvertAll(knight => knight.Clone());
        clone.Weapon = Weapon?.Clone();
        clone.DefeatedOrks = 0;
        clone.LostChests = null;
        clone.IsUnlocked = false;
        return clone;
    }

    public void Patch() => IsUnlocked = battleState != BattleState.inactive;
}

/// <summary>The weapon that a tap on the battlefield swings.</summary>
public sealed class WeaponData
{
    public enum Type
    {
        sword,
    }

    public enum State
    {
        inactive,
        startFight,
        active,
        pause,
        freeze,
    }

    public Type type { get; set; }
    public State state { get; set; }
    public int orkCount { get; set; }

    public WeaponData Clone() => (WeaponData)MemberwiseClone();
}
