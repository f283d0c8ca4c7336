namespace Brimvale;

/// <summary>The one offer that runs now, with what is in it.</summary>
public sealed class OfferBanner(Box content) : InAppPurchaseButton(ShopPlayerDataService.GetCurrentOffer() ?? "")
{
    public required LabelBox RestTime { get; init; }

    protected override bool IsVisible => ShopPlayerDataService.HasCurrentOfferVisible() && !IsOwned && base.IsVisible;

    public override void Boot()
    {
        if (ShopPlayerDataService.GetCurrentOffer() is { } offer && offer != ProductId)
        {
            SetProduct(offer);
            return;
        }
        base.Boot();
        if (!Active) return;
        var package = ShopPlayerDataService.GetBuyableItemConfig(ProductId)!;
        content.DestroyChildren();
        foreach (var product in package.PackageContent) content.Add(BuildPill(product));
        ShowTime();
    }

    public void ShowTime()
    {
        if (!Active || Item is not { } item) return;
        var rest = Spans.Between(TimeService.Current.UTCTime, item.OffTime);
        if (rest <= TimeSpan.Zero) Active = false;
        RestTime.Text = ToolCollection.TimespanToString(rest);
    }

    /// <summary>A thing within a package: its picture and how much of it.</summary>
    public static Box BuildPill(string product) =>
        new Row("Content", new Image("interface/counter"),
            Kit.Icon("Icon", $"{ShopPlayerDataService.GetBuyableItemConfig(product)!.Icon}", 54), Kit.Title("Text", ProductTexts.Short(product), 34))
        { Height = 62, Padding = new Margin(8, 0, 26, 0), Spacing = 10 };

    public static Box Build(out OfferBanner banner)
    {
        var content = new Row("Contents") { Spacing = 10 };
        var rest = Kit.Title("Rest", "", 38);
        var (picture, title) = (new Image(""), Kit.Title("Title", "", 52));
        banner = new OfferBanner(content) { RestTime = rest, Picture = picture, Title = title };
        banner.Tag.Button.Width = 300;
        return new Box("Offer", new Ground(Hue.Orange), banner,
            Kit.Sunlight(300, Anchor.At(0.16f, 0.5f)),
            new Row("Row",
                new Box("Picture", picture) { Size = new(300, 220) },
                new Column("Texts", title, content,
                    new Row("Buy", Kit.Icon("Clock", "icons/hourglass", 46), rest, new Box("Room") { Grow = 1 }, banner.Tag.Button) { Spacing = 10 })
                { Grow = 1, Spacing = 6 })
            { Anchor = Anchor.Fill, Padding = new Margin(24, 12, 30, 16), Spacing = 24 })
        { Height = 268 };
    }
}
