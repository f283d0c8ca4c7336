namespace Brimvale.Engine;

/// <summary>Places a box within the expression that builds it.</summary>
public static class BoxPlacing
{
    /// <summary>A height that isn't given is left to the content.</summary>
    public static T Sized<T>(this T box, float width, float height = float.NaN) where T : Box
    {
        box.Width = width;
        if (!float.IsNaN(height)) box.Height = height;
        return box;
    }

    public static T At<T>(this T box, Anchor anchor, Margin margin = default) where T : Box
    {
        box.Anchor = anchor;
        box.Margin = margin;
        return box;
    }

    /// <summary>Takes the room that is left over in its row or column.</summary>
    public static T Growing<T>(this T box, float share = 1) where T : Box
    {
        box.Grow = share;
        return box;
    }
}
