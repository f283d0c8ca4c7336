/*
 * Builds a scene of fixed load: 200 figures and 60 labels in grids over the same area, and a
 * component that tops up flying coins on each frame.
 */
using System.Numerics;

namespace Brimvale.Bench;

/// <summary>The busy scene, built as the game builds its own.</summary>
internal static class CrowdScene
{
    public const int Characters = 200;
    public const int Labels = 60;
    public const int Particles = 300;

    public static readonly string[] Kinds = ["worker", "knight", "ork", "collector"];

    public static SceneObject Build()
    {
        var world = new SceneObject("Crowd");
        for (var i = 0; i < Characters; i++)
            world.Add(new SceneObject("Character", new Figure(Kinds[i % Kinds.Length])) { Position = PlaceOf(i, 10) });
        for (var i = 0; i < Labels; i++)
            world.Add(new SceneObject("Label", new Label(TextOf(i), 32)) { Position = PlaceOf(i, 6) });
        var particles = new Particles();
        world.Add(new SceneObject("Particles", new Refill(particles), particles));
        return world;
    }

    /// <summary>
    /// For example, index 28 gives 1036 % 1000, so "36 gold". As 37 and 1000 share no factor, the
    /// 60 labels all differ.
    /// </summary>
    public static string TextOf(int index) => $"{index * 37 % 1000} gold";

    public static Vector2 PlaceOf(int index, int columns)
    {
        // The column count alone tells which crowd is meant: 10 gives 20 rows of characters, 6
        // gives 10 rows of labels.
        var rows = (columns == 10 ? Characters : columns == 6 ? Labels : Particles) / columns;
        // Columns are centred, while rows start at the top edge: with 10 columns index 0 lands at
        // (-5.13, 9.6) and index 199 at (5.13, -9.02).
        return new Vector2((index % columns + 0.5f) / columns * 11.4f - 5.7f, 9.6f - index / columns * 19.6f / rows);
    }

    /// <summary>Keeps as many coins in the air as there can be.</summary>
    private sealed class Refill(Particles particles) : Component
    {
        protected internal override void OnFrame()
        {
            // At most nine start in a frame, so an empty sky takes at least 34 frames to fill.
            for (var i = 0; i < 9 && particles.Count < Particles; i++)
                particles.Fly("icons/coin", new Vector2(-400, 700 - i * 100), new Vector2(400, 100 - i * 100), 1);
        }
    }
}
