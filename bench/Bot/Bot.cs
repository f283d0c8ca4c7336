namespace Brimvale.Bots;

/// <summary>
/// Plays the game as a greedy player would, with nothing but a finger: goes where the tutorial points, taps workers until they have
/// managers, buys what pays back soonest, and fights.
/// </summary>
public sealed class Bot
{
    private const float Step = 0.05f;

    /// <summary>Seconds of fighting before he looks around again.</summary>
    private const double Round = 6;

    private const double SecondsBetweenBoosts = 60;

    /// <summary>Nobody taps at once: a new step of the tutorial is read, and a purchase thought about.</summary>
    private const double Reading = 3;

    private const double Thinking = 1;

    private readonly GameHost _game;
    private readonly Finger _finger;
    private readonly Buyer _buyer;
    private readonly Strategy _strategy;
    private double _nextBoosts;
    private double _nextLook;
    private int _pointerTaps;
    private WorldData.TurorialState _step;

    public Bot(GameHost game)
    {
        _game = game;
        game.Step = Step;
        Timeline = new Timeline(() => game.Time.GetUtcNow().UtcDateTime);
        _finger = new Finger(game);
        _buyer = new Buyer(_finger, Timeline);
        _strategy = new Strategy(_buyer);
    }

    public Timeline Timeline { get; }

    private static PlayerWorldData Data => DataService.data;

    /// <summary>Through the start page into the kingdom.</summary>
    public void Enter()
    {
        _game.WaitUntil(() => StartPage.Current != null, "the start page is there");
        _game.Wait(1);
        if (Preferences.GetInt(StartPage.AcceptPrivacy) != 1) _game.Tap("PrivacyPanel/Content/Buttons/Confirm");
        _game.WaitUntil(() => UI.HasLoadedCompletely, "the game is open");
    }

    public void Play(TimeSpan time)
    {
        for (var end = Time.Real + time.TotalSeconds; Time.Real < end;)
        {
            if (!Act()) _game.Wait(0.3);
            if (Time.Real < _nextLook) continue;
            _nextLook = Time.Real + 1;
            Timeline.Look();
        }
    }

    /// <summary>The player closes the window and comes back.</summary>
    public void Leave(TimeSpan away)
    {
        Timeline.Skip(away);
        _game.Away(away.TotalSeconds);
        _game.Wait(1);
    }

    /// <summary>Does the one thing that matters most now; false when there is nothing to do but wait.</summary>
    private bool Act()
    {
        if (UI.IsAnyPopupOpen) return Answer(UI.currentPopup!);
        if (!UI.IsGameFree)
        {
            _buyer.Leave();
            return true;
        }
        return FollowTheHand() || Work() || MoveOn() || UseBoosts() || Buy() || Fight();
    }

    // ---- popups that open by themselves ----

    private bool Answer(Popup popup)
    {
        switch (popup)
        {
            case PopupChest chest:
                return chest.IsOpen ? _finger.Tap(chest, "Collect") : _finger.Tap(chest, "Open");
            case PopupBackAgain back:
                if (back.Content.Active && _finger.Tap(back, "Watch")) WatchFilm();
                _finger.Tap(back, "Collect");
                _finger.Settle();
                return true;
            default:
                _buyer.Close(popup);
                return true;
        }
    }

    private void WatchFilm() => _game.Wait(7);

    // ---- the tutorial ----

    private bool FollowTheHand()
    {
        if (TutorialGuide.Current.Live() is not { Pointer: { IsActive: true } hand }) return false;
        if (_step != Data.turorialState)
        {
            (_step, _pointerTaps) = (Data.turorialState, 0);
            _game.Wait(Reading);
            return true;
        }
        // A hand that leads nowhere yet: the player lacks something, and goes on playing.
        if (_pointerTaps++ % 8 > 2 || Data.turorialState is WorldData.TurorialState.enableArmy && !CanHire()) return false;
        _game.Tap(hand.Place.X, hand.Place.Y);
        _finger.Settle();
        switch (UI.currentPopup)
        {
            case PopupParcel popup: return _finger.Tap(popup, "Confirm");
            case PopupCollector popup: return _finger.Tap(popup, "LevelUp");
            case PopupManager popup: return _finger.Tap(popup, "Hire");
            case PopupBooster popup: Film(popup); break;
        }
        if (UI.Layer<CasernLayer>() != null)
        {
            _buyer.Leave();
            _buyer.Knight(Data.Battlefield.knights![1]);
        }
        return true;
    }

