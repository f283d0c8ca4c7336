/*
 * Two buttons built on the same coloured face: one with a row of pictures and a text, one with a
 * text above an icon and price. Both only lay out and colour themselves; what a click does comes
 * from the components handed in as items. Their properties pass through to the inner labels, face
 * and icon, which hold the actual values.
 */
namespace Brimvale;

/// <summary>A coloured button with a text and, if wanted, pictures before it.</summary>
public sealed class Button : Box
{
    private readonly ButtonFace _face;

    public Button(string name, Hue hue, string text, params ReadOnlySpan<ISceneItem?> items) : base(name)
    {
        _face = Add(new ButtonFace(hue));
        Label = Kit.Title("Text", text, 42, TextAlign.Centre);
        var row = new Row("Content") { Anchor = Anchor.Fill, Spacing = 12, Along = Along.Centre };
        foreach (var item in items)
        {
            // Boxes that don't float share the centred row with the text. Floating boxes and other
            // scene objects sit on the button itself, components act on it, and null items drop
            // out.
            if (item is Box { Floats: false } box) row.Add(box);
            else if (item is SceneObject child) Add(child);
            else if (item is Component component) Add(component);
        }
        // Added after the items, so the text stands behind the pictures in the row.
        row.Add(Label);
        Add(row);
        Padding = Margin.Within("interface/button-green") with { Left = 26, Right = 26 };
        Height = 120;
        MinSize = new Vector2(168, 0);
    }

    public LabelBox Label { get; }

    public string Text
    {
        get => Label.Text;
        set => Label.Text = value;
    }

    public Hue Hue
    {
        get => _face.Hue;
        set => _face.Hue = value;
    }
}

/// <summary>Says what it does and what that costs; grey with a reddish price when that is too much.</summary>
public sealed class PriceButton : Box
{
    private readonly ButtonFace _face;
    /// <summary>
    /// The colour for a price that can be paid. It is kept apart from the face's colour, which
    /// turns grey meanwhile.
    /// </summary>
    private readonly Hue _hue;
    private readonly Image _icon;
    private bool _isTooDear;

    public PriceButton(string name, string text, string icon, string price, params ReadOnlySpan<ISceneItem?> items)
        : base(name, items)
    {
        _face = Add(new ButtonFace(_hue = Hue.Green));
        Label = Kit.Title("Text", text, 34, TextAlign.Centre);
        Price = Kit.Title("Price", price, 44, TextAlign.Centre);
        _icon = new Image(icon);
        Add(new Column("Content",
            Label,
            new Row("Cost", new Box("Icon", _icon) { Size = new(46) }, Price) { Spacing = 10, Along = Along.Centre })
        { Anchor = Anchor.FillMiddle, Spacing = -6 });
        Padding = Margin.Within("interface/button-green");
        Height = 148;
        Width = 250;
    }

    public LabelBox Label { get; }

    public LabelBox Price { get; }

    /// <summary>While the price can be paid.</summary>
    public Hue Hue
    {
        get => _hue;
        // Colours the face at once without looking at IsTooDear, so in an initializer Hue belongs
        // before IsTooDear; otherwise it paints over the grey.
        init => _face.Hue = _hue = value;
    }

    /// <summary>Larger letters, for the one button that a popup is about.</summary>
    public PriceButton MakeLarge()
    {
        (Label.Label.Size, Price.Label.Size, ((Box)_icon.Object).Size) = (42, 60, new Vector2(62));
        (Width, Height) = (600, 168);
        return this;
    }

    /// <summary>Picture of what is paid with.</summary>
    public string Icon
    {
        get => _icon.Picture;
        set => _icon.Picture = value;
    }

    public bool IsTooDear
    {
        get => _isTooDear;
        set
        {
            _isTooDear = value;
            // Going back to false restores the colour from _hue, so the switch can be set again
            // and again in either direction.
            _face.Hue = value ? Hue.Grey : _hue;
            Price.Color = value ? Tone.TooDear : Tone.White;
        }
    }
}
