using SkiaSharp;

namespace Brimvale;

public sealed partial class SpecialFighterItem
{
    private const float Portrait = 200;

    private static readonly Hue[] hues = [Hue.Blue, Hue.Pink, Hue.Green, Hue.Orange];
    private static readonly SKColor chip = new(0x33a5754a);

    private readonly GoldenFrame _frame = new();
    private readonly Image _ground = new("interface/card");
    private readonly LabelBox _name = Kit.Title("Name", MagusLooks.NameOf(fighter), 46);
    private readonly LabelBox _line = Kit.Text("Line", MagusLooks.LineOf(fighter), 30, color: Tone.Tan);
    private readonly LabelBox _power = Kit.Text("Value", "", 30);
    private readonly LabelBox _time = Kit.Text("Value", "", 30);
    private readonly LabelBox _rest = Kit.Text("Value", "", 30);
    private readonly Box _lock = Kit.Icon("Lock", "icons/lock", 100);
    private readonly Image _boostIcon = new("icons/bolt");
    private readonly List<FighterImprovement> _improvements = [];
    private Box _open = null!;
    private Box _closed = null!;
    private Box _portrait = null!;
    private Box _choose = null!;
    private PriceButton _hire = null!;
    private Button _boost = null!;
    private SceneObject _face = null!;
    private SceneObject _hero = null!;
    private int _shownSecond = -2;

    public Box Card { get; private set; } = null!;

    public Box Build()
    {
        _face = new SceneObject("Face", new Sprite(MagusLooks.PictureOf(fighter))) { Scale = new(Portrait / 112) };
        _closed = BuildClosed();
        _open = BuildOpen();
        return Card = new Box(fighter.AssetRef, _frame, _ground, this, _closed, _open) { Padding = Margin.Within("interface/card") };
    }

    private Row BuildClosed()
    {
        _choose = Kit.Button("Choose", Hue.Blue, ContentData.getLabelText("Fighter_Choose"), new ButtonCallback(Choose) { StaysEnabled = true }).Sized(224, 124);
        _hire = Kit.PriceButton("Hire", ContentData.getLabelText("Barracks_Hire"), "icons/crown", "", new ButtonCallback(Hire) { StaysEnabled = true }).Sized(224, 148);
        return new Row("Closed",
            new Box("Portrait", _face, _lock) { Size = new(Portrait) },
            new Column("Texts", _name, _line,
                new Row("Values", Chip("icons/swords", _power), Chip("icons/hourglass", _time), Chip("icons/clock", _rest)) { Spacing = 8, Margin = new Margin(0, 12, 0, 0) })
            { Grow = 1, Spacing = 2 },
            _choose, _hire)
        { Spacing = 20, Anchor = Anchor.FillMiddle };
    }

    private static Row Chip(string icon, LabelBox value) =>
        new("Value", new Patch(chip, 26), Kit.Icon("Icon", icon, 40), value) { Height = 54, Padding = new Margin(10, 0, 16, 0), Spacing = 6 };

    private Row BuildOpen()
    {
        _hero = new SceneObject("Hero", new Figure(fighter.AssetRef) { Size = 1.9f }) { Position = new(0, 150) };
        _portrait = new Box("Portrait", new Ground(hues[fighter.Index % hues.Length]), _hero) { Size = new(312, 350) };
        _boost = Kit.Button("Boost", Hue.Orange, "", new ButtonCallback(Boost) { StaysEnabled = true }, new Box("Icon", _boostIcon) { Size = new(54) }).Sized(312, 112);
        _improvements.Add(new FighterImprovement(fighter, FighterImprovement.Kind.Power));
        _improvements.Add(new FighterImprovement(fighter, FighterImprovement.Kind.Time));
        _improvements.Add(new FighterImprovement(fighter, FighterImprovement.Kind.Rest));
        var texts = new Column("Texts",
            new Row("Head", Kit.Title("Name", MagusLooks.NameOf(fighter), 50).Growing(),
                Kit.Icon("Check", "icons/check", 44), Kit.Text("OnDuty", ContentData.getLabelText("Fighter_OnDuty"), 32, color: Tone.Green)) { Spacing = 8 },
            Kit.Text("Line", MagusLooks.LineOf(fighter), 30, color: Tone.Tan))
        { Grow = 1, Spacing = 8 };
        foreach (var row in _improvements) texts.Add(row.Build());
        return new Row("Open", new Column("Hero", _portrait, _boost) { Spacing = 10 }, texts) { Spacing = 22, Anchor = Anchor.FillMiddle };
    }

    private void ShowChips()
    {
        _power.Text = FighterImprovement.Percent(fighter.Power);
        _time.Text = FighterImprovement.Duration(fighter.FinalBoostDuration);
        _rest.Text = FighterImprovement.Duration(fighter.FinalCooldownDuration);
    }

    private void Hop()
    {
        var ground = _hero.Position;
        _hero.Move(ground - new Vector2(0, 70), 0.18f).With(Ease.OutQuad).Then(() => _hero.Move(ground, 0.3f).With(Ease.OutBounce));
    }
}
