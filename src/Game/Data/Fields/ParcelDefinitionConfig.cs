using System.Text.Json.Serialization;

namespace Brimvale.DTO;

/// <summary>A kind of field, of which the player owns cards.</summary>
public sealed class ParcelDefinitionConfig : IAuthored
{
    private static readonly string[] slots =
        ["wheat", "forrest", "sheeps", "stone", "pond", "gold", "sand", "fruitTrees", "crystal"];

    private StepList? _capacities;

    public SerializableGuid ID { get; set; }
    public ParcelDefinitionResource ParcelResource { get; set; }

    /// <summary>The skin of such a field.</summary>
    public string Slot { get; set; } = null!;

    /// <summary>The purchase counts, both ends included, at which the card can be offered.</summary>
    public Vector2 OfferRange { get; set; }

    /// <summary>Capacities in percent, separated by commas, from low to high.</summary>
    public string CapacitySteps { get; set; } = null!;

    public float CapacityBoostMultiplicator { get; set; }
    public bool IsDefault { get; set; }
    public Picture ParcelIcon { get; set; }
    public Picture ParcelResourceIcon { get; set; }

    [TextId]
    public string ParcelHeadlineKey { get; set; } = null!;

    public string? Name { get; set; }

    /// <summary>The purchase count at which this card is offered for certain; -1 for none.</summary>
    public int OfferForce { get; set; } = -1;

    public float MaxCapa => Capacities.Highest + CapacityBoostMultiplicator;

    /// <summary>The best that a bought card can roll; a kingdom's own kind may stand last and lower.</summary>
    [JsonIgnore]
    public float BestRoll => Capacities.Values.Max() + CapacityBoostMultiplicator;

    /// <summary>How likely each capacity is, by its place in the list from 0 to 1; the catalogue shares one curve.</summary>
    [JsonIgnore]
    public Curve? StepsRarity { get; set; }

    private StepList Capacities => _capacities ??= new(CapacitySteps, StepsRarity);

    public float GetCapacity() => Capacities.Roll() + CapacityBoostMultiplicator;

    void IAuthored.Complete() => Slot = slots[(int)ParcelResource];
}
