namespace Brimvale;

/// <summary>A button of the bottom bar: its picture rises over the upper edge.</summary>
public sealed class NavButton : Box
{
    public NavButton(string name, Hue hue, string icon, string text, bool isLarge = false) : base(name)
    {
        Add(new ButtonFace(hue));
        if (isLarge) Add(new ShineControl());
        Button = Add(new ButtonCallback { StaysEnabled = true });
        var rise = isLarge ? -44 : -26;
        Add(new Box("Icon", new Image(icon)) { Size = new(isLarge ? 118 : 96), Anchor = Anchor.Top, Margin = new Margin(0, rise, 0, 0) });
        Add(Kit.Title("Text", text, 34, TextAlign.Centre).At(Anchor.FillBottom, new Margin(10, 0, 10, 20)));
        Alert = Add(Kit.Alert());
        Alert.Active = false;
        Size = isLarge ? new(212, 164) : new(194, 132);
    }

    public ButtonCallback Button { get; }

    /// <summary>Something waits behind the button.</summary>
    public Box Alert { get; }
}
