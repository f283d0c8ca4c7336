using System.Numerics;
using SkiaSharp;

namespace Brimvale.Engine;

/// <summary>Makes its box, or a rectangle around its object's origin, feel touches.</summary>
public class TouchArea : Component, IPointerTarget
{
    /// <summary>Where there is no box; also widens a box that is smaller than a finger.</summary>
    public SKRect Area { get; set; }

    public event Action? Pressed;

    /// <summary>Lifted after a press, wherever the finger is by then.</summary>
    public event Action? Released;

    /// <summary>The finger wandered off or began to drag.</summary>
    public event Action? Left;

    public event Action? Clicked;

    public bool IsPressed { get; private set; }

    public virtual bool Contains(Vector2 point) =>
        Area.Contains(point.X, point.Y) || Box?.Area.Contains(point.X, point.Y) == true;

    public Vector2 Centre => Box is { Area: { IsEmpty: false } area } ? new Vector2(area.MidX, area.MidY) : new Vector2(Area.MidX, Area.MidY);

    public virtual void OnPointerDown(Vector2 position)
    {
        IsPressed = true;
        Pressed?.Invoke();
    }

    public virtual void OnPointerUp(Vector2 position)
    {
        IsPressed = false;
        Released?.Invoke();
    }

    public virtual void OnPointerLeave()
    {
        IsPressed = false;
        Left?.Invoke();
    }

    public virtual void OnClick(Vector2 position) => Clicked?.Invoke();
}
