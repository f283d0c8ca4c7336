namespace Brimvale;

/// <summary>Raises the levels of a field.</summary>
public sealed class PopupParcel : LevelPopup
{
    public static Box Build() => Kit.Popup(new PopupParcel { popupTyp = PopupType.parcel }, ContentData.getLabelText("PopupParcel_Title"));
}
