namespace Brimvale;

/// <summary>Shows a level; green with a hopping arrow when the next one can be paid. Opens the popup that sells levels.</summary>
public sealed class ButtonLevelUp : ButtonBase
{
    private const float Hop = -7;
    private const float HopSeconds = 0.45f;

    private readonly ButtonFace _face = new(Hue.Grey);
    private readonly LabelBox _label = Kit.Title("Level", "", 40, TextAlign.Centre);
    private readonly Box _arrow = Kit.Icon("Arrow", "icons/arrow-up", 50);

    /// <summary>The level shown.</summary>
    public int value { get; private set; } = -1;

    public required Func<int> Level { get; init; }

    /// <summary>Of the next level.</summary>
    public required Func<double> Price { get; init; }

    public required Action Open { get; init; }

    public bool IsAffordable { get; private set; }

    /// <summary>The button with its look.</summary>
    public Box Build() => new("ButtonLevelUp",
        _face,
        this,
        new Column("Content", _arrow, _label) { Anchor = Anchor.Fill, Spacing = -6, Along = Along.Centre })
    { Size = new(142, 124), Padding = new Margin(6, 8, 6, 22) };

    public override void UpdateValues()
    {
        if (!DataService.HasData) return;
        if (Level() != value)
        {
            value = Level();
            _label.Text = value.ToString();
        }
        var gold = DataService.data.bankBalance;
        ToggleActiveArrow(!gold.IsZero && ToolCollection.Covers(gold, Price()));
    }

    public void ToggleActiveArrow(bool visible)
    {
        if (IsAffordable == visible) return;
        IsAffordable = visible;
        _face.Hue = visible ? Hue.Green : Hue.Grey;
        Motion.Cancel(_arrow);
        _arrow.Position = Vector2.Zero;
        if (visible) _arrow.Move(new(0, Hop), HopSeconds).With(Ease.InOutSine).PingPong();
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        callback = () =>
        {
            enable = true;
            Open();
        };
    }

    protected override void OnStarted() => UpdateValues();
}
