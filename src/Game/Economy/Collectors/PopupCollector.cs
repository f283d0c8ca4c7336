namespace Brimvale;

/// <summary>Raises the level of the collectors.</summary>
public sealed class PopupCollector : LevelPopup
{
    public static Box Build() => Kit.Popup(new PopupCollector { popupTyp = PopupType.collector }, ContentData.getLabelText("PopupCollector_Title"));
}
