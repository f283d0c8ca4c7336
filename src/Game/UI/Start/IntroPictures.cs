using static Brimvale.StoryActors;

namespace Brimvale;

/// <summary>The six pictures of <see cref="IntroAnimation"/>.</summary>
internal static class IntroPictures
{
    private const float WallSize = 2.2f;

    public static Box BuildHappyKingdom()
    {
        var land = StartScene.BuildLand();
        land.Add(new Zooming(new(540, 1250), 1, 1.08f, 4));
        land.Add(new SceneObject("People",
            Actor("princess", 700, 1370, 1.3f, "wave", new Hopping(1)),
            Actor("worker", 250, 1390, 1.25f, "cheer", new Hopping(2)),
            Actor("drummer", 890, 1420, 1.25f, "drum", new Hopping(3)),
            Actor("king", 480, 1440, 1.6f, "wave", new Hopping(0, 22)),
            Thing("sheep", 130, 1470, 1.7f, new Hopping(4, 16)),
            Thing("hen", 660, 1480, 1.7f, new Hopping(5, 26))));
        return new Box("Picture", land);
    }

    public static Box BuildPie() => Picture(Backdrop.Day,
        new SceneObject("Rays", new Sunrays { Radius = 2200, Speed = 8, IsPale = true }) { Position = new(690, 1010) },
        StartScene.Cloud("cloud", 420, 1.3f, 14, 300),
        StartScene.Cloud("cloud-small", 600, 1.2f, 9, 900),
        Thing("pine", 90, 1130, 1.3f),
        Thing("pine", 200, 1110, 1),
        Actor("king", 270, 1400, 2.3f, "wave"),
        Thing("picnic-table", 730, 1330, 1.75f),
        new SceneObject("Smell", new Smelling()) { Position = new(730, 950) },
        Thing("pie", 730, 1226, 1.9f, new Popping(0.1f)));

    public static Box BuildCrash()
    {
        var particles = new Particles { UsesRealTime = true };
        var wall = new SceneObject("Wall", new Tiles("world/wall", new(1080, 0))) { Position = new(0, 1180), Scale = new(WallSize) };
        var breach = new SceneObject("Breach", Rest(170 - 1080 * WallSize), Rest(910)) { Active = false };
        var orks = new SceneObject("Orks",
            Actor("ork/ork-shaman", 300, 1240, 2.1f, "walk"),
            Actor("ork/ork-pot", 820, 1220, 2.1f, "walk"),
            Actor("ork", 560, 1400, 2.9f, "attack")) { Active = false };
        var crash = new Label(ContentData.getLabelText("Intro_Crash"), 150) { Style = TextStyle.Outlined with { Color = Tone.Gold } };
        var noise = new SceneObject("Noise", crash, new Popping(0)) { Position = new(400, 720), Rotation = -9, Active = false };
        var picture = Picture(Backdrop.Dusk, StartScene.Cloud("cloud-long", 420, 1.4f, -9, 500), wall, breach, orks, new SceneObject("Dust", particles), noise);
        picture.Find("Stage")!.Add(new Breaking(wall, [breach, orks, noise], particles));
        return picture;

        static SceneObject Rest(float x) => new("Rest", new Sprite("world/wall")) { Position = new(x, 1180), Scale = new(WallSize) };
    }

    public static Box BuildFeast() => Picture(Backdrop.Dusk,
        StartScene.Cloud("cloud-long", 380, 1.4f, -8, 300),
        StartScene.Cloud("cloud-small", 560, 1.3f, -5, 850),
        Thing("stump", 110, 1130, 1.2f),
        Thing("stump", 960, 1120, 1.1f),
        Actor("ork/ork-shaman", 640, 1250, 1.9f, "idle"),
        Thing("picnic-table", 740, 1400, 1.75f),
        Thing("pie-dish", 740, 1296, 1.7f),
        Actor("ork/ork-pot", 980, 1470, 1.9f, "idle"),
        Actor("ork", 280, 1460, 2.8f, "idle", new Bouncing()),
        Speech("Intro_Burp", 330, 880, 1.33f));

    public static Box BuildNight()
    {
        var king = Actor("king", 580, 1440, 2.7f, "idle");
        var picture = Picture(Backdrop.Night,
            new SceneObject("Moon", new Sprite("world/moon"), new Passing()) { Position = new(860, 420) },
            Stars(),
            Thing("castle", 800, 1190, 0.9f),
            Thing("dead-tree", 130, 1240, 2.2f),
            Thing("pie-dish", 250, 1450, 1.3f),
            king);
        picture.Add(new FallingAsleep(king));
        return picture;
    }

