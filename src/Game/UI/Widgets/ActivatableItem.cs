using SkiaSharp;

namespace Brimvale;

/// <summary>Something that shows whether it can be used now, and is asked again after every change of money or progress.</summary>
public abstract class ActivatableItem : Component
{
    public enum State
    {
        hidden,
        inactive,
        highlighted,
        active,
        ads,
        available,
    }

    public State state { get; private set; }

    /// <summary>Registers the item; who overrides this calls the base.</summary>
    protected override void OnCreated() => UI.AddActivatableItem(this);

    /// <summary>Shows the item as it stands now. Called very often: does nothing costly and changes nothing but the look.</summary>
    public virtual void UpdateValues() { }

    /// <summary>Calls the operation of the new state, also when the item is in it already.</summary>
    public void SetState(State newState)
    {
        switch (newState)
        {
            case State.hidden: SetHidden(); break;
            case State.inactive: SetInactive(); break;
            case State.highlighted: SetHighlighted(); break;
            case State.active: SetActive(); break;
            case State.ads: SetAds(); break;
            case State.available: SetAvailable(); break;
        }
        state = newState;
    }

    public virtual void SetHidden() { }

    public virtual void SetInactive() { }

    public virtual void SetHighlighted() { }

    public virtual void SetActive() { }

    public virtual void SetAds() { }

    public virtual void SetAvailable() { }

    /// <summary>Coloured or grey, as the item's ground can.</summary>
    protected virtual void ShowUsable(bool isUsable)
    {
        if (Object is PriceButton price) price.IsTooDear = !isUsable;
        else if (Get<ButtonFace>() is { } face) face.IsGrey = !isUsable;
        else if (Get<Image>() is { } image) image.Tint = isUsable ? SKColors.White : new SKColor(0, 0, 0, 60);
    }
}
