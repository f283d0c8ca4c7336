namespace Brimvale;

/// <summary>Leads into the next kingdom.</summary>
public sealed class PopupPrestige : Popup
{
    public void Boot(int targetWorldId)
    {
    }

    public static Box Build() => Kit.Popup(new PopupPrestige(), ContentData.getLabelText("PopupPrestige_Title"));
}
