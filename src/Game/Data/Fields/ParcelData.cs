namespace Brimvale.DTO;

/// <summary>The saved state of one field.</summary>
public sealed class ParcelData
{
    public enum ParcelState
    {
        locked,
        available,
        construction,
        open,
        active,
    }

    public enum ManagerState
    {
        hidden,
        available,
        active,
    }

    /// <summary>The look of the field: the slot name of its definition.</summary>
    public string slotName { get; set; } = null!;

    public int id { get; set; }
    public float yPos { get; set; }
    public ManagerState managerState { get; set; }
    public ParcelState parcelState { get; set; }

    /// <summary>Gold of one work cycle.</summary>
    public double yield { get; set; }

    public double levelPrice { get; set; }

    /// <summary>Gold that waits for a collector.</summary>
    public double credit { get; set; }

    public double incomeInterval { get; set; }

    /// <summary>One more than the level that the formulas use.</summary>
    public int levelCount { get; set; }

    /// <summary>Growth stage of the picture.</summary>
    public int slotCount { get; set; }

    public int segmentCount { get; set; }
    public int lastBoosterLevel { get; set; }
    public int nextBoosterLevel { get; set; }
    public int workerCount { get; set; }
    public float walkingSpeedFactor { get; set; }
    public float workingSpeedFactor { get; set; }
    public SerializableDatetime? StartBoosterTime { get; set; }
    public SerializableDatetime? ParcelCreated { get; set; }
    public float lockTime { get; set; }
    public float CapacityBooster { get; set; }
    public bool hasManager { get; set; }
    public bool HasReachedLevel100Once { get; set; }
    public double WorkerLoadSpeed { get; set; }

    /// <summary>The highest level at which another kind of field was placed on the slot; rewards wait until it is passed.</summary>
    public int MaxLevelOnSlot { get; set; }

    /// <summary>A field that starts like this one.</summary>
    public ParcelData Clone()
    {
        var copy = (ParcelData)MemberwiseClone();
        copy.StartBoosterTime = StartBoosterTime?.Copy();
        copy.ParcelCreated = ParcelCreated?.Copy();
        copy.MaxLevelOnSlot = 0;
        return copy;
    }
}
