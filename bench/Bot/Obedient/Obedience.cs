namespace Brimvale.Bots.Obedient;

/// <summary>
/// Does what the hand asks for, in the kingdom, in screens and in popups. When it rests, he saves for a minute; then the rest of his
/// gold goes into what it showed last.
/// </summary>
internal sealed class Obedience(Hands hands) : IHabit
{
    private const double Reading = 2.5;
    private const double Thinking = 1;
    private const double BetweenLevels = 0.4;
    private const double Saving = 60;
    private const double ScrollTime = 0.6;
    private const int MostSteps = 24;

    private WorldData.TurorialState _step;
    private Component? _last;
    private double _lastPurchase;

    private static PlayerWorldData Data => DataService.data;

    /// <summary>All that gold buys here. The purse doesn't tell, for the collectors may bring more than he spends.</summary>
    private static int Possessions =>
        Data.collectorLevelCount + (Data.hasCollectorManager ? 1 : 0) + Data.ParcelDataCollection.ParcelDatas.Sum(land => land.levelCount + (land.hasManager ? 1 : 0))
        + (Data.Battlefield.knights?.Sum(knight => knight.state == KnightData.State.active ? knight.levelCount + 1 : 0) ?? 0);

    public bool Act()
    {
        // Who is told to fight does so: see SteadyFight.
        if (TutorialGuide.Current.Live() is not { } guide || guide.Pointer is { IsActive: true, Aim: Weapon }) return false;
        if (guide.Pointer is { IsActive: true, Aim: { } aim })
        {
            hands.Wait(_step == Data.turorialState ? Thinking : Reading);
            _step = Data.turorialState;
            // It may have changed its mind meanwhile.
            if (guide.Pointer.Aim == aim) Follow(guide.Pointer);
            return true;
        }
        return SpendTheRest();
    }

    private void Follow(PointingHand hand)
    {
        for (var step = 0; hand is { IsActive: true, IsFar: true } && step < MostSteps; step++) GoThere(hand);
        if (hand.Aim is not { } aim) return;
        var before = Possessions;
        hands.Game.Tap(hand.Place.X, hand.Place.Y);
        hands.Finger.Settle();
        switch (UI.currentPopup)
        {
            case LevelPopup { tutoralArrow: { } arrow } popup:
                _last = aim;
                for (; arrow.IsActive && hands.Finger.Tap(popup.buttonConfirm); hands.Wait(BetweenLevels)) { }
                hands.Buyer.Close(popup);
                break;
            case PopupManager popup:
                hands.Finger.Tap(popup, "Hire");
                break;
            case PopupShop or PopupRitter:
                hands.Finger.Tap(UI.currentPopup, "Buy");
                break;
        }
        // In the barracks he stays at a knight as long as the hand does.
        for (var more = 0; more < MostSteps && UI.Layer<CasernLayer>() != null && hand.Aim == aim && hands.Finger.Tap(aim); more++) hands.Wait(BetweenLevels);
        hands.Finger.Settle();
        Note(before);
    }

    /// <summary>By the arrow that it taps at, else by hand.</summary>
    private void GoThere(PointingHand hand)
    {
        if (HitTest.Find(hand.Place) is Component arrow && arrow.Object.GetInParents<CameraScroller>() != null && hands.Finger.Tap(arrow)) hands.Wait(ScrollTime);
        else hands.Finger.ScrollTowards(hand.Aim!);
    }

    private bool SpendTheRest()
    {
        if (!UI.IsGameFree || _last == null || Time.Real - _lastPurchase < Saving || !hands.Finger.Tap(_last)) return false;
        var before = Possessions;
        hands.Finger.Settle();
        if (UI.currentPopup is LevelPopup popup)
        {
            hands.Finger.Tap(popup.buttonConfirm);
            hands.Buyer.Close(popup);
        }
        Note(before);
        return true;
    }

    private void Note(int before)
    {
        _lastPurchase = Time.Real;
        if (Possessions > before) hands.Timeline.Purchase();
    }
}