    /// <summary>What the player sees next, and what he does first.</summary>
    public static Box BuildMorning()
    {
        var land = Land.Build(KingdomTheme.First, isWhole: false);
        land.Position = Vector2.Zero;
        var scene = Stage(
            land,
            new SceneObject("Field", new Sprite("fields/plot-wheat"), new SceneObject("Crop", new Sprite("fields/wheat-1/crop"))) { Position = new(545, 1158) },
            Harbour.Build(KingdomTheme.First, Land.Harbour),
            Actor("princess", Land.Princess.X, Land.Princess.Y, 0.7f, "idle"),
            Thing("prison", 992, 590, 0.56f),
            Actor("king", 868, 640, 0.8f, "sleep"),
            Snores(908, 444, 1),
            Thing("hen", 700, 1440, 1.2f),
            Speech("Intro_17Bottom", 700, 1350, 1.2f),
            new SceneObject("Hand", TappingHand.Build(new(868, 560)), new Popping(1.7f)));
        scene.Find("Hand/Hand")!.Active = true;
        scene.Anchor = Anchor.Centre;
        scene.Add(new Zooming(new(868, 550), 2.4f, 1, 1.6f));
        return new Box("Picture", Backdrop.Day, scene);
    }

    public static SceneObject Stars()
    {
        var stars = new SceneObject("Stars");
        foreach (var (x, y, size) in (ReadOnlySpan<(float, float, float)>)[(110, 260, 1), (330, 420, 0.7f), (560, 230, 0.9f), (230, 640, 0.6f), (700, 640, 0.7f), (980, 760, 0.9f), (470, 760, 0.5f)])
            stars.Add(new SceneObject("Star", new Sprite("icons/sparkle"), new Twinkling(x)) { Position = new(x, y), Scale = new(size) });
        return stars;
    }

    private sealed class Twinkling(float phase) : Component
    {
        protected override void OnFrame() => Object.Alpha = 0.6f + 0.4f * MathF.Sin((float)(Time.Real % 1000) * 2.4f + phase);
    }

    /// <summary>Steam that drifts off to the right, where others smell it.</summary>
    private sealed class Smelling : Component
    {
        protected override void OnCreated()
        {
            for (var i = 0; i < 3; i++) Object.Add(new SceneObject("Steam", new Sprite("world/steam")));
        }

        protected override void OnFrame()
        {
            for (var i = 0; i < Object.Children.Length; i++)
            {
                var (steam, way) = (Object.Children[i], (float)((Time.Real / 2.4 + i / 3.0) % 1));
                steam.Position = new Vector2(420 * way * way, -60 - 240 * way);
                steam.Rotation = 40 * way;
                steam.Scale = new Vector2(0.9f + 0.6f * way);
                steam.Alpha = MathF.Min(1, 5 * way) * (1 - way);
            }
        }
    }

    /// <summary>Somebody knocks twice, and then there is no wall any more.</summary>
    private sealed class Breaking(SceneObject wall, SceneObject[] behind, Particles particles) : Component
    {
        private const float Burst = 1.1f;

        protected override void OnStarted()
        {
            foreach (var knock in (ReadOnlySpan<float>)[0.3f, 0.7f])
            {
                wall.Value(0, 1, 0.2f, way => wall.Rotation = 1.1f * MathF.Sin(way * MathF.Tau)).After(knock).Unscaled();
                wall.Value(0, 1, 0.01f, _ => { }).After(knock).Unscaled().Then(() => particles.Dust(new(540, 1180), 8, 3));
            }
            Object.Value(0, 1, 0.3f, Shake).After(Burst).Unscaled();
            wall.Value(0, 1, 0.01f, _ => { }).After(Burst).Unscaled().Then(Break);
        }

        private void Break()
        {
            wall.Active = false;
            foreach (var item in behind) item.Active = true;
            foreach (var x in (ReadOnlySpan<float>)[260, 540, 820]) particles.Throw("world/stone-block", new(x, 900), 6, 1.3f, 1500);
            particles.Dust(new(300, 1400), 9, 5);
            particles.Dust(new(800, 1400), 9, 5);
        }

        private void Shake(float way) => Object.Position = way >= 1 ? Vector2.Zero : 22 * (1 - way) * new Vector2(MathF.Sin(way * 40), MathF.Cos(way * 47));
    }

    /// <summary>A full belly.</summary>
    private sealed class Bouncing : Component
    {
        protected override void OnFrame()
        {
            var wave = MathF.Sin((float)(Time.Real % 1000) * 7);
            Object.Scale = new Vector2(1 + 0.03f * wave, 1 - 0.03f * wave);
        }
    }

    private sealed class Passing : Component
    {
        protected override void OnFrame() => Object.Position += new Vector2(-16, -3) * Time.UnscaledDelta;
    }

    /// <summary>Two tears, then the head sinks.</summary>
    private sealed class FallingAsleep(SceneObject king) : Component
    {
        protected override void OnStarted()
        {
            for (var i = 0; i < 2; i++)
            {
                var tear = king.Add(new SceneObject("Tear", new Sprite("icons/diamond")) { Position = new(-8 + 60 * i, -330), Scale = new(0.34f), Alpha = 0 });
                tear.Fade(1, 0.1f).After(0.2f + 0.25f * i).Unscaled();
                tear.Move(tear.Position + new Vector2(0, 150), 0.7f).With(Ease.InQuad).After(0.25f + 0.25f * i).Unscaled().Then(tear.Destroy);
            }
            king.Value(0, 1, 0.01f, _ => { }).After(1.1f).Unscaled().Then(() =>
            {
                king.Get<Figure>()!.Play("sleep");
                king.Add(Snores(60, -480, 1.7f));
            });
        }
    }
}
