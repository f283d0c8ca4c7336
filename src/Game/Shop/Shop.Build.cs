namespace Brimvale;

public sealed partial class Shop
{
    private const int PerLine = 3;

    public static Box Build()
    {
        var rest = Kit.Title("Rest", "", 30, color: Tone.Gold);
        var offer = OfferBanner.Build(out var banner);
        LabelBox[] notes = [GiftNote(), GiftNote()];
        var screen = Kit.Screen("Shop", ContentData.getLabelText("Shop_Title"), Hue.Purple, Kit.CloseButton(new ButtonExitLayer()),
        [
            new Box("Awning") { Height = 8 },
            offer,
            new Row("Gifts", BuildGift(new DailyGiftButton { Title = SmallTitle(), Text = SmallText(), Owned = BuildOwned("Shop_GiftTaken") }, Hue.Pink, "icons/gift"),
                BuildGift(new AdRewardButton { Title = SmallTitle(), Text = SmallText(), Owned = BuildOwned("Shop_GiftTaken") }, Hue.Purple, "icons/video")) { Spacing = 14, Across = Across.Stretch },
            BuildTarget(),
            Kit.Section("BoosterHead", ContentData.getLabelText("Shop_Boosters"), Kit.Icon("Clock", "icons/hourglass", 40), rest, new Box("Room") { Grow = 1 }),
            Shelf("Hourly", Products(ShopShelf.HourlyBoosters).Take(HourlyBoosters)),
            Shelf("Boosters", Products(ShopShelf.Boosters)),
            Kit.Section("DiamondHead", ContentData.getLabelText("Shop_Diamonds"), notes[0]),
            Shelf("Diamonds", Products(ShopShelf.Diamonds)),
            Kit.Section("GoldHead", ContentData.getLabelText("Shop_Gold")),
            Shelf("Gold", Products(ShopShelf.Gold)),
            Kit.Section("ExtraHead", ContentData.getLabelText("Shop_Extras"), notes[1]),
            .. Products(ShopShelf.Extras).Select(BuildExtra),
            new Row("Help", Kit.Button("BugReport", Hue.Purple, ContentData.getLabelText("Settings_BugReport"),
                new ButtonCallback(() => UI.PopupOf<ShopBugReport>().Open()) { StaysEnabled = true }, Kit.Icon("Bug", "icons/bug", 56))) { Along = Along.Centre },
        ]);
        screen.Content.Heads = 1;
        screen.AddCounters(CurrencyType.Gold, CurrencyType.Diamonds);
        AddAwning(screen);
        screen.Add(new Shop { timeLabel = rest, Offer = banner, GiftNotes = notes });
        return screen;
    }

    private static LabelBox GiftNote() => Kit.Title("GiftNote", "", 30, color: Tone.Gold);

    private static IEnumerable<ShopItemConfig> Products(ShopShelf shelf) => ShopPlayerDataService.Config.BuyableItems.Where(item => item.Shelf == shelf);

    /// <summary>Lines of three; what is left over stands wider in the last one.</summary>
    private static Column Shelf(string name, IEnumerable<ShopItemConfig> products) =>
        new(name, [.. products.Select(BuildTile).Chunk(PerLine).Select(line => new Grid("Line", line) { Columns = line.Length, Spacing = new(14, 14) })]) { Spacing = 14 };

    private static Box BuildTile(ShopItemConfig product)
    {
        var gain = Kit.Title("Gain", "", 44, TextAlign.Centre, Tone.Gold);
        var time = product.Shelf is ShopShelf.Boosters or ShopShelf.HourlyBoosters ? Kit.Badge("Time", Hue.Purple, "") : null;
        var tile = new InAppPurchaseButton(product.ProductId) { Gain = gain, Time = time };
        var card = Kit.Offer("Tile", HueOf(product), $"{product.Icon}", gain, tile.Tag.Button, tile, time, tile.Mark);
        (tile.Ground, tile.Picture) = (card.Find("Picture")!.Get<Ground>(), card.Find("Picture/Image")!.Get<Image>());
        // The right corner belongs to the badge.
        (tile.Mark.Anchor, tile.Mark.Position) = (Anchor.TopLeft, new Vector2(14, 14));
        return card;
    }

    internal static Hue HueOf(ShopItemConfig product) => product.Shelf switch
    {
        ShopShelf.Diamonds => Hue.Blue,
        ShopShelf.Gold => Hue.Gold,
        _ => product.Icon.Path switch { "icons/booster-purple" => Hue.Purple, "icons/booster-green" => Hue.Green, _ => Hue.Orange },
    };

    private static Row BuildExtra(ShopItemConfig product)
    {
        var (title, text) = (Kit.Title("Title", "", 38), Kit.Paragraph("Text", "", 28, TextAlign.Left, Tone.Tan));
        var tile = new InAppPurchaseButton(product.ProductId) { Title = title, Text = text, Owned = BuildOwned("Shop_Owned") };
        return Kit.ListRow("Extra", Kit.Portrait("Portrait", Hue.Orange, $"{product.Icon}").Sized(150, 150),
            new Column("Texts", title, text) { Spacing = 2 },
            new Column("Action", tile.Tag.Button, tile.Owned) { Width = 250 }, tile, tile.Mark);
    }

    private static Row BuildTarget()
    {
        var (picture, title, text) = (new Image(""), Kit.Title("Title", "", 42), Kit.Paragraph("Text", "", 28, TextAlign.Left, Tone.Tan));
        var tile = new NextTargetButton { Picture = picture, Title = title, Text = text };
        var portrait = new Box("Portrait", new Ground(Hue.Green), new Box("Picture", picture) { Anchor = Anchor.Fill, Margin = 14 }) { Size = new(170) };
        return Kit.ListRow("Target", portrait,
            new Column("Texts", Kit.Text("Who", ContentData.getLabelText("Shop_Target"), 28, color: Tone.Green), title, text) { Spacing = 0 },
            tile.Tag.Button.Sized(250), tile, tile.Mark);
    }

    private static Row BuildGift(InAppPurchaseButton tile, Hue hue, string icon)
    {
        var card = Kit.Card("Gift", Kit.Portrait("Portrait", hue, icon),
            new Column("Texts", tile.Title, tile.Text, tile.Tag.Button, tile.Owned) { Grow = 1, Spacing = 0 }, tile, tile.Mark);
        card.Grow = 1;
        card.Width = 1;
        return card;
    }

    private static LabelBox SmallTitle() => Kit.Title("Title", "", 36);

    private static LabelBox SmallText() => Kit.Text("Text", "", 26, color: Tone.Tan);

    private static Row BuildOwned(string text) =>
        new("Owned", new Image("interface/tile-green"), Kit.Icon("Check", "icons/check", 44), Kit.Text("Text", ContentData.getLabelText(text), 32, color: Tone.Green))
        { Height = 92, Along = Along.Centre, Spacing = 10, Padding = new Margin(12, 6) };

    /// <summary>The roof of a market stall hangs below the cloth.</summary>
    private static void AddAwning(ScreenFrame screen)
    {
        var awning = new Row("Awning", [.. Enumerable.Range(0, 20).Select(_ => new Box("Piece", new Image("world/awning")) { Size = new(180, 96) })])
        { Anchor = Anchor.Top, Floats = true, Margin = new Margin(0, 116, 0, 0) };
        screen.Add(awning);
        awning.MoveTo(2);
    }
}
