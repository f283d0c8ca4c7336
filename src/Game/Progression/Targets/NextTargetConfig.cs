namespace Brimvale;

/// <summary>What the king recommends, in this order.</summary>
public sealed class NextTargetConfig
{
    public List<NextTargetItem> Items { get; set; } = null!;
}
