namespace Brimvale;

public static partial class Kit
{
    /// <summary>The behaviour (a button component) goes into <paramref name="items"/>. Also takes boxes: they stand in front of the text.</summary>
    public static Button Button(string name, Hue hue, string text, params ReadOnlySpan<ISceneItem?> items) => new(name, hue, text, items);

    /// <summary>A button that names its price below what it does.</summary>
    public static PriceButton PriceButton(string name, string text, string icon, string price, params ReadOnlySpan<ISceneItem?> items) =>
        new(name, text, icon, price, items);

    /// <summary>A square button with a picture only.</summary>
    public static Box IconButton(string name, Hue hue, string icon, params ReadOnlySpan<ISceneItem?> items) =>
        new(name, [new ButtonFace(hue), .. items, Icon("Icon", icon, 60)]) { Size = new(102, 110), Padding = new Margin(4, 3, 4, 17) };

    /// <summary>The red cross in the corner of a panel or screen.</summary>
    public static Box CloseButton(params ReadOnlySpan<ISceneItem?> items) => IconButton("Close", Hue.Red, "icons/cross", items);

    /// <summary>A round button with a picture: skills, boosts.</summary>
    public static Box RoundButton(string name, Hue hue, string icon, params ReadOnlySpan<ISceneItem?> items) =>
        new(name, [new Image($"interface/round-{Tone.Name(hue)}"), .. items, new Box("Icon", new Image(icon)) { Size = new(58), Position = new(0, -5) }])
        { Size = new(96, 107) };

    /// <summary>The red sign that something waits, for the upper right corner of anything. Hide and show it by <c>Active</c>.</summary>
    public static Box Alert(string name = "Alert") =>
        new(name, new Image("icons/alert")) { Size = new(48), Anchor = Anchor.TopRight, Hold = new(0.5f), Position = new(-14, 14), Floats = true };

    /// <summary>A small coloured pill for the upper right corner of anything: "x2", "7 days", a number. Red, purple or green.</summary>
    public static LabelBox Badge(string name, Hue hue, string text)
    {
        var picture = hue switch { Hue.Red => "interface/badge-red", Hue.Green => "interface/badge-green", _ => "interface/badge-purple" };
        return new LabelBox(name, new TextLabel(text, 28), new Image(picture))
        {
            Height = 50, MinSize = new(54, 0), Padding = new Margin(16, 0), Anchor = Anchor.TopRight, Hold = new(1, 0.5f), Position = new(8, 10), Floats = true,
        };
    }
}
