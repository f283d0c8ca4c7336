using SkiaSharp;

namespace Brimvale;

public static partial class Kit
{
    /// <summary>A popup opens a little smaller than the window; nothing beside it is touched.</summary>
    private static readonly SKRect everywhere = new(-5000, -5000, 5000, 5000);

    /// <summary>A popup with the usual window: title on a ribbon, close button, the content from top to bottom.</summary>
    public static Box Popup(Popup popup, string title, params ReadOnlySpan<ISceneItem?> content) =>
        BarePopup(popup, Panel("Panel", title, CloseButton(new PopupButtonExit()), content));

    /// <summary>A popup with a look of its own, in front of the blurred game.</summary>
    public static Box BarePopup(Popup popup, params ReadOnlySpan<ISceneItem?> items) =>
        new(popup.GetType().Name, [new Canvas(), new BlurBackdrop(), new TouchArea { Area = everywhere }, popup, .. items]);

    /// <summary>A layer: a whole screen with title, close button and a scrolling list.</summary>
    public static ScreenFrame Layer(LayerBase layer, string title, Hue wall, params ReadOnlySpan<ISceneItem?> content)
    {
        var screen = Screen(layer.GetType().Name, title, wall, CloseButton(new ButtonExitLayer()), content);
        screen.Add(layer);
        return screen;
    }
}
