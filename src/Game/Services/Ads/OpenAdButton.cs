namespace Brimvale;

/// <summary>Diamonds for a film, beside the king. Who bought the game free of films has no use for it.</summary>
public sealed class OpenAdButton : ButtonBase, IPopUp, IAdConfirmCallback
{
    private bool _isReady = true;

    public OpenAdButton() => Refused = static () => Alert.SetAlert(ContentData.getLabelText("Films_Tomorrow"));

    public int Amount => ShopPlayerDataService.GetBuyableItem(ShopPlayerDataService.FilmGift) is { } gift ? (int)ShopPlayerDataService.GetPurchasedValue(gift) : 0;

    public override void UpdateValues()
    {
        Active = DataService.HasData && DataService.data.turorialState >= WorldData.TurorialState.BuyNextTarget && !ShopPlayerDataService.IsAdFree();
        if (!Active) return;
        var isReady = ShopPlayerDataService.IsFilmReady();
        if (isReady == _isReady) return;
        _isReady = isReady;
        if (isReady) SetActive();
        else SetInactive();
    }

    protected override void ShowUsable(bool isUsable)
    {
        base.ShowUsable(isUsable);
        Object.Find("Face")!.Get<Image>()!.Picture = isUsable ? "interface/round-purple" : "interface/round-grey";
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        callback = WatchFilm;
    }

    protected override void OnStarted() => UpdateValues();

    private void WatchFilm()
    {
        FirebaseManager.SetCustomEvent("OpenAdButtonNearKing_Click");
        IronSourceADsService.StartAd(this, IronSourceADsService.DefaultPlacement, "OpenAdButtonNearKing", wasSeen =>
        {
            enable = true;
            if (wasSeen) UI.OpenAdConfirm(this);
        });
    }

    public void OnConfirmed()
    {
        DataService.AddSuperCash(Amount);
        ShopPlayerDataService.CountFilm();
    }

    public void OnTaken() => CoinBlast.SetQuestCoinBlast(Object, CoinBlast.CoinType.ruby, Amount, true);

    public void OnAborted() { }

    public void OnVideoComplete(bool videoComplete) { }

    public static SceneObject Build(Vector2 place) =>
        new("FreeDiamonds", new OpenAdButton { TouchArea = new(-60, -60, 60, 60) },
            new Box("Face", new Image("interface/round-purple"), new Box("Film", new Image("icons/video")) { Size = new(52), Position = new(0, -5) },
                new Box("Diamond", new Image("icons/diamond")) { Size = new(44), Anchor = Anchor.BottomRight, Position = new(6, 0) }) { Size = new(96, 107), Floats = true })
        { Position = place, ChildSpace = Space.Canvas };
}
