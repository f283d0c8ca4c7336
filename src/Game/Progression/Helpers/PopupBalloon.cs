namespace Brimvale;

/// <summary>The gift that a balloon brings.</summary>
public sealed class PopupBalloon : Popup
{
    public static Box Build() => Kit.PicturePopup(new PopupBalloon(), Hue.Blue, "icons/gift");
}
