namespace Brimvale.DTO;

/// <summary>A place for a field in a world.</summary>
public sealed class ParcelSlot
{
    /// <summary>Equals the id of the field that is built there.</summary>
    public int ID { get; set; }

    public Vector3 Position { get; set; }
    public SerializableTimespan ConstructionTime { get; set; } = null!;

    /// <summary>Diamonds for finishing the construction at its very start.</summary>
    public int ConstructionTimeSCPrice { get; set; }

    /// <summary>The video button finishes the construction without a video.</summary>
    public bool FreeAd { get; set; }
}

public sealed class ParcelSlotCollection : IAuthored
{
    private const float ParcelHeight = 5.76f;
    private const float FirstParcel = -5.17f;

    public List<ParcelSlot> ParcelConfigs { get; set; } = null!;

    /// <summary>The booster that times constructions.</summary>
    public SerializableGuid BoosterDefinitionId { get; set; }

    public Vector3 CollectorUnloadPosition { get; set; }

    public ParcelSlot? Get(int id) => ParcelConfigs.Find(id, static (slot, id) => slot.ID == id);

    /// <summary>The way from one field to the next, on average from the unloading place up to the slot (-1: the last).</summary>
    public float AverageDistance(int toSlot)
    {
        var (previous, sum, count) = (CollectorUnloadPosition.Y, 0f, 0);
        foreach (var slot in ParcelConfigs)
        {
            if (toSlot != -1 && slot.ID > toSlot) continue;
            sum += Math.Abs(slot.Position.Y - previous);
            previous = slot.Position.Y;
            count++;
        }
        return sum / count;
    }

    /// <summary>Fields lie below each other, with a river half as high as a field after every third.</summary>
    void IAuthored.Complete()
    {
        for (var n = 0; n < ParcelConfigs.Count; n++)
        {
            ParcelConfigs[n].ID = n;
            ParcelConfigs[n].Position = new(0, FirstParcel - ParcelHeight * n - 0.5f * ParcelHeight * (n / 3), 0);
        }
    }
}
