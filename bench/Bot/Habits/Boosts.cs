namespace Brimvale.Bots.Habits;

/// <summary>Once a minute: lets the managers cheer, films and crystals boost the kingdom, and takes today's gift.</summary>
internal sealed class Boosts(Hands hands) : IHabit
{
    private const double Pause = 60;

    private double _next;

    public bool Act()
    {
        if (Time.Real < _next || !Tutorial.HasReached(WorldData.TurorialState.showBooster)) return false;
        _next = Time.Real + Pause;
        Cheer(CollectorManager.instance!.booster);
        foreach (var field in World.instance.parcelList.ToList()) Cheer(field.booster);
        if (!Tutorial.HasReached(WorldData.TurorialState.BuyNextTarget)) return true;
        if (BoosterManager.Rest == TimeSpan.Zero && hands.Finger.Tap(UI.instance!.boosterButton.Button))
        {
            hands.Finger.Settle();
            if (UI.currentPopup is PopupBooster popup) Watch(hands, popup);
        }
        if (ShopPlayerDataService.IsDailyRewardReady() && hands.Finger.Tap(UI.instance!.leftUI, "DailyGift"))
        {
            hands.Finger.Settle();
            if (UI.currentPopup is PopupShop gift) hands.Finger.Tap(gift, "Buy");
            hands.Finger.Settle();
        }
        StartCrystals();
        return true;
    }

    public static void Watch(Hands hands, PopupBooster popup)
    {
        if (hands.Finger.Tap(popup, "Film")) hands.WatchFilm();
        hands.Buyer.Close(popup);
    }

    private void StartCrystals()
    {
        if (BoosterService.GetAllPlayerBooster(BoosterType.GoldIncome).TrueForAll(booster => booster.BoosterPlayerData.IsInRunningState)
            || !hands.Finger.Tap(World.instance.Object.All<Crystal>().FirstOrDefault()?.Touch)) return;
        hands.Finger.Settle();
        foreach (var booster in UI.Layer<GlobalBoosts>()?.Screen.All<GlobalBoostsItem>().ToList() ?? [])
            if (booster.StartButton.Active && hands.Finger.Tap(booster.StartButton.Get<ButtonBase>())) hands.Finger.Settle();
        hands.Buyer.Leave();
    }

    private void Cheer(ButtonBooster booster)
    {
        if (booster.boosterState == CountdownButton.BoosterState.available) hands.Finger.Tap(booster);
    }
}
