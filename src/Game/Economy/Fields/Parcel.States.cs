namespace Brimvale;

using ParcelState = ParcelData.ParcelState;

/// <summary>From the construction site through the first opening to the field at work.</summary>
public sealed partial class Parcel
{
    private const float PopSeconds = 0.25f;

    public void SetParcelState(ParcelState newState)
    {
        Active = true;
        var isWorked = newState is ParcelState.active or ParcelState.open;
        content.Active = isWorked;
        data.parcelState = newState == ParcelState.open ? ParcelState.active : newState;
        ShowStage();
        ShowRest();
        if (isWorked) UI.SetIdleCash();
        else DataService.SaveData();
    }

    /// <summary>The wall has moved on: the construction of this new field begins.</summary>
    public void SpawnParcel()
    {
        data.lockTime = ValueLibrary.Instance!.factoryLockTime;
        ParcelService.StartConstruction(data.id);
        SetParcelState(ParcelState.construction);
        PopUp(Ground, 0);
    }

    /// <summary>The player opens the finished field.</summary>
    public void OpenParcel()
    {
        SoundFX.PlaySound("NewParcel");
        SetParcelState(ParcelState.open);
        isAvailable = true;
        foreach (var worker in workerList) FadeInItem(worker.Object, 0);
    }

    /// <summary>Lets something appear, with a sound.</summary>
    public static void FadeInItem(SceneObject target, float delay)
    {
        target.Active = true;
        PopUp(target, delay);
        target.Delay(delay, () => SoundFX.PlaySound("ItemPop"));
    }

    private static void PopUp(SceneObject target, float delay)
    {
        target.Scale = Vector2.Zero;
        target.Resize(1, PopSeconds).With(Ease.OutBack).After(delay);
    }
}
