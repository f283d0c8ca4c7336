namespace Brimvale;

/// <summary>Asks which of two saves to go on with.</summary>
public sealed class PopupCloudSaveSync : Popup
{
    public static Box Build() => Kit.PicturePopup(new PopupCloudSaveSync(), Hue.Blue, "icons/account");
}
