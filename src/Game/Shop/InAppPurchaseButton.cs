namespace Brimvale;

/// <summary>A product on show: its price, whether it is owned or new, and the way to buy it.</summary>
public class InAppPurchaseButton : Component
{
    private string? _shown;
    private bool _wasSeen;

    public InAppPurchaseButton(string productId)
    {
        ProductId = productId;
        Tag = new PriceTag("Buy", new ButtonCallback(OnClick) { StaysEnabled = true });
    }

    public string ProductId { get; private set; }

    public PriceTag Tag { get; }

    /// <summary>What the product gives.</summary>
    public LabelBox? Gain { get; init; }

    public LabelBox? Title { get; init; }

    public LabelBox? Text { get; init; }

    public Image? Picture { get; set; }

    /// <summary>Behind the picture, in the colour of the goods.</summary>
    public Ground? Ground { get; set; }

    /// <summary>How long a booster lasts.</summary>
    public LabelBox? Time { get; init; }

    /// <summary>Stands in place of the button once the product is owned.</summary>
    public Box? Owned { get; init; }

    /// <summary>The player can pay it and hasn't seen it before.</summary>
    public Box Mark { get; } = Kit.Alert("New");

    protected BuyableItem? Item => ShopPlayerDataService.GetBuyableItem(ProductId);

    protected virtual bool IsVisible => Item is { } item && ShopPlayerDataService.IsItemVisible(item);

    protected virtual bool IsOwned => Item is { hasPurchased: true };

    protected virtual bool CanPurchase => Item is { Price: > 0 } item && CurrenciesService.CanPurchase(item.BuyPrice);

    public void SetProduct(string productId)
    {
        ProductId = productId;
        Boot();
    }

    /// <summary>Shows the product as it stands now.</summary>
    public virtual void Boot()
    {
        Active = IsVisible;
        if (!Active || Item is not { } item) return;
        // What was new at the first look stays marked until the player leaves.
        if (_shown != ProductId) (_shown, _wasSeen) = (ProductId, item.HasSeen);
        Tag.Show(item.BuyPrice);
        Tag.Button.Active = !IsOwned;
        Owned?.Active = IsOwned;
        var (product, values) = (ShopPlayerDataService.GetBuyableItemConfig(ProductId)!, ProductTexts.Of(ProductId));
        Title?.Text = ProductTexts.Title(ProductId, values);
        Text?.Text = ProductTexts.Text(ProductId, values);
        Gain?.Text = ProductTexts.Short(ProductId);
        Picture?.Picture = $"{product.Icon}";
        Ground?.Hue = Shop.HueOf(product);
        Time?.Text = ProductTexts.TimeOf(BoosterService.GetBoosterByProductId(ProductId));
        RecheckPurchasable();
    }

    /// <summary>Each second: the player may have earned enough by now.</summary>
    public virtual void RecheckPurchasable()
    {
        if (!IsActive || Item is not { } item) return;
        Tag.Recheck();
        Mark.Active = !IsOwned && !_wasSeen && CanPurchase;
        if (Mark.Active && !item.HasSeen && ((Box)Object).IsFullyVisibleFrom(Runtime.Current.Screen)) ShopPlayerDataService.OnItemIsSeenFirstTime(ProductId);
    }

    protected virtual void OnClick()
    {
        // While the player thinks about it, the tile may get another product.
        var asked = ProductId;
        Ask(ProductTexts.Of(asked), isFilm: false, () => Purchase.Complete(asked, Object));
    }

    protected void Ask(Dictionary<string, string> values, bool isFilm, Action bought) => UI.OpenShopPopup(isBought =>
    {
        if (isBought) bought();
        Shop.Reboot();
    }, new ContextParameter(ProductId, isFilm, values), ProductId, !IsOwned);
}
