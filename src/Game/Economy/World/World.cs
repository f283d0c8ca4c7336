namespace Brimvale;

/// <summary>The kingdom on the screen: fields, collectors, wall, forest, king.</summary>
public sealed partial class World : Component
{
    private static ref World? _instance => ref Session.Current.World;

    public static World instance => _instance!;

    public static bool Exists => _instance.Live() != null;

    public required KingdomTheme Theme { get; init; }

    /// <summary>Holds fields and rivers.</summary>
    public required SceneObject regionHolder { get; init; }

    public required CollectorManager collectorManager { get; init; }

    public required BoosterManager boosterManager { get; init; }

    public required Obstacle obstacle { get; init; }

    public required Forest forest { get; init; }

    public required King king { get; init; }

    public required Princess Princess { get; init; }

    public required Weapon weapon { get; init; }

    /// <summary>The special fighter on the right.</summary>
    public required Magus druid { get; init; }

    /// <summary>The special fighter on the left.</summary>
    public required Magus wizard { get; init; }

    public required UIPrisonControl PrisonControl { get; init; }

    /// <summary>Everybody who is carried to the prison.</summary>
    public SceneObject Thieves { get; } = new("Thieves") { SortsByGround = true };

    /// <summary>Before the prison's gate.</summary>
    public Vector2 ThiefPrisonLocation => PrisonControl.Object.WorldPosition + new Vector2(0.1f, -0.5f);

    protected override void OnCreated() => _instance = this;

    protected override void OnDestroyed() => ParcelService.OnParcelReRender -= OnParcelReRender;

    /// <summary>Builds the kingdom from its record.</summary>
    public void Init()
    {
        ParcelService.OnParcelReRender += OnParcelReRender;
        QuestService.LoadData();
        if (BoosterService.GetBoosterState(BoosterService.MegaBooster) is { BoosterPlayerData.IsInRunningState: true }) ActivateBoosterManager();
        else DeactivateBoosterManager();
        foreach (var record in Records.ToArray()) AddParcel(record, true);
        if (Records.Count == 0) CreateParcel(true);
        collectorManager.Init();
        BattleField.instance!.Init();
        forest.Init();
        Tutorial.Init();
        obstacle.Init();
        king.Init();
        weapon.Init();
        ParcelPreview.Init();
        CameraDrag.instance.Live()?.setEnable(true);
    }

    public void ActivateBoosterManager()
    {
        boosterManager.Enabled = true;
        boosterManager.InitMegaBooster();
    }

    public void DeactivateBoosterManager() => boosterManager.Enabled = false;
}

public sealed partial class Session
{
    internal World? World;
}
