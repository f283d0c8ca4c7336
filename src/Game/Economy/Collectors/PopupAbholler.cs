namespace Brimvale;

/// <summary>Speeds the collectors up for a while.</summary>
public sealed class PopupAbholler : Popup
{
    public static Box Build() => Kit.Popup(new PopupAbholler(), ContentData.getLabelText("PopupAbholler_Title"));
}
