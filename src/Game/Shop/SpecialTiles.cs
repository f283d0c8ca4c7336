namespace Brimvale;

/// <summary>Today's gift: the first is a booster, the others are chests.</summary>
public sealed class DailyGiftButton() : InAppPurchaseButton(DailyGift.ProductId)
{
    protected override bool IsOwned => !ShopPlayerDataService.IsDailyRewardReady();

    protected override bool CanPurchase => true;

    /// <summary>The tile says all there is to say: nobody is asked again.</summary>
    protected override void OnClick() => DailyGift.Take(Shop.Reboot);
}

/// <summary>Diamonds for a film.</summary>
public sealed class AdRewardButton() : InAppPurchaseButton(ShopPlayerDataService.FilmGift)
{
    protected override bool IsOwned => !ShopPlayerDataService.IsFilmReady();

    protected override bool CanPurchase => false;

    public override void Boot()
    {
        base.Boot();
        Tag.Show(CurrencyType.Diamonds.Icon(), "+" + ProductTexts.Of(ProductId)["{Diamonds}"]);
    }

    protected override void OnClick() => Ask(ProductTexts.Of(ProductId), isFilm: true, WatchFilm);

    /// <summary>The film is what the player asked for, so it shows even to those who bought the game free of films.</summary>
    private void WatchFilm() => IronSourceADsService.StartAd(null, IronSourceADsService.DefaultPlacement, "Shop", wasSeen =>
    {
        if (wasSeen)
        {
            ShopPlayerDataService.OnItemPurchased(ProductId, false);
            ShopPlayerDataService.CountFilm();
            if (!IsDestroyed) CoinBlast.SetQuestCoinBlast(Object, CoinBlast.CoinType.ruby, 10, true);
        }
        Shop.Reboot();
    }, forceAd: true);
}

/// <summary>What the king recommends next: a knight, a manager.</summary>
public sealed class NextTargetButton() : InAppPurchaseButton("")
{
    private NextTargetItem? _target;

    protected override bool IsVisible => _target != null && Item != null;

    protected override bool CanPurchase => _target != null && !IsFieldMissing && CurrenciesService.CanPurchase(Price);

    /// <summary>The manager of a field that has to be won first.</summary>
    private bool IsFieldMissing => _target is { ItemType: NextTargetType.FieldManager, HasMinimumField: false };

    /// <summary>Knights and the fields' managers have prices of their own.</summary>
    private Price Price => ShopPlayerDataService.GetBuyableItemConfig(ProductId) is { Price: > 0 } product ? product.BuyPrice : new(_target!.Price, CurrencyType.Gold);

    /// <summary>The button, while it can be used.</summary>
    public ButtonBase? Recommended => IsActive && CanPurchase ? Tag.Button.Get<ButtonBase>() : null;

    public override void Boot()
    {
        _target = NextTargetService.GetNextTarget() ?? NextTargetService.GetNextUnlockableKnight();
        if (_target != null && ProductId != _target.TargetName)
        {
            SetProduct(_target.TargetName);
            return;
        }
        base.Boot();
        if (_target == null || Picture is not { Object: Box place }) return;
        Tag.Show(Price);
        if (IsFieldMissing)
        {
            Tag.Button.Active = false;
            Text?.Text = ContentData.getLabelText("NextTarget_UnlockNextField", DataService.data.ParcelDataCollection.ParcelDatas.Count + 1);
        }
        // Faces bring their own ground.
        Picture.SticksOut = Kit.IsFace(Picture.Picture);
        place.Margin = Picture.SticksOut ? 0 : 14;
    }

    protected override void OnClick()
    {
        var product = ProductId;
        NextTargetService.OnTargetPurchased(product, isBought =>
        {
            if (isBought) ShopPlayerDataService.OnItemPurchased(product, true);
            Shop.Reboot();
        });
    }
}
