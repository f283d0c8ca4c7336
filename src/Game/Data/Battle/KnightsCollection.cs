namespace Brimvale.DTO;

/// <summary>All who fight for the kingdom: knights and special fighters.</summary>
public sealed class KnightsCollection
{
    public List<KnightConfig> Knights { get; set; } = null!;
    /// <summary>A claimed skill multiplies the knight's damage by this.</summary>
    public float SkillUpgradeFactor { get; set; }
    /// <summary>How much faster research makes the knights swing.</summary>
    public float MaxAnimationFightValue { get; set; }
    /// <summary>The most levels that one offer sells at once.</summary>
    public float MaxLevelCapPerAd { get; set; }

    public KnightConfig? GetAny(int id) => Knights.Find(knight => knight.ID == id);

    public KnightConfig? Get(int id) => Knights.Find(knight => knight.ID == id && !knight.IsSpecialFighter);

    public List<KnightConfig> GetKnights() => Knights.FindAll(knight => !knight.IsSpecialFighter);

    public List<KnightConfig> GetSpecialFighter(bool isLeft) =>
        Knights.FindAll(knight => knight.IsSpecialFighter && knight.IsSpecialFighterLeft == isLeft);
}

public sealed class KnightConfig
{
    public int ID { get; set; }
    /// <summary>The shop's product that unlocks the knight.</summary>
    [Product] public string? ShopId { get; set; }
    public Picture KnightIcon { get; set; }
    /// <summary>The knight's figure; empty for the finger.</summary>
    [Figure] public string? Asset { get; set; }
    public Vector2 GridPosition { get; set; }
    public bool IsSpecialFighter { get; set; }
    /// <summary>The wizard's side; otherwise the druid's.</summary>
    public bool IsSpecialFighterLeft { get; set; }
}
