using System.Numerics;

namespace Brimvale.Engine;

/// <summary>Starts changes over time. Start values are read when a motion starts, after its delay; the end is hit exactly.</summary>
public static class Motion
{
    public static Tween Move(this SceneObject item, Vector2 to, float seconds)
    {
        var from = Vector2.Zero;
        return Start(item, seconds, () => from = item.Position, t => item.Position = Between(from, to, t));
    }

    /// <summary>Moves to a place in the world, in units.</summary>
    public static Tween MoveInWorld(this SceneObject item, Vector2 to, float seconds)
    {
        var from = Vector2.Zero;
        return Start(item, seconds, () => from = item.WorldPosition, t => item.WorldPosition = Between(from, to, t));
    }

    public static Tween Resize(this SceneObject item, Vector2 to, float seconds)
    {
        var from = Vector2.One;
        return Start(item, seconds, () => from = item.Scale, t => item.Scale = Between(from, to, t));
    }

    public static Tween Resize(this SceneObject item, float to, float seconds) => item.Resize(new Vector2(to), seconds);

    public static Tween Turn(this SceneObject item, float degrees, float seconds)
    {
        var from = 0f;
        return Start(item, seconds, () => from = item.Rotation, t => item.Rotation = Between(from, degrees, t));
    }

    public static Tween Fade(this SceneObject item, float alpha, float seconds)
    {
        var from = 1f;
        return Start(item, seconds, () => from = item.Alpha, t => item.Alpha = Between(from, alpha, t));
    }

    public static Tween Value(this SceneObject item, float from, float to, float seconds, Action<float> step) =>
        Start(item, seconds, null, t => step(Between(from, to, t)));

    /// <summary>Calls back once after so many seconds of game time.</summary>
    public static Tween Delay(this SceneObject item, float seconds, Action action) => Start(item, 0, null, null).After(seconds).Then(action);

    /// <summary>Drops all motions and delayed calls of the object without running their completions.</summary>
    public static void Cancel(SceneObject? item)
    {
        if (item != null) Runtime.Current.Tweens.Cancel(item);
    }

    public static bool IsMoving(this SceneObject item) => Runtime.Current.Tweens.Has(item);

    private static Tween Start(SceneObject item, float seconds, Action? begin, Action<float>? step)
    {
        var tween = new Tween(item, seconds, begin, step);
        return item.IsMissing() ? tween : Runtime.Current.Tweens.Add(tween);
    }

    private static float Between(float from, float to, float t) => t == 1 ? to : from + (to - from) * t;

    private static Vector2 Between(Vector2 from, Vector2 to, float t) => t == 1 ? to : from + (to - from) * t;
}
