namespace Brimvale;

/// <summary>Asks how the player likes the game.</summary>
public sealed class PopupRating : Popup
{
    /// <summary>Hears once that the popup is gone.</summary>
    public Action? Callback { get; set; }

    public override void Exit()
    {
        base.Exit();
        if (Active) return;
        var callback = Callback;
        Callback = null;
        callback?.Invoke();
    }

    public static Box Build() => Kit.PicturePopup(new PopupRating(), Hue.Blue, "icons/star");
}
