namespace Brimvale.Bots.Habits;

/// <summary>Taps everybody who turns up, takes what he brings, and empties the piggy bank when it is worth the way.</summary>
internal sealed class Guests(Hands hands) : IHabit
{
    private const int WorthTheWay = 5;
    private const double BetweenDrummers = 15;
    private const double WayToWork = 8;

    private double _nextDrummer;

    public bool Act()
    {
        if (!UI.IsGameFree) return false;
        if (Receive("balloon", Balloon.Current) || Receive("jester", Joker.Current)) return true;
        foreach (var robber in RobberBand.activeRobberBand.ToList())
            if (Catch(robber)) return true;
        if (LetDrum()) return true;
        return ThiefService.GetPiggyBank() >= WorthTheWay && hands.Finger.Tap(World.instance.PrisonControl) && EmptyPrison();
    }

    private bool Receive(string name, Visitor? visitor)
    {
        if (visitor is not { IsHere: true } || !hands.Finger.Tap(visitor)) return false;
        // He takes his leave before his popup opens.
        hands.Wait(1.8);
        if (!UI.IsAnyPopupOpen || UI.currentPopup is not HelperPopup offer) return true;
        if (hands.Finger.Tap(offer, "Watch")) hands.WatchFilm();
        hands.Finger.Settle();
        if (offer is PopupJoker jester) hands.Timeline.Visit(name, new(jester.bonusCash, CurrencyType.Gold));
        else if (UI.currentPopup is PopupChest chest) hands.Timeline.Visit(name, chest.Content);
        return true;
    }

    private bool Catch(Robber robber)
    {
        if (!robber.IsHere || !hands.Finger.Reveal(robber) || !hands.Finger.Tap(robber)) return false;
        // His gold is hardly worth the tap; the diamonds wait in the prison.
        hands.Timeline.Visit("robber", new(0, CurrencyType.Gold));
        return true;
    }

    /// <summary>A drummer brings what the kingdom earns more while he drums, but for its boosts: nobody else is helped by them.</summary>
    private bool LetDrum()
    {
        if (Time.Real < _nextDrummer) return false;
        _nextDrummer = Time.Real + BetweenDrummers;
        foreach (var drummer in World.instance.Object.All<Drummer>())
        {
            var income = DataService.data.idleCash;
            if (drummer.Record is not { TrommlerState: TrommlerState.wait } record || !hands.Finger.Tap(drummer)) continue;
            hands.Wait(WayToWork);
            var gain = income > 0 ? Math.Max(0, DataService.data.idleCash / income - 1) : 0;
            hands.Timeline.Visit("drummer", new(gain * DataService.data.simlpeIdleCash * record.Duration, CurrencyType.Gold));
            return true;
        }
        return false;
    }

    private bool EmptyPrison()
    {
        hands.Finger.Settle();
        if (UI.currentPopup is not PopupPrison prison) return true;
        hands.Timeline.Visit("prison", new(ThiefService.GetPiggyBank(), CurrencyType.Diamonds));
        hands.Finger.Tap(prison, "Empty");
        hands.Finger.Settle();
        return true;
    }
}
