namespace Brimvale;

/// <summary>The thieves that were caught.</summary>
public sealed class PopupPrison : Popup
{
    public static Box Build() => Kit.Popup(new PopupPrison(), ContentData.getLabelText("PopupPrison_Title"));
}
