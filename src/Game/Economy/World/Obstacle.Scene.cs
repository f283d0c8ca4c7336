namespace Brimvale;

public sealed partial class Obstacle
{
    /// <summary>Of one piece of the wall, in design pixels.</summary>
    private const float Length = 1080;

    /// <summary>As many pieces as the widest window shows.</summary>
    private const int Pieces = 7;

    /// <summary>The foot lies so far below the last field that the battlements don't touch it.</summary>
    private const float Foot = 130;

    /// <summary>The wall with all that hangs on it.</summary>
    public SceneObject Build()
    {
        var stones = new SceneObject("Stones") { Position = new(0, Foot) };
        for (var i = 0; i < Pieces; i++)
            stones.Add(new SceneObject("Piece", new Figure("wall")) { Position = new((i - Pieces / 2 - 0.5f) * Length, 0) });
        return new SceneObject("Obstacle",
            this,
            new SceneObject("Wall",
                new SceneObject("Ground", new Tiles("world/battle-ground", new(Length, 0))) { Position = new(-Length / 2, Foot) },
                stones,
                new SceneObject("Gate", new Sprite("world/wall-gate")) { Position = new(0, Foot) },
                new SceneObject("LeftTower", new Sprite("world/wall-tower")) { Position = new(196 - Length / 2, Foot) },
                new SceneObject("RightTower", new Sprite("world/wall-tower")) { Position = new(884 - Length / 2, Foot) })
            {
                ChildSpace = Space.Canvas,
            },
            new SceneObject("Wizard", wizard) { Position = new(-3.98f, 0) },
            new SceneObject("Druid", druid) { Position = new(3.98f, 0) },
            new SceneObject("BattleField", new BattleField()) { Position = new(0, -BattlefieldDistance) })
        {
            Position = new(0, -5.17f),
        };
    }
}
