using System.Text.Json.Serialization;

namespace Brimvale.DTO;

/// <summary>The chain of kingdoms.</summary>
public sealed class PrestigeConfigCollection
{
    public List<PrestigeConfig> PrestigeConfigs { get; set; } = null!;

    /// <summary>The kingdom of the event that is played. It lies beside the chain: no kingdom leads to it, and it leads to none.</summary>
    [JsonIgnore] public PrestigeConfig? EventKingdom { get; set; }

    public PrestigeConfig? Get(int id) =>
        PrestigeConfigs.Find(id, static (kingdom, id) => kingdom.WorldId == id) ?? (EventKingdom?.WorldId == id ? EventKingdom : null);

    public PrestigeConfig Last() => PrestigeConfigs[^1];

    public List<PrestigeConfig> GetAllEnabled() => PrestigeConfigs.FindAll(kingdom => !kingdom.IsDisabled);

    /// <summary>The last kingdom is followed by itself, an unknown or disabled one by the first.</summary>
    public PrestigeConfig? GetNextPrestige(int currentWorldId)
    {
        var current = Get(currentWorldId);
        var place = current is { IsDisabled: false } ? PrestigeConfigs.IndexOf(current) : -1;
        for (var next = place + 1; next < PrestigeConfigs.Count; next++)
            if (!PrestigeConfigs[next].IsDisabled) return PrestigeConfigs[next];
        return current;
    }

    /// <summary>Takes the tuning of another list, kingdom by kingdom.</summary>
    public void Patch(PrestigeConfigCollection data)
    {
        foreach (var (kingdom, tuned) in PrestigeConfigs.Zip(data.PrestigeConfigs))
        {
            kingdom.CrownsReward = tuned.CrownsReward;
            kingdom.PrestigeValue = tuned.PrestigeValue;
            kingdom.NeededIdleCash = tuned.NeededIdleCash;
            kingdom.IsDisabled = tuned.IsDisabled;
            kingdom.PrincessAppearsTriggerValue = tuned.PrincessAppearsTriggerValue;
        }
    }
}

public sealed class PrestigeConfig
{
    /// <summary>The kingdom's id and the number of its save.</summary>
    public int WorldId { get; set; }
    /// <summary>Multiplies all that the kingdom earns.</summary>
    public float PrestigeValue { get; set; }
    /// <summary>The picture of the key that opens the kingdom.</summary>
    public Picture UnlockKey { get; set; }
    public string Name { get; set; } = null!;
    /// <summary>For reaching the kingdom.</summary>
    public int CrownsReward { get; set; }
    public int WorldThemeIndex { get; set; }
    public bool IsDisabled { get; set; }
    /// <summary>The kingdom before must earn so much a second while idle to get this one's key.</summary>
    public double NeededIdleCash { get; set; }
    /// <summary>The princess appears at so many percent of the way to the next key.</summary>
    public float PrincessAppearsTriggerValue { get; set; }
    [TextId] public string KeyNameLocaKey { get; set; } = null!;
    /// <summary>What the kingdom's fields grow.</summary>
    public ParcelDefinitionResource ParcelResource { get; set; }
    /// <summary>The place in the chain.</summary>
    public int Index { get; set; }

    [JsonIgnore] public ParcelDefinitionResource FinalParcelResource => ParcelResource;
}
