namespace Brimvale.DTO;

/// <summary>What the balancing simulator plays through.</summary>
public sealed class GameSimulationCollection
{
    public float ParcelWorkerTime { get; set; }
    public List<GameSimulationParcel> Simulations { get; set; } = null!;
}

public sealed class GameSimulationParcel
{
    public int ParcelId { get; set; }
    public int ParcelLevel { get; set; }
}
