using System.Numerics;

namespace Brimvale.Engine;

/// <summary>A component that can be touched. Positions are pixels of the window.</summary>
public interface IPointerTarget
{
    /// <summary>Whether a point of the object, in its design pixels, belongs to it.</summary>
    bool Contains(Vector2 point);

    /// <summary>Where a finger would aim, in the object's design pixels.</summary>
    Vector2 Centre => Vector2.Zero;

    void OnPointerDown(Vector2 position) { }

    /// <summary>Lifted, wherever the pointer is by then.</summary>
    void OnPointerUp(Vector2 position) { }

    /// <summary>Wandered off or was taken over by a drag.</summary>
    void OnPointerLeave() { }

    /// <summary>Pressed and lifted on the object.</summary>
    void OnClick(Vector2 position) { }
}

/// <summary>A component that can be dragged by anything on it.</summary>
public interface IDragTarget
{
    void OnDragBegin(Vector2 position) { }

    void OnDrag(Vector2 position, Vector2 step);

    void OnDragEnd(Vector2 position) { }
}

/// <summary>A component that the mouse wheel moves.</summary>
public interface IWheelTarget
{
    void OnWheel(Vector2 steps);
}
