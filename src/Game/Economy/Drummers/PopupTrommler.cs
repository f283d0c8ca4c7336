namespace Brimvale;

/// <summary>Lets the drummers drum.</summary>
public sealed class PopupTrommler : Popup
{
    public ITrommlerCallbacks? Callbacks { get; set; }

    public int DrummerId { get; private set; }

    public void Open(int id)
    {
        DrummerId = id;
        Open();
    }

    public static Box Build() => Kit.PicturePopup(new PopupTrommler(), Hue.Orange, "characters/drummer");
}
