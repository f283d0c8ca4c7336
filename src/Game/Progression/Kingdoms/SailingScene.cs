namespace Brimvale;

/// <summary>A ship on its way from one kingdom to a greater one, again and again.</summary>
public static class SailingScene
{
    private static readonly Vector2 home = new(-236, 70);
    private static readonly Vector2 goal = new(190, -80);

    public static Box Build(PrestigeConfig from, PrestigeConfig to)
    {
        var route = new Route(home + new Vector2(130, 62), goal + new Vector2(-210, 200), 34, Tone.Gold);
        var scene = new Box("Sea", new Sea(),
            new Box("Light", new Sunrays { Radius = 700, Speed = 3, IsPale = true }) { Position = goal },
            new Box("Waves", new Waves()) { Anchor = Anchor.Fill },
            new SceneObject("Route", route),
            new SceneObject("Arrow", new Sprite("icons/arrow-up"), new Bobbing(7, 1.6f)) { Position = new(-120, -130), Rotation = 55, Scale = new(1.9f) },
            Island(from, home, 0.78f),
            Island(to, goal, 1.08f),
            new SceneObject("Boat", new Sprite("world/sail-boat"), new Sailing(route)),
            Plate(from, Hue.Grey, home + new Vector2(0, 128), 0.66f),
            Plate(to, Hue.Blue, goal + new Vector2(0, 172), 0.8f))
        { Anchor = Anchor.Fill };
        var window = PictureWindow.Build("Window", scene);
        window.Anchor = Anchor.Fill;
        return window;
    }

    private static SceneObject Island(PrestigeConfig kingdom, Vector2 place, float size) =>
        new("Island", new Sprite(KingdomTheme.Of(kingdom).Island), new Bobbing(3, 3, size)) { Position = place, Scale = new(size) };

    private static Button Plate(PrestigeConfig kingdom, Hue hue, Vector2 place, float size)
    {
        var plate = Kit.Button("Name", hue, PrestigeService.NameOf(kingdom)).Sized(380, 100);
        (plate.Position, plate.Scale) = (place, new(size));
        return plate;
    }

    /// <summary>Along the dots in three seconds, then from the beginning.</summary>
    private sealed class Sailing(Route route) : Component
    {
        private const float Seconds = 3;

        protected override void OnFrame()
        {
            var way = (float)(Time.Real / Seconds % 1);
            Object.Position = route.At(Ease.InOutSine(way)) + new Vector2(0, 4 * MathF.Sin(way * 25));
            Object.Alpha = MathF.Min(1, 8 * MathF.Min(way, 1 - way));
            Object.Scale = new(0.78f);
        }
    }
}
