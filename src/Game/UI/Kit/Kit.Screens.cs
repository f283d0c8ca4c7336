namespace Brimvale;

public static partial class Kit
{
    /// <summary>A popup with the usual window: title on a ribbon, close button, the content from top to bottom.</summary>
    public static Box Popup(Popup popup, string title, params ReadOnlySpan<ISceneItem?> content) =>
        BarePopup(popup, Panel("Panel", title, CloseButton(new PopupButtonExit()), content));

    /// <summary>A popup that tells something beside a picture; its texts are named after its class.</summary>
    public static Box PicturePopup(Popup popup, Hue hue, string picture, params ReadOnlySpan<ISceneItem?> content)
    {
        var name = popup.GetType().Name;
        return Popup(popup, ContentData.getLabelText(name + "_Title"),
            [Portrait("Picture", hue, picture).Sized(280, 280), Paragraph("Text", ContentData.getLabelText(name + "_Text"), 36), .. content]);
    }

    /// <summary>A popup with a look of its own, in front of the blurred game.</summary>
    public static Box BarePopup(Popup popup, params ReadOnlySpan<ISceneItem?> items) =>
        new(popup.GetType().Name, [new Canvas(), new BlurBackdrop(), new TouchArea(), popup, .. items]);

    /// <summary>A layer: a whole screen with title, close button and a scrolling list.</summary>
    public static ScreenFrame Layer(LayerBase layer, string title, Hue wall, params ReadOnlySpan<ISceneItem?> content)
    {
        var screen = Screen(layer.GetType().Name, title, wall, CloseButton(new ButtonExitLayer()), content);
        screen.Add(layer);
        return screen;
    }
}
