namespace Brimvale;

public static partial class Kit
{
    public static Bar Bar(string name, Hue hue, params ReadOnlySpan<ISceneItem?> items) => new(name, hue, items);

    /// <summary>An amount in a dark pill with its picture, as at the top of the screen.</summary>
    public static Counter Counter(string name, string icon, string text = "", params ReadOnlySpan<ISceneItem?> items) => new(name, icon, text, items);

    /// <summary>One of a few choices: x1, x10, MAX.</summary>
    public static Switch Switch(string name, params ReadOnlySpan<string> choices) => new(name, choices);

    /// <summary>On or off, as in the settings. The component tells of changes.</summary>
    public static Box Toggle(string name, out Toggle toggle)
    {
        var image = new Image("interface/toggle-off");
        toggle = new Toggle { Image = image, OnPicture = "interface/toggle-on", OffPicture = "interface/toggle-off" };
        return new Box(name, image, toggle) { Size = new(186, 101) };
    }

    /// <summary>A value that the player drags.</summary>
    public static Box Slider(string name, out Slider slider)
    {
        var fill = new ProgressFill("interface/bar-fill-green");
        var knob = new Box("Knob", new Image("interface/round-orange")) { Size = new(80, 89), Floats = true, Hold = new(0.5f) };
        slider = new Slider { Knob = knob, Fill = fill };
        return new Box(name, slider,
            new Box("Trough", new Image("interface/bar-trough"), new Box("Fill", fill) { Anchor = Anchor.Fill }) { Anchor = Anchor.FillMiddle, Height = 46, Padding = 6 }, knob)
        // At its ends the knob stands half beside it.
        { Height = 90, MinSize = new(240, 0), Margin = new Margin(knob.Width / 2, 0) };
    }

    /// <summary>A line that the player writes, on paper.</summary>
    public static Box Input(string name, string hint, out TextInput input, int maxLength = 40)
    {
        var text = Text("Text", "", 36).At(Anchor.Fill);
        input = new TextInput { Label = text.Label, Hint = hint, MaxLength = maxLength };
        return new Box(name, new Image("interface/tile"), input, text) { Height = 96, Padding = new Margin(26, 10) };
    }

    /// <summary>Stands on the upper edge of a panel. Give all tabs to one row and show the chosen one by <see cref="Brimvale.Tab.IsChosen"/>.</summary>
    public static Tab Tab(string name, string text, string? icon = null, params ReadOnlySpan<ISceneItem?> items) => new(name, text, icon, items);
}
