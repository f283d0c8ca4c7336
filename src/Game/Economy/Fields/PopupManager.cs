namespace Brimvale;

/// <summary>Hires the manager of a field or of the collectors.</summary>
public sealed class PopupManager : LevelPopup
{
    private CollectorManager? _collectorManager;

    public void Init(Parcel parcel) => (targetParcel, _collectorManager) = (parcel, null);

    public void Init(CollectorManager collectorManager) => (targetParcel, _collectorManager) = (null, collectorManager);

    public static Box Build() => Kit.Popup(new PopupManager(), ContentData.getLabelText("PopupManager_Title"));
}
