namespace Brimvale;

/// <summary>The one offer that runs now, with what is in it.</summary>
public sealed class OfferBanner(Box content) : InAppPurchaseButton(ShopPlayerDataService.GetCurrentOffer() ?? "")
{
    public required LabelBox RestTime { get; init; }

    /// <summary>Two of the things lie before the picture.</summary>
    public required Image Left { get; init; }

    public required Image Right { get; init; }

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
        (Left.Picture, Right.Picture) = package.PackageContent is [var first, .., var last] ? (IconOf(last), IconOf(first)) : ("", "");
        ShowTime();
    }

    public void ShowTime()
    {
        if (!Active || Item is not { } item) return;
        var rest = Spans.Between(TimeService.Current.UTCTime, item.OffTime);
        if (rest <= TimeSpan.Zero) Active = false;
        RestTime.Text = ToolCollection.TimespanToShortString(rest);
    }

    /// <summary>A thing within a package: its picture and how much of it.</summary>
    public static Box BuildPill(string product) =>
        new Row("Content", new Image("interface/counter"),
            Kit.Icon("Icon", IconOf(product), 54), Kit.Title("Text", ProductTexts.Short(product), 34))
        { Height = 62, Padding = new Margin(8, 0, 26, 0), Spacing = 10 };

    private static string IconOf(string product) => $"{ShopPlayerDataService.GetBuyableItemConfig(product)!.Icon}";

    public static Box Build(out OfferBanner banner)
    {
        var content = new Row("Contents") { Spacing = 10 };
        var rest = Kit.Title("Rest", "", 38);
        var (picture, title) = (new Image(""), Kit.Title("Title", "", 52));
        banner = new OfferBanner(content) { RestTime = rest, Picture = picture, Title = title, Left = new Image(""), Right = new Image("") };
        banner.Tag.Button.Width = 300;
        return new Box("Offer", new Ground(Hue.Orange), banner,
            Kit.Sunlight(300, Anchor.At(0.16f, 0.5f)),
            new Row("Row",
                new Box("Picture", picture,
                    new Box("Left", banner.Left) { Size = new(96), Anchor = Anchor.BottomLeft, Position = new(-4, 6) },
                    new Box("Right", banner.Right) { Size = new(96), Anchor = Anchor.BottomRight, Position = new(4, 6) },
                    Kit.Thing("icons/sparkle", -96, -76, 0.7f), Kit.Thing("icons/sparkle", 14, -104, 0.5f), Kit.Thing("icons/sparkle", 104, -70, 0.8f))
                { Size = new(300, 220) },
                new Column("Texts", title, content,
                    new Row("Buy", Kit.Icon("Clock", "icons/hourglass", 46), rest, new Box("Room") { Grow = 1 }, banner.Tag.Button) { Spacing = 10 })
                { Grow = 1, Spacing = 6 })
            { Anchor = Anchor.Fill, Padding = new Margin(24, 12, 30, 16), Spacing = 24 })
        { Height = 268 };
    }
}
