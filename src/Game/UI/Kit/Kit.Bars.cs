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

    /// <summary>Stands on the upper edge of a panel. Give all tabs to one row and show the chosen one by <see cref="Brimvale.Tab.IsChosen"/>.</summary>
    public static Tab Tab(string name, string text, string? icon = null, params ReadOnlySpan<ISceneItem?> items) => new(name, text, icon, items);
}
