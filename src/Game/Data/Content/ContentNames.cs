namespace Brimvale;

/// <summary>What there is for records to name.</summary>
public sealed record ContentNames(
    IReadOnlySet<string> Texts,
    IReadOnlySet<string> Pictures,
    IReadOnlySet<string> Sounds,
    IReadOnlySet<string> Figures,
    IReadOnlySet<string> Products);