    private static bool CanHire() => KnightTraining.CanPay(KnightService.GetKnightPrice(1, 0));

    // ---- the kingdom ----

    /// <summary>Whoever has no manager needs a tap for each trip, and a sleeping king pays for being woken.</summary>
    private bool Work()
    {
        var hasTapped = King.Current is { state: King.State.sleeping } king && _finger.Tap(king);
        foreach (var field in World.instance.parcelList)
        {
            if (field.data.hasManager || field.data.parcelState != ParcelData.ParcelState.active) continue;
            foreach (var worker in field.workerList)
                if (worker.workingState == Worker.WorkingState.waiting) hasTapped |= _finger.Tap(worker);
        }
        if (Data.hasCollectorManager || World.instance.parcelList.TrueForAll(field => field.data.credit <= 0)) return hasTapped;
        foreach (var collector in CollectorManager.instance!.collectorList)
            if (collector.collectorState == Collector.CollectorState.waiting) hasTapped |= _finger.Tap(collector);
        return hasTapped;
    }

    /// <summary>Tears the wall down, builds and opens the new field.</summary>
    private bool MoveOn()
    {
        if (Obstacle.instance!.IsConquestPending && _finger.Tap(Obstacle.instance.deleteButton))
        {
            _game.Wait(3);
            return true;
        }
        if (World.instance.currentParcel is not { } field) return false;
        if (field.data.parcelState == ParcelData.ParcelState.construction && field.ConstructionSiteUI.IsActive && _finger.Tap(field.ConstructionSiteUI, "AdButton"))
        {
            if (!field.ConstructionSiteUI.IsAdFree) WatchFilm();
            _finger.Settle();
            return true;
        }
        if (!field.openButton.IsActive || !_finger.Tap(field.openButton)) return false;
        _game.Wait(1.5);
        return true;
    }

    private bool UseBoosts()
    {
        if (Time.Real < _nextBoosts || !Tutorial.HasReached(WorldData.TurorialState.showBooster)) return false;
        _nextBoosts = Time.Real + SecondsBetweenBoosts;
        Boost(CollectorManager.instance!.booster);
        foreach (var field in World.instance.parcelList) Boost(field.booster);
        if (!Tutorial.HasReached(WorldData.TurorialState.BuyNextTarget)) return true;
        if (BoosterManager.Rest == TimeSpan.Zero && _finger.Tap(UI.instance!.boosterButton.Button))
        {
            _finger.Settle();
            if (UI.currentPopup is PopupBooster popup) Film(popup);
        }
        if (ShopPlayerDataService.IsDailyRewardReady() && _finger.Tap(UI.instance!.leftUI, "DailyGift"))
        {
            _finger.Settle();
            if (UI.currentPopup is PopupShop gift) _finger.Tap(gift, "Buy");
            _finger.Settle();
        }
        return true;
    }

    private void Boost(ButtonBooster booster)
    {
        if (booster.boosterState == CountdownButton.BoosterState.available) _finger.Tap(booster);
    }

    private void Film(PopupBooster popup)
    {
        if (_finger.Tap(popup, "Film")) WatchFilm();
        _buyer.Close(popup);
    }

    private bool Buy()
    {
        if (_strategy.Next() is not { } wish) return false;
        _game.Wait(Thinking);
        if (!wish.Buy()) _strategy.Forget(wish);
        return true;
    }

    // ---- the battle ----

    /// <summary>Swings his sword while there is nothing else to do; calls the boss when the army can beat him.</summary>
    private bool Fight()
    {
        if (Controls.Battlefield.GetBattlefieldState() is not { } battle) return false;
        if (BattlePanel.Current is { IsActive: true } panel)
        {
            var ownDamage = KnightService.GetKnightData(0) is { state: KnightData.State.active } swordsman ? swordsman.FinalDPS * 4 : 0;
            if (battle.KnightDPS + ownDamage < battle.BossDPSNeeded || !_finger.Tap(panel.startButton)) return false;
            _finger.Settle();
        }
        if (!Controls.Battlefield.IsBattlefieldFighting() || Weapon.instance is not { IsActive: true } sword) return false;
        var isBoss = battle.IsBossFight;
        for (var end = Time.Real + (isBoss ? 31 : Round); Time.Real < end && Controls.Battlefield.IsBattlefieldFighting();)
            if (!_finger.Tap(sword)) return false;
        return true;
    }
}
