namespace Brimvale;

/// <summary>Tells friends of the game.</summary>
public sealed class PopupShareWithFriends : Popup
{
    public static Box Build() => Kit.Popup(new PopupShareWithFriends(), ContentData.getLabelText("PopupShareWithFriends_Title"));
}
