namespace Brimvale.DTO;

public sealed class PlayerWorldCollection
{
    public SerializableVersion Version { get; set; }

    /// <summary>The first is the current world.</summary>
    public List<PlayerWorldData> PlayerWorldDatas { get; set; } = null!;

    public PlayerWorldData? Get(int id) => PlayerWorldDatas.Find(world => world.ID == id);

    public bool HasWorld(int id) => Get(id) != null;

    public PlayerWorldData Ensure(int id)
    {
        if (Get(id) is { } known) return known;
        var world = PlayerWorldData.Create(id);
        Add(world);
        return world;
    }

    public void Add(PlayerWorldData world) => PlayerWorldDatas.Add(world);

    public void Clear() => PlayerWorldDatas.Clear();
}
