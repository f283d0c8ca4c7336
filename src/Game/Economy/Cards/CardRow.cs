namespace Brimvale;

/// <summary>A card in a list: its picture, its talents, and what can be done with it.</summary>
public sealed class CardRow : Box
{
    private const float ActionWidth = 246;
    private const float FadeSeconds = 0.4f;
    private const float ShrinkSeconds = 0.2f;

    private readonly Box _halo = new("Halo", new Halo()) { Anchor = Anchor.Fill, Floats = true };
    private readonly Box _atWork;
    private readonly Box _use;
    private readonly Button _sell;
    private readonly TalentLine[] _talents;

    /// <param name="face">What is on the card now.</param>
    /// <param name="use">Puts the card to work.</param>
    /// <param name="sell">Gives it back.</param>
    /// <param name="atWork">What stands in place of the buttons while the card is in use.</param>
    public CardRow(CardFace face, Action use, Action sell, Box atWork) : base("Card")
    {
        _talents = [.. face.Talents.Select((_, i) => new TalentLine(i))];
        _atWork = atWork;
        _use = Kit.Button("Use", Hue.Blue, ContentData.getLabelText("Card_Use"), new ButtonCallback(use) { StaysEnabled = true });
        _sell = Kit.Button("Sell", Hue.Red, "", new ButtonCallback(sell) { StaysEnabled = true });
        _sell.Height = 126;
        _sell.Label.Label.Size = 32;
        _sell.Label.With("", CurrencyType.Gold.Icon(), CurrencyType.Diamonds.Icon());
        Add(_halo);
        var card = Kit.Card("Ground",
            face.Portrait(),
            new Column("Texts", [Kit.Title("Title", face.Title, 42), .. _talents]) { Grow = 1, Spacing = 10 },
            new Column("Actions", atWork, _use, _sell) { Width = ActionWidth, Spacing = 4 });
        card.Anchor = Anchor.FillMiddle;
        Add(card);
        Show(face);
    }

    public void Show(CardFace face)
    {
        for (var i = 0; i < _talents.Length; i++) _talents[i].Show(face.Talents[i]);
        _halo.Active = _atWork.Active = face.IsUsed;
        _use.Active = !face.IsUsed;
        _sell.Active = !face.IsUsed && face.IsBought;
        _sell.Text = $"{ContentData.getLabelText("Card_Sell")}<br>{PriceText(SellPopup.PriceAtOnce(face))}";
    }

    /// <summary>A new card comes in after a moment.</summary>
    public void ShowNicely(float after)
    {
        Alpha = 0;
        this.Fade(1, FadeSeconds).After(after).Then(() => SoundFX.PlaySound("Alert"));
    }

    /// <summary>A sold card fades, and the list closes up.</summary>
    public void KillNicely()
    {
        foreach (var button in this.All<ButtonBase>()) button.enable = false;
        this.Fade(0, FadeSeconds).Then(() => this.Value(Area.Height, 0, ShrinkSeconds, height => Height = height).Then(Destroy));
    }

    /// <summary>The amount behind its sprite: 1 is gold, 2 diamonds.</summary>
    public static string PriceText(Price price) => $"<sprite={(price.Type == CurrencyType.Gold ? 1 : 2)}> {ToolCollection.GetNumberString(price.Amount)}";
}

/// <summary>A talent with its percentage and how good that is.</summary>
public sealed class TalentLine : Row
{
    private readonly Image _icon = new("");
    private readonly LabelBox _caption = Kit.Text("Caption", "", 29, color: Tone.Tan);
    private readonly LabelBox _percent = Kit.Text("Percent", "", 34);
    private readonly ProgressFill _fill;

    public TalentLine(int number) : base("Talent")
    {
        _fill = new ProgressFill(number == 0 ? "interface/bar-small-fill-green" : "interface/bar-small-fill-blue");
        Spacing = 16;
        Add(new Box("Icon", _icon) { Size = new(62) });
        Add(new Column("Texts",
            new Row("Words", _caption, new Box("Room") { Grow = 1 }, _percent),
            new Box("Bar", new Image("interface/bar-small-trough"), new Box("Fill", _fill) { Anchor = Anchor.Fill }) { Height = 30, Padding = 5 })
        { Grow = 1 });
    }

    public void Show(CardTalent talent)
    {
        _icon.Picture = talent.Icon;
        _caption.Text = talent.Caption;
        _percent.Text = talent.Text;
        _percent.Color = talent.Percent > 100 ? Tone.Green : Tone.Brown;
        _fill.Value = talent.Part;
    }
}
