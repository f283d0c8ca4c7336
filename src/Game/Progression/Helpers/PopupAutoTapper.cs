namespace Brimvale;

/// <summary>Lets somebody else tap for a while.</summary>
public sealed class PopupAutoTapper : Popup
{
    public IAutoTapperCallbacks? Callbacks { get; private set; }

    public void Open(IAutoTapperCallbacks callbacks)
    {
        Callbacks = callbacks;
        Open();
    }

    public static Box Build() => Kit.PicturePopup(new PopupAutoTapper(), Hue.Orange, "icons/hand");
}
