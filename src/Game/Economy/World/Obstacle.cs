namespace Brimvale;

/// <summary>The wall between the kingdom and the orks. It stands below the last field, and the battlefield hangs on it.</summary>
public sealed partial class Obstacle : Component
{
    /// <summary>From the wall to the middle of the battlefield, in units.</summary>
    public const float BattlefieldDistance = 12.868f;

    [field: ThreadStatic]
    public static Obstacle? instance { get; private set; }

    public required Forest forest { get; init; }

    public required Magus druid { get; init; }

    public required Magus wizard { get; init; }

    protected override void OnCreated() => instance = this;

    public void Init()
    {
        Object.Position = new Vector2(0, DataService.data.obstaclePosition);
        CameraDrag.instance.Live()?.SetBottomPosition(BattlefieldDistance - Object.Position.Y);
    }
}
