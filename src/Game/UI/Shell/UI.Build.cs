namespace Brimvale;

/// <summary>Lays the main screen out: counters above, the menu at the left, the fight's bar and the large buttons below.</summary>
public sealed partial class UI
{
    private const float BarHeight = 168;
    private const float WidestBar = 1080;

    public static Box Build()
    {
        var (goldCash, diamondsCash) = (new UICash(), new UICash());
        var (settings, ruby, menu) = (new ButtonCallback(OpenSettings) { StaysEnabled = true }, new ButtonCallback(OpenShop) { StaysEnabled = true }, new UILeftMenu());
        var gold = Kit.Counter("Gold", "icons/coin", "0", goldCash, new CoinTarget(CurrencyType.Gold)).Sized(418);
        var diamonds = Kit.Counter("Diamonds", "icons/diamond", "0", diamondsCash, new CoinTarget(CurrencyType.Diamonds)).Sized(350);
        diamonds.Label.Margin = new Margin(84, 0, 62, 0);
        var plus = Kit.IconButton("Buy", Hue.Green, "icons/plus", ruby).At(Anchor.MiddleRight, new Margin(0, 0, -12, 0));
        plus.Scale = new Vector2(0.75f);
        diamonds.Add(plus);

        var shop = Nav("Shop", Hue.Blue, "icons/shop", OpenShop);
        var map = Nav("Map", Hue.Blue, "icons/map", OpenMap);
        var boost = Nav("Boost", Hue.Orange, "icons/bolt", OpenBoosterPopup, isLarge: true);
        var research = Nav("Research", Hue.Blue, "icons/flask", OpenBoostResearch);
        var awards = Nav("Awards", Hue.Blue, "icons/cup", OpenAchievements);
        ButtonGlobalBooster.AddTo(boost);
        var mapProgress = new LevelProgressBar();
        var mapBar = Kit.Bar("Progress", Hue.Green, mapProgress).At(Anchor.Bottom, new Margin(0, 0, 0, -17)).Sized(370, 54);
        mapBar.Scale = new Vector2(0.4f);
        map.Add(mapBar);

        var income = BuildIncome();
        var battle = new Box("BattleBar", BossCall.Build()) { Anchor = Anchor.FillBottom, Height = 100, Margin = new Margin(60, 0, 60, BarHeight + 26), MaxSize = new(950, 100) };
        var bottom = new Box("BottomBar", new Box("Cloth", new Cloth(isBelow: true), new TouchArea()) { Anchor = Anchor.Fill },
            new Row("Buttons", shop, map, boost, research, awards)
            { Anchor = Anchor.Fill, Padding = new Margin(16, 0, 16, 6), Spacing = 14, Along = Along.Centre, Across = Across.End, MaxSize = new(WidestBar, BarHeight) })
        { Anchor = Anchor.FillBottom, Height = BarHeight };
        var display = new Box("Display",
            new Box("Shade", new Dusk()) { Anchor = Anchor.FillTop, Height = 170, Scale = new(1, -1), Alpha = 0.36f },
            new Row("Counters", gold, diamonds) { Anchor = Anchor.TopLeft, Margin = new Margin(18, 20, 0, 0), Spacing = 62 },
            income,
            Kit.IconButton("Settings", Hue.Blue, "icons/gear", settings).At(Anchor.TopRight, new Margin(0, 16, 24, 0)),
            menu.Build().At(Anchor.TopLeft, new Margin(18, 184, 0, 0)),
            battle,
            bottom)
        { Anchor = Anchor.Fill };
        var black = new Box("Black", new Black()) { Anchor = Anchor.Fill };
        return new Box("UI", new Canvas(), display, black, new UI
        {
            Black = black,
            Display = display, GoldCash = goldCash, DiamondsCash = diamondsCash, bankbalanceHolder = gold, supercashHolder = diamonds, idleCashHolder = income,
            buttonSettings = settings, shopButtonRuby = ruby, bottomUI = bottom, shopButton = shop, mapButton = map, boosterButton = boost,
            boostResearchButton = research, achievementsButton = awards, MapProgressBar = mapProgress, leftUI = menu, BattleBarPlace = battle,
        })
        { Order = Depth.Hud };
    }

    private static NavButton Nav(string name, Hue hue, string icon, Action open, bool isLarge = false)
    {
        var button = new NavButton(name, hue, icon, ContentData.getLabelText("MainScreen_" + name), isLarge);
        button.Button.callback = open;
        return button;
    }

    private static LabelBox BuildIncome() =>
        new("Income", new TextLabel("", 30), new Image("interface/counter-green"),
            new Box("Icon", new Image("icons/coin")) { Size = new(50), Anchor = Anchor.MiddleLeft, Margin = new Margin(-46, 0, 0, 0), Floats = true },
            new Box("Boost", new Image("icons/bolt")) { Size = new(56), Anchor = Anchor.MiddleRight, Margin = new Margin(0, 0, -48, 0), Floats = true, Active = false })
        { Anchor = Anchor.TopLeft, Margin = new Margin(70, 114, 0, 0), Size = new(272, 48), Padding = new Margin(52, 0, 20, 0) };
}
