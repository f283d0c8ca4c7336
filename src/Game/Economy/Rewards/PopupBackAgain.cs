namespace Brimvale;

/// <summary>Pays what the kingdom earned while the player was away.</summary>
public sealed class PopupBackAgain : Popup
{
    public double Cash { get; private set; }

    public void Open(double cash)
    {
        Cash = cash;
        Open();
    }

    public static Box Build() => Kit.Popup(new PopupBackAgain(), ContentData.getLabelText("PopupBackAgain_Title"));
}
