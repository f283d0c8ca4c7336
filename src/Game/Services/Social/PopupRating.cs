namespace Brimvale;

/// <summary>Asks how the player likes the game.</summary>
public sealed class PopupRating : Popup
{
    public Action? Callback { get; set; }

    public static Box Build() => Kit.Popup(new PopupRating(), ContentData.getLabelText("PopupRating_Title"));
}
