using System.Text.Json.Serialization;

namespace Brimvale.DTO;

public sealed class AbholerDefinitionConfig
{
    private StepList? _capacities;

    public SerializableGuid ID { get; set; }
    /// <summary>From so many collectors bought to so many, both included.</summary>
    public Vector2 OfferRange { get; set; }
    /// <summary>Percent, from low to high.</summary>
    public string CapacitySteps { get; set; } = null!;
    /// <summary>Added to every roll.</summary>
    public float CapacityBoostMultiplicator { get; set; }
    /// <summary>Seconds at each field.</summary>
    public float LoadTime { get; set; }
    public float WalkSpeedPerSecond { get; set; }
    /// <summary>The free card that every player starts with; never on offer.</summary>
    public bool IsDefault { get; set; }
    /// <summary>The skin of the collector's figure.</summary>
    public string SlotID { get; set; } = null!;
    [TextId] public string HeadlineKey { get; set; } = null!;
    public string Name { get; set; } = null!;
    /// <summary>Can be on offer at all.</summary>
    public bool IsAllowed { get; set; }
    /// <summary>After so many purchases this collector comes for certain; -1 for never.</summary>
    public int OfferForce { get; set; } = -1;

    public float MaxCapa => Capacities.Highest + CapacityBoostMultiplicator;

    [JsonIgnore] public bool IsForSale => IsAllowed && !IsDefault;

    /// <summary>How often each step comes up; the whole catalogue shares one curve.</summary>
    [JsonIgnore] public Curve? StepsRarity { get; set; }

    private StepList Capacities => _capacities ??= new(CapacitySteps, StepsRarity);

    public float GetCapacity() => Capacities.Roll() + CapacityBoostMultiplicator;

    /// <summary>A roll that beats what the player has; this kind must be able to.</summary>
    public float GetCapacityAbove(float best)
    {
        var least = Array.Find(Capacities.Values, step => step + CapacityBoostMultiplicator > best) + CapacityBoostMultiplicator;
        return Math.Max(GetCapacity(), least);
    }
}
