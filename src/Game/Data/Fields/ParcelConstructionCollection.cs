namespace Brimvale.DTO;

/// <summary>A field that is being built.</summary>
public sealed class ParcelConstruction
{
    public int ParcelSlotId { get; set; }

    /// <summary>The booster that times the construction.</summary>
    public SerializableGuid BoosterInstanceId { get; set; }

    public double CoinsPrice { get; set; }
}

public sealed class ParcelConstructionCollection
{
    public SerializableVersion Version { get; set; }
    public List<ParcelConstruction> ParcelConstruction { get; set; } = null!;

    public ParcelConstruction? Get(int slotId) => ParcelConstruction.Find(site => site.ParcelSlotId == slotId);

    public ParcelConstruction Add(int slotId, SerializableGuid boosterInstanceId)
    {
        var site = new ParcelConstruction { ParcelSlotId = slotId, BoosterInstanceId = boosterInstanceId };
        ParcelConstruction.Add(site);
        return site;
    }

    public bool Remove(int slotId) => Get(slotId) is { } site && ParcelConstruction.Remove(site);

    public void Clear() => ParcelConstruction.Clear();
}
