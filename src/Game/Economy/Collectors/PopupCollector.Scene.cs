namespace Brimvale;

public sealed partial class PopupCollector
{
    private readonly Milestone _milestone;
    private readonly ValueTile _capacity = Tile("Capacity", "icons/gold-sack");
    private readonly ValueTile _speed = Tile("Speed", "icons/boot");
    private readonly ValueTile _loadSpeed = Tile("LoadSpeed", "icons/clock");
    private readonly ValueTile _output = Tile("Output", "icons/coin");
    private readonly LabelBox _capacityBoost = Kit.Badge("Boost", Hue.Purple, "");
    private readonly LabelBox _speedBoost = Kit.Badge("Boost", Hue.Purple, "");
    private readonly LabelBox _loadSpeedBoost = Kit.Badge("Boost", Hue.Purple, "");
    private readonly Figure _figure = new("collector", "1-full");
    private readonly LabelBox _headline = Kit.Text("Headline", "", 34, color: Tone.Green);
    private readonly Bar _cardPower = Kit.Bar("Power", Hue.Green);
    private readonly Box _isNew = Kit.Alert();
    private readonly GenericPurchasableArrow _canBuyCard = new();
    private Box _card = null!;

    private PopupCollector()
    {
        popupTyp = PopupType.collector;
        levelUpFactorPanel = new LevelUpFactorPanel();
        progressBar = new LevelProgressBar { parentPopup = this };
        _milestone = new Milestone(progressBar);
    }

    public static Box Build() => new PopupCollector().BuildTree();

    private Box BuildTree()
    {
        var buy = new PriceButton("LevelUp", ContentData.getLabelText("PopupCollector_LevelUp"), "icons/coin", "", new PopupButtonConfirm()).MakeLarge();
        var arrow = TappingHand.AtEdge(120);
        buy.Add(arrow);
        (priceLabel, tutoralArrow) = (buy.Price, arrow);
        _capacity.Add(_capacityBoost);
        _speed.Add(_speedBoost);
        _loadSpeed.Add(_loadSpeedBoost);
        return Kit.BarePopup(this, Kit.Panel("Panel", ContentData.getLabelText("PopupCollector_Title"), Kit.CloseButton(new PopupButtonExit(), ArrowClosePointer),
            _milestone,
            new Grid("Values", _capacity, _speed, _output, _loadSpeed) { Columns = 2, Spacing = new(14) },
            _card = BuildCard(),
            LevelUpFactorPanel.Build(levelUpFactorPanel!),
            buy));
    }

    private Row BuildCard()
    {
        var change = Kit.Button("Change", Hue.Blue, ContentData.getLabelText("PopupCollector_Change"), new ButtonCallback(UI.OpenAbholerSelectView) { StaysEnabled = true }, _isNew);
        change.Add(new Box("CanBuy", _canBuyCard, new Image("icons/arrow-up")) { Size = new(56), Anchor = Anchor.TopLeft, Hold = new(0.5f), Position = new(-14, -14), Floats = true });
        return Kit.Tile("Card", true,
            Kit.Portrait("Portrait", Hue.Blue, "", new SceneObject("Figure", _figure) { Position = new(0, 54) }),
            new Column("Texts", _headline, _cardPower) { Grow = 1, Spacing = 6 },
            change.Sized(240));
    }

    private static ValueTile Tile(string name, string icon) => Kit.ValueTile(name, icon, ContentData.getLabelText("PopupCollector_" + name));
}
