namespace Brimvale;

public enum NextTargetType
{
    Field,
    FieldManager,
    Collector,
    CollectorManager,
    Knight,
    Supporter,
}

/// <summary>Something worth saving for, due when its field is the last one.</summary>
public sealed class NextTargetItem
{
    /// <summary>Also its product in the shop.</summary>
    [Product] public string TargetName { get; set; } = null!;
    public int FieldId { get; set; }
    public bool ForceTarget { get; set; }
    /// <summary>The field that a manager is for exists.</summary>
    public bool HasMinimumField { get; set; }
    public bool Ignore { get; set; }
    public NextTargetType ItemType { get; set; }
    public double Price { get; set; }

    public NextTargetItem Clone() => (NextTargetItem)MemberwiseClone();
}
