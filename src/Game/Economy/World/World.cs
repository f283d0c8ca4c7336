namespace Brimvale;

/// <summary>The kingdom on the screen: fields, collectors, wall, forest, king.</summary>
public sealed partial class World : Component
{
    [ThreadStatic]
    private static World? _instance;

    public static World instance => _instance!;

    public static bool Exists => _instance.Live() != null;

    /// <summary>In the order of their creation.</summary>
    public List<Parcel> parcelList { get; } = [];

    public CollectorManager collectorManager { get; init; } = null!;

    public BoosterManager boosterManager { get; init; } = null!;

    public Obstacle obstacle { get; init; } = null!;

    public Forest forest { get; init; } = null!;

    public King king { get; init; } = null!;

    public Princess Princess { get; init; } = null!;

    public Weapon weapon { get; init; } = null!;

    /// <summary>The special fighter on the right.</summary>
    public Magus druid { get; init; } = null!;

    /// <summary>The special fighter on the left.</summary>
    public Magus wizard { get; init; } = null!;

    public UIPrisonControl PrisonControl { get; init; } = null!;

    public List<Crystal> Crystals { get; } = [];

    protected override void OnCreated() => _instance = this;

    /// <summary>Builds the kingdom from its record.</summary>
    public void Init()
    {
    }
}
