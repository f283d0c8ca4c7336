namespace Brimvale.Bots.Habits;

/// <summary>Tears the wall down, builds and opens the new field.</summary>
internal sealed class Conquest(Hands hands) : IHabit
{
    public bool Act()
    {
        if (Obstacle.instance!.IsConquestPending && hands.Finger.Tap(Obstacle.instance.deleteButton))
        {
            hands.Wait(3);
            return true;
        }
        if (World.instance.currentParcel is not { } field) return false;
        if (field.data.parcelState == ParcelData.ParcelState.construction && field.ConstructionSiteUI.IsActive && hands.Finger.Tap(field.ConstructionSiteUI, "AdButton"))
        {
            if (!field.ConstructionSiteUI.IsAdFree) hands.WatchFilm();
            hands.Finger.Settle();
            return true;
        }
        if (!field.openButton.IsActive || !hands.Finger.Tap(field.openButton)) return false;
        hands.Wait(1.5);
        return true;
    }
}
