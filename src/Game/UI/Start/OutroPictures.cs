using static Brimvale.StoryActors;

namespace Brimvale;

/// <summary>The three pictures of <see cref="OutroAnimation"/>.</summary>
internal static class OutroPictures
{
    public static Box BuildPeace() => Picture(Backdrop.Twilight,
        IntroPictures.Stars(),
        Thing("twilight/castle", 300, 1170, 1.25f),
        Thing("twilight/tree", 640, 1180, 1.6f),
        Thing("twilight/pine", 1010, 1160, 1.6f),
        Actor("knight", 80, 1400, 1.4f, "idle"),
        Actor("princess", 215, 1420, 1.45f, "idle"),
        Actor("king", 380, 1450, 1.8f, "idle"),
        Actor("ork", 1020, 1360, 1.5f, "idle"),
        Actor("boss/01", 850, 1430, 2, "idle"),
        new SceneObject("Gift", new Bobbing(6, 1.6f), new SceneObject("Steam", new Sprite("world/steam")) { Position = new(0, -130), Scale = new(0.8f) }, new SceneObject("Pie", new Sprite("world/pie")))
        { Position = new(610, 1420), Scale = new(1.05f) },
        Speech("Outro_1_Boss", 790, 900, 0.8f));

    public static Box BuildFeast()
    {
        var confetti = new Particles { UsesRealTime = true };
        var picture = Picture(Backdrop.Day,
            new SceneObject("Rays", new Sunrays { Radius = 2200, Speed = 8, IsPale = true }) { Position = new(540, 1000) },
            new SceneObject("Bunting", new Tiles("world/bunting", new(540, 0))) { Position = new(0, 520), Scale = new(1.3f) },
            Actor("worker", 90, 1330, 1.5f, "cheer", new Hopping(0, 14)),
            Actor("ork", 245, 1330, 1.5f, "idle", new Hopping(1, 10)),
            Actor("princess", 390, 1330, 1.5f, "wave", new Hopping(2, 14)),
            Actor("king", 555, 1330, 2, "wave", new Hopping(3, 8)),
            Actor("drummer", 725, 1330, 1.5f, "drum", new Hopping(4, 14)),
            Actor("ork/ork-shaman", 870, 1330, 1.5f, "idle", new Hopping(5, 10)),
            Actor("collector", 1010, 1330, 1.5f, "idle", new Hopping(6, 14)),
            Thing("feast-table", 540, 1390, 1.12f),
            Thing("pie", 250, 1325, 0.9f), Thing("pie", 555, 1330, 1.2f), Thing("pie", 850, 1325, 0.9f),
            Thing("fruit-basket", 100, 1325, 1), Thing("fruit-basket", 405, 1325, 1), Thing("fruit-basket", 705, 1325, 1), Thing("fruit-basket", 985, 1325, 1),
            new SceneObject("Confetti", confetti));
        picture.Add(new Celebrating(confetti));
        return picture;
    }

    public static Box BuildNap() => Picture(Backdrop.Night,
        new SceneObject("Moon", new Sprite("world/moon")) { Position = new(840, 420) },
        IntroPictures.Stars(),
        Thing("pine", 70, 1150, 1.3f),
        Thing("castle", 330, 1190, 1),
        Thing("pie-dish", 300, 1330, 1.3f),
        Actor("king", 520, 1380, 2.2f, "sleep"),
        Actor("ork", 870, 1380, 1.8f, "idle"),
        Snores(600, 880, 1.7f));

    private sealed class Celebrating(Particles confetti) : Component
    {
        protected override void OnStarted() => StartRoutine(Throw());

        private IEnumerator<Wait> Throw()
        {
            for (var i = 0; ; i++)
            {
                confetti.Confetti(new(140 + 230 * i % 900, 900), 14);
                yield return Wait.RealSeconds(0.45f);
            }
        }
    }
}
