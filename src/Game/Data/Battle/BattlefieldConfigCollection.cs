namespace Brimvale.DTO;

/// <summary>How strong the enemies of each field are. Every kingdom fights the same battles.</summary>
public sealed class BattlefieldConfigCollection
{
    public float DPSCost { get; set; }
    /// <summary>The time to beat a boss.</summary>
    public SerializableTimespan? BossFightDuration { get; set; }
    public BattleFieldStartInfo BattlefieldStartInfo { get; set; } = null!;
    public List<BattleFieldIncreaseInfo> BattlefieldIncreaseValues { get; set; } = null!;

    public BattleFieldIncreaseInfo? GetBattleField(int id) => BattlefieldIncreaseValues.Find(row => row.ParcelId == id);

    /// <summary>The battle for a field.</summary>
    public BattlefieldFightConfig Get(int parcelId)
    {
        var row = GetBattleField(parcelId)
            ?? throw new ArgumentOutOfRangeException(nameof(parcelId), parcelId, "No battle is set up for this field.");
        return new(parcelId, GetOrksHP(parcelId), GetBossHP(parcelId), row.OrksAmount);
    }

    public double GetOrksHP(int parcelId) => Grow(BattlefieldStartInfo.OrksHP, parcelId, row => row.OrksHPIncrease);

    public double GetBossHP(int parcelId) => Grow(BattlefieldStartInfo.BossHP, parcelId, row => row.BossHPIncrease);

    /// <summary>The first field fights the start value; the second already meets the factors of two rows.</summary>
    private double Grow(double start, int parcelId, Func<BattleFieldIncreaseInfo, float> increase)
    {
        var hp = start;
        for (var row = 0; parcelId > 0 && row <= parcelId && row < BattlefieldIncreaseValues.Count; row++) hp *= increase(BattlefieldIncreaseValues[row]);
        return hp;
    }
}

public sealed class BattleFieldStartInfo
{
    public double BossHP { get; set; }
    public double OrksHP { get; set; }
}

public sealed class BattleFieldIncreaseInfo
{
    public int ParcelId { get; set; }
    public float BossHPIncrease { get; set; }
    public float OrksHPIncrease { get; set; }
    public int OrksAmount { get; set; }
}

public readonly record struct BattlefieldFightConfig(int ParcelId, double OrksTotalHP, double BossTotalHP, int AmountOrks)
{
    public double SingleOrkHP => OrksTotalHP / AmountOrks;
}
