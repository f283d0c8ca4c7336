namespace Brimvale;

/// <summary>The thieves that were caught.</summary>
public sealed class PopupPrison : Popup
{
    public static Box Build() => Kit.PicturePopup(new PopupPrison(), Hue.Purple, "icons/thief");
}
