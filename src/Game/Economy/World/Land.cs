namespace Brimvale;

/// <summary>The land that the kingdom stands on. Counts in design pixels from the upper left corner of the first screen.</summary>
public static class Land
{
    /// <summary>The ground point of the castle.</summary>
    public static readonly Vector2 Castle = new(540, 600);

    /// <summary>The middles of the roads at whose sides the fields lie.</summary>
    public const float BroadRoad = 105;
    public const float NarrowRoad = 1010;

    private const float Screen = 1080;
    private const float Row = 498;
    private const float FirstRow = 909;

    /// <summary>A place on the first screen, in world units.</summary>
    public static Vector2 ToWorld(float x, float y) => new Vector2(x - Screen / 2, 960 - y) / SceneObject.PixelsPerUnit;

    public static SceneObject Build(KingdomTheme theme) =>
        new("Land",
            new SceneObject("Sky", new Tiles(theme.World("sky"), new(Screen, 0))),
            At("FarHills", 0, 370, new Tiles(theme.World("hills-far"), new(Screen, 0))),
            new SceneObject("Clouds", new Clouds()),
            At("NearHills", 0, 396, new Tiles(theme.World("hills-near"), new(Screen, 0))),
            At("Ground", 0, FirstRow - Row, new Tiles(theme.World("ground"), new(Screen, Row)) { OnlyDown = true }),
            At("BroadRoad", BroadRoad, FirstRow, new Tiles(theme.World("road-broad"), new(0, Row)) { OnlyDown = true }),
            At("NarrowRoad", NarrowRoad, FirstRow, new Tiles(theme.World("road-narrow"), new(0, Row)) { OnlyDown = true }),
            At("RoadTop", Castle.X, Castle.Y, new Sprite(theme.World("road-top"))),
            At("Groves", 0, FirstRow - Row, new Groves(theme)),
            BuildCastle(theme))
        {
            Position = ToWorld(0, 0),
            ChildSpace = Space.Canvas,
        };

    private static SceneObject BuildCastle(KingdomTheme theme) =>
        At("Castle", Castle.X, Castle.Y,
            Flag(-92, -280, "yellow"),
            Flag(92, -280, "yellow"),
            Flag(0, -340, theme.Flag),
            Flag(-236, -236, theme.Flag),
            Flag(236, -236, theme.Flag),
            new SceneObject("House", new Sprite(theme.World("castle-bare"))));

    private static SceneObject Flag(float x, float y, string skin)
    {
        var flag = new Figure("flag", skin);
        flag.Play("wave");
        return At("Flag", x, y, flag);
    }

    private static SceneObject At(string name, float x, float y, params ReadOnlySpan<ISceneItem?> items) => new(name, items) { Position = new(x, y) };
}
