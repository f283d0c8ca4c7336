namespace Brimvale.DTO;

/// <summary>Which kingdoms the player has a key for and has played.</summary>
public sealed class PrestigeDataCollection
{
    public List<PrestigeData> PrestigeDatas { get; set; } = null!;
    public SerializableVersion Version { get; set; }

    public PrestigeData? Get(int id) => PrestigeDatas.Find(id, static (kingdom, id) => kingdom.WorldId == id);

    public PrestigeData Add(int worldId)
    {
        var kingdom = new PrestigeData { WorldId = worldId };
        PrestigeDatas.Add(kingdom);
        return kingdom;
    }

    public PrestigeData Ensure(int worldId) => Get(worldId) ?? Add(worldId);

    /// <summary>
    /// Before the list had versions, who finished every kingdom and began again kept the old marks: they go, once.
    /// </summary>
    public void Patch(SerializableVersion gameVersion, PrestigeConfigCollection catalogue, int currentWorldId)
    {
        var finished = PrestigeDatas.Count == catalogue.PrestigeConfigs.Count && PrestigeDatas.LastOrDefault() is { HasPlayed: true };
        if (Version == default && finished && currentWorldId == 0) ClearAll();
        Ensure(0);
        Version = gameVersion;
    }

    public void ClearAll() => PrestigeDatas.Clear();
}

public sealed class PrestigeData
{
    public int WorldId { get; set; }
    public bool HasKey { get; set; }
    public bool HasPlayed { get; set; }
}
