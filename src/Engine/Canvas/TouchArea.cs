using System.Numerics;
using SkiaSharp;

namespace Brimvale.Engine;

/// <summary>Makes its box, or a rectangle around its object's origin, feel touches.</summary>
public class TouchArea : Component, IPointerTarget
{
    /// <summary>Where there is no box; also widens a box that is smaller than a finger.</summary>
    public SKRect Area { get; set; }

    public event Action? Clicked;

    public virtual bool Contains(Vector2 point) =>
        Area.Contains(point.X, point.Y) || Box?.Area.Contains(point.X, point.Y) == true;

    public Vector2 Centre => Box is { Area: { IsEmpty: false } area } ? new Vector2(area.MidX, area.MidY) : new Vector2(Area.MidX, Area.MidY);

    public virtual void OnClick(Vector2 position) => Clicked?.Invoke();
}
