namespace Brimvale;

/// <summary>Tells friends of the game.</summary>
public sealed class PopupShareWithFriends : Popup
{
    public static Box Build() => Kit.PicturePopup(new PopupShareWithFriends(), Hue.Pink, "icons/heart");
}
