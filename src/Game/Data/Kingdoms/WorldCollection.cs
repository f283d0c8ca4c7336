namespace Brimvale.DTO;

/// <summary>The worlds that kingdoms are built from. At present all share the first.</summary>
public sealed class WorldCollection
{
    public List<WorldConfig> Worlds { get; set; } = null!;

    public WorldConfig? Get(int id) => Worlds.Find(world => world.ID == id);

    public WorldConfig First() => Worlds[0];
}

public sealed class WorldConfig
{
    public int ID { get; set; }
    /// <summary>The path of the world's template.</summary>
    public string WorldPrefab { get; set; } = null!;
    public ParcelSlotCollection ParcelSlotCollection { get; set; } = null!;
}
