using System.Numerics;
using SkiaSharp;

namespace Brimvale.Engine;

/// <summary>Everything in its box as one: faded together, clipped, or deaf to touches.</summary>
public sealed class Group : Component, IChildFrame
{
    /// <summary>Opacity of the whole; parts that lie over each other don't shine through.</summary>
    public float Alpha { get; set; } = 1;

    /// <summary>Cuts off what reaches beyond the box.</summary>
    public bool Clips { get; set; }

    /// <summary>False: touches go through to what lies behind.</summary>
    public bool TakesTouches { get; set; } = true;

    public void BeginChildren(Painter painter)
    {
        painter.Canvas.Save();
        if (Clips) painter.Canvas.ClipRect(Box!.Area, SKClipOperation.Intersect, true);
        if (Alpha < 1) painter.Canvas.SaveLayer(painter.Faded(Alpha));
    }

    public void EndChildren(Painter painter)
    {
        if (Alpha < 1) painter.Canvas.Restore();
        painter.Canvas.Restore();
    }

    public bool LetsThrough(Vector2 point) => TakesTouches && (!Clips || Box!.Area.Contains(point.X, point.Y));
}
