using Brimvale.Bots.Habits;

namespace Brimvale.Bots.Greedy;

/// <summary>Goes where the tutorial's hand points, as long as that leads somewhere.</summary>
internal sealed class Pointers(Hands hands) : IHabit
{
    /// <summary>Nobody taps at once: a new step is read.</summary>
    private const double Reading = 3;

    private int _taps;
    private WorldData.TurorialState _step;

    private static PlayerWorldData Data => DataService.data;

    public bool Act()
    {
        // Later he knows better.
        if (Data.turorialState == WorldData.TurorialState.NextTargetPurchased) return false;
        if (TutorialGuide.Current.Live() is not { Pointer: { IsActive: true } hand }) return false;
        if (_step != Data.turorialState)
        {
            (_step, _taps) = (Data.turorialState, 0);
            hands.Wait(Reading);
            return true;
        }
        // A hand that leads nowhere yet: the player lacks something, and goes on playing.
        if (_taps++ % 8 > 2 || (Data.turorialState is WorldData.TurorialState.enableArmy && !CanHire())) return false;
        hands.Game.Tap(hand.Place.X, hand.Place.Y);
        hands.Finger.Settle();
        switch (UI.currentPopup)
        {
            case PopupParcel popup: return hands.Finger.Tap(popup, "Confirm");
            case PopupCollector popup: return hands.Finger.Tap(popup, "LevelUp");
            case PopupManager popup: return hands.Finger.Tap(popup, "Hire");
            case PopupBooster popup: Boosts.Watch(hands, popup); break;
        }
        if (UI.Layer<CasernLayer>() != null)
        {
            hands.Buyer.Leave();
            hands.Buyer.Knight(Data.Battlefield.knights![1]);
        }
        return true;
    }

    private static bool CanHire() => KnightTraining.CanPay(KnightService.GetKnightPrice(1, 0));
}
