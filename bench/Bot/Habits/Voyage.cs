namespace Brimvale.Bots.Habits;

/// <summary>With the next kingdom's key in hand he follows the hand that leads to the ship.</summary>
internal sealed class Voyage(Hands hands) : IHabit
{
    private const double Reading = 2;

    public bool Act()
    {
        if (!PrestigeService.HasKeyForNextPrestige() || TutorialGuide.Current.Live()?.Pointer is not { IsActive: true } hand) return false;
        hands.Wait(Reading);
        if (!hand.IsActive) return true;
        hands.Game.Tap(hand.Place.X, hand.Place.Y);
        hands.Finger.Settle();
        if (UI.currentPopup is PopupPrestige popup) hands.Finger.Tap(popup, "Sail");
        return true;
    }
}
