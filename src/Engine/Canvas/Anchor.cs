using System.Numerics;

namespace Brimvale.Engine;

/// <summary>
/// Which part of its parent a box holds on to, from 0 (left, top) to 1 (right, bottom). Where both sides are the same the box
/// keeps its size, else it stretches between them.
/// </summary>
public readonly record struct Anchor(float X, float Y, float EndX, float EndY)
{
    public static readonly Anchor TopLeft = At(0, 0);
    public static readonly Anchor Top = At(0.5f, 0);
    public static readonly Anchor TopRight = At(1, 0);
    public static readonly Anchor MiddleLeft = At(0, 0.5f);
    public static readonly Anchor Centre = At(0.5f, 0.5f);
    public static readonly Anchor MiddleRight = At(1, 0.5f);
    public static readonly Anchor BottomLeft = At(0, 1);
    public static readonly Anchor Bottom = At(0.5f, 1);
    public static readonly Anchor BottomRight = At(1, 1);

    /// <summary>The whole parent.</summary>
    public static readonly Anchor Fill = new(0, 0, 1, 1);

    /// <summary>Full width, at the top.</summary>
    public static readonly Anchor FillTop = new(0, 0, 1, 0);
    public static readonly Anchor FillMiddle = new(0, 0.5f, 1, 0.5f);
    public static readonly Anchor FillBottom = new(0, 1, 1, 1);

    public static Anchor At(float x, float y) => new(x, y, x, y);

    internal bool Stretches(int axis) => axis == 0 ? X != EndX : Y != EndY;

    internal float From(int axis) => axis == 0 ? X : Y;

    internal float To(int axis) => axis == 0 ? EndX : EndY;

    /// <summary>The point of the box that lies on the anchor when nothing else is said.</summary>
    internal Vector2 Hold => new((X + EndX) / 2, (Y + EndY) / 2);
}

/// <summary>Distances from the four sides.</summary>
public readonly record struct Margin(float Left, float Top, float Right, float Bottom)
{
    public Margin(float all) : this(all, all, all, all) { }

    public Margin(float sides, float ends) : this(sides, ends, sides, ends) { }

    /// <summary>The room that an interface part leaves for its content.</summary>
    public static Margin Within(string picture) =>
        Slice.Find(picture)?.Inside is { } inside ? new Margin(inside.Left, inside.Top, inside.Right, inside.Bottom) : default;

    internal Vector2 Start => new(Left, Top);

    internal Vector2 Sum => new(Left + Right, Top + Bottom);

    public static implicit operator Margin(float all) => new(all);
}
