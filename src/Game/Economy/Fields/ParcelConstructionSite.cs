namespace Brimvale;

/// <summary>
/// Stands over a new field until it is built. Counts down, and finishes at once for a film or for diamonds, the fewer the later.
/// A booster is the timer, so building goes on while the game is closed.
/// </summary>
public sealed class ParcelConstructionSite : Component, IPopUp
{
    private const string Context = "ConstructionSite";

    /// <summary>The full price holds a moment longer than the full time.</summary>
    private const float PriceHold = 1.01f;

    /// <summary>Where its load comes down.</summary>
    private static readonly Vector2 crane = new(104, 96);

    private readonly Button _film;
    private readonly Button _diamonds;
    private readonly ButtonCallback _filmClick = new() { StaysEnabled = true };
    private readonly ButtonCallback _diamondsClick = new() { StaysEnabled = true };
    private readonly GenericTimer _timer = new();
    private readonly Box _filmIcon = Kit.Icon("Film", "icons/video", 54);
    private bool _isListening;

    public ParcelConstructionSite()
    {
        _film = Kit.Button("AdButton", Hue.Blue, "", _filmClick, _filmIcon);
        _diamonds = Kit.Button("SCButton", Hue.Green, "", _diamondsClick, Kit.Icon("Diamond", "icons/diamond", 50));
    }

    public required Parcel Field { get; init; }

    /// <summary>Diamonds for finishing now.</summary>
    public int SCPrice { get; private set; }

    /// <summary>The film button finishes without a film.</summary>
    public bool IsAdFree { get; private set; }

    private int ParcelId => Field.data.id;

    private ParcelSlot Slot => ParcelService.GetParcelSlot(ParcelId)!;

    private BoosterPlayerData? Booster =>
        ParcelService.GetConstructionData(ParcelId) is { } site ? BoosterService.GetBoosterState(site.BoosterInstanceId)?.BoosterPlayerData : null;

    public SceneObject Build(Vector2 place)
    {
        var bar = Kit.Bar("Timer", Hue.Orange, _timer);
        bar.Width = 400;
        return new SceneObject("ConstructionSite",
            this,
            new Sprite("world/building-site"),
            new Column("Controls", bar, new Row("Buttons", _film, _diamonds) { Spacing = 16, Along = Along.Centre }) { Spacing = 18, Width = 480 })
        { Position = place, Active = false };
    }

    /// <summary>Shows the site as it stands now; without a construction the field is simply finished.</summary>
    public void Boot()
    {
        if (ParcelService.GetConstructionData(ParcelId) is not { } site)
        {
            Log.Warning($"No Data for Construction id: {ParcelId}");
            Field.SetParcelState(ParcelData.ParcelState.available);
            return;
        }
        Listen(false);
        ParcelService.RefreshByParcelConstructionBooster(site.BoosterInstanceId);
        if (Booster is { IsInRunningState: false }) BoosterService.StartBoosterInstance(site.BoosterInstanceId);
        if (Booster is not { } booster || booster.GetRestExecutionTime() <= TimeSpan.Zero)
        {
            CompleteConstruction();
            return;
        }
        Active = true;
        Listen(true);
        IsAdFree = ShopPlayerDataService.IsAdFree() || Slot.FreeAd;
        _filmIcon.Active = _diamonds.Active = !IsAdFree;
        _film.Text = ContentData.getLabelText(IsAdFree ? "General_Gratis" : "ConstructionSite_Film");
        _filmClick.Init(OnAdClick);
        _diamondsClick.Init(PayWithDiamonds);
        _timer.OnTimerTick = rest =>
        {
            UpdateCost(rest);
            Field.Effects.Dust(Field.Effects.PlaceOf(Object) + crane, 3, 1.3f);
        };
        _timer.OnTimerEnd = CompleteConstruction;
        _timer.Boot(booster);
        PushNotificationsService.CreateConstructionPush(booster.GetRestExecutionTime());
    }

    /// <summary>The price falls with the time that is left, down to one diamond.</summary>
    public void UpdateCost(TimeSpan timeLeft)
    {
        var part = Math.Clamp((float)(timeLeft / (TimeSpan)Slot.ConstructionTime) * PriceHold, 0, 1);
        SCPrice = (int)(1 + (Slot.ConstructionTimeSCPrice - 1) * part);
        _diamonds.Text = SCPrice > 0 ? ToolCollection.GetNumberString((double)SCPrice) : ContentData.getLabelText("General_Gratis");
    }

    public void OnVideoComplete(bool videoComplete)
    {
        if (!videoComplete) return;
        FirebaseManager.SetCustomEvent("Parcel_Construction_Adcomplete");
        CompleteConstruction();
    }

    public void CompleteConstruction()
    {
        Listen(false);
        if (!ParcelService.FinishConstruction(ParcelId)) return;
        // Who works in another window is still told.
        if (Runtime.Current.IsPlayed) PushNotificationsService.ClearConstructionPush();
        Field.SetParcelState(ParcelData.ParcelState.available);
    }

    public void Hide()
    {
        Listen(false);
        Active = false;
    }

    protected override void OnDestroyed() => Listen(false);

    private void OnAdClick()
    {
        FirebaseManager.SetCustomEvent("Parcel_Construction_AdClick");
        if (!IsAdFree)
        {
            IronSourceADsService.StartAd(this, IronSourceADsService.DefaultPlacement, Context);
            return;
        }
        FirebaseManager.SetCustomEvent("Parcel_Construction_FreeComplete");
        CompleteConstruction();
    }

    public void PayWithDiamonds()
    {
        FirebaseManager.SetCustomEvent("Parcel_Construction_SuperCash");
        if (CurrenciesService.Purchase(new Price(SCPrice, CurrencyType.Diamonds))) CompleteConstruction();
        else Alert.SayTooDear(CurrencyType.Diamonds);
    }

    private void Listen(bool isListening)
    {
        if (_isListening == isListening) return;
        _isListening = isListening;
        if (isListening)
        {
            BoosterService.OnBoostersUpdated += Boot;
            ShopPlayerDataService.OnAnyPurchased += Boot;
        }
        else
        {
            BoosterService.OnBoostersUpdated -= Boot;
            ShopPlayerDataService.OnAnyPurchased -= Boot;
        }
    }
}
