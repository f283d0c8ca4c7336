/*
 * Moves a few small things along the same way in an endless loop, evenly spaced in time. Build
 * makes three of them and puts them beside the component that drives them, under one inactive
 * parent; whoever wants them seen has to activate it.
 */
namespace Brimvale;

/// <summary>Small things that rise from somebody one after the other, as long as they are shown: snores, music.</summary>
internal sealed class Rising(SceneObject[] things, Vector2 way) : Component
{
    private const float Seconds = 2.4f;
    private const float Sway = 14;

    protected override void OnFrame()
    {
        for (var i = 0; i < things.Length; i++)
        {
            // Each thing's share of its way, shifted by its index. At time 1.2 the three stand at
            // 0.5, 0.83 and 0.17.
            var done = (float)((Time.Now / Seconds + i / (double)things.Length) % 1);
            things[i].Position = way * done + new Vector2(Sway * MathF.Sin(done * 7), 0);
            things[i].Scale = new Vector2(0.5f + 0.7f * done);
            // Fades in over the first sixth of the way and out over the last third, so the jump
            // back to the start isn't seen.
            things[i].Alpha = MathF.Min(1, 3 * (1 - done)) * MathF.Min(1, 6 * done);
        }
    }

    /// <summary>The letters of somebody who sleeps.</summary>
    public static SceneObject Snores(Vector2 place) => Build("Snores", place, new(60, -110), () => new Label("Z", 46) { Style = TextStyle.Outlined });

    public static SceneObject Notes(Vector2 place, Vector2 way) => Build("Notes", place, way, () => new Sprite("icons/music") { Size = new(46) });

    private static SceneObject Build(string name, Vector2 place, Vector2 way, Func<Component> draw)
    {
        var things = new SceneObject[3];
        for (var i = 0; i < things.Length; i++) things[i] = new SceneObject("Thing", draw());
        return new SceneObject(name, [new Rising(things, way), .. things]) { Position = place, Active = false };
    }
}
