namespace Brimvale;

/// <summary>The land under everything: the wheel moves the view, and a drag that began on a thing no longer counts as a tap on it.</summary>
public sealed class WorldTouch : Component, IPointerTarget, IDragTarget, IWheelTarget
{
    public bool Contains(Vector2 point) => true;

    public void OnDrag(Vector2 position, Vector2 step)
    {
    }

    public void OnWheel(Vector2 steps) => CameraDrag.instance.Live()?.Scroll(steps.Y);
}
