namespace Brimvale;

/// <summary>A screen that covers the game; built when it is entered, gone when it is left.</summary>
public abstract class LayerBase : Component
{
    public virtual void DeleteLayer() => Object.Destroy();
}
