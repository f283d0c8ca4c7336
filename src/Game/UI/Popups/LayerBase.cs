namespace Brimvale;

/// <summary>A screen that covers the game; built when it is entered, gone when it is left. See UI/Kit/README.md.</summary>
public abstract class LayerBase : Component
{
    /// <summary>For layers with pages of their own: true when this only closed a page, and the layer stays.</summary>
    public virtual bool GoBack() => false;

    /// <summary>Without the player's doing.</summary>
    protected void CloseItself()
    {
        UI.SetState(UI.State.game);
        LateTaps.Catch();
    }

    /// <summary>Who has something to save or to unsubscribe does it here and calls the base.</summary>
    public virtual void DeleteLayer() => Object.Destroy();
}
