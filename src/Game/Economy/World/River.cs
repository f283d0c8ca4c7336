using SkiaSharp;

namespace Brimvale;

/// <summary>The river before a region, with its two bridges.</summary>
public sealed class River : Component
{
    private const float BuildSeconds = 0.6f;

    /// <summary>From the river's place to the middle of the water, so that it lies between the fields.</summary>
    private const float Middle = -41;

    public required SceneObject Water { get; init; }

    public required SceneObject BridgeLeft { get; init; }

    public required SceneObject BridgeRight { get; init; }

    /// <summary>The water comes, then the bridges are built.</summary>
    public void Spawn()
    {
        Active = true;
        Water.Scale = new Vector2(1, 0);
        Water.Resize(1, BuildSeconds).With(Ease.OutCubic);
        Build(BridgeLeft, BuildSeconds * 0.7f);
        Build(BridgeRight, BuildSeconds);
    }

    private static void Build(SceneObject bridge, float delay)
    {
        bridge.Scale = Vector2.Zero;
        bridge.Resize(1, 0.4f).With(Ease.OutBack).After(delay);
    }

    public static SceneObject Build(KingdomTheme theme, int parcelId)
    {
        var water = new SceneObject("Water",
            new SceneObject("Bed", new Tiles(theme.World("river"), new(1080, 0))) { Position = new(-540, 0) },
            new SceneObject("Ripples", new Tiles(theme.World("river-ripples"), new(1080, 0)) { Drift = 26 }) { Position = new(-540, 0) })
        { Position = new(0, Middle) };
        var left = new SceneObject("BridgeLeft", new Sprite("world/bridge-broad")) { Position = new(Land.BroadRoad - 540, Middle) };
        var right = new SceneObject("BridgeRight", new Sprite("world/bridge-narrow")) { Position = new(Land.NarrowRoad - 540, Middle) };
        return new SceneObject($"River{parcelId}", new River { Water = water, BridgeLeft = left, BridgeRight = right }, water, left, right)
        {
            ChildSpace = Space.Canvas, Extent = new SKRect(-10000, -200, 10000, 150),
        };
    }
}
