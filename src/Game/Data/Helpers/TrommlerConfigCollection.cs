/*
 * Holds the drummers' tuning, where a drummer's id is his place in the list and his boost and
 * duration are drawn from lists.
 */
namespace Brimvale.DTO;

public sealed class TrommlerConfigCollection : IAuthored
{
    public bool IsDeactivated { get; set; }
    public List<TrommlerConfig> TrommlerConfigs { get; set; } = null!;

    public TrommlerConfig? Get(int id) => TrommlerConfigs.Find(id, static (config, id) => config.ID == id);

    /// <summary>
    /// Overwrites whatever ids were authored: the third entry gets 2. Moving an entry therefore
    /// changes its id.
    /// </summary>
    void IAuthored.Complete()
    {
        for (var i = 0; i < TrommlerConfigs.Count; i++) TrommlerConfigs[i].ID = i;
    }
}

public sealed class TrommlerConfig
{
    public int ID { get; set; }
    public ParcelResource Parcels { get; set; }
    public List<float> BoostFactors { get; set; } = null!;
    public List<float> Durations { get; set; } = null!;
    public float CooldownTime { get; set; }
    [Product] public string ShopItemName { get; set; } = null!;

    /// <summary>
    /// Draws one entry by its place, so a value listed twice has two chances. The list must not be
    /// empty.
    /// </summary>
    public float GetRandomBoostFactor() => BoostFactors[Chance.Random.Next(BoostFactors.Count)];

    public float GetRandomDuration() => Durations[Chance.Random.Next(Durations.Count)];
}

/// <summary>The fields that a drummer serves.</summary>
public enum ParcelResource
{
    None,
    Any,
}
