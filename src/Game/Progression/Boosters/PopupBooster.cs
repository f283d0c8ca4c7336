namespace Brimvale;

/// <summary>Boosts the whole kingdom for a while.</summary>
public sealed class PopupBooster : Popup
{
    public static Box Build() => Kit.Popup(new PopupBooster(), ContentData.getLabelText("PopupBooster_Title"));
}
