namespace Brimvale;

/// <summary>The key to the next kingdom was found.</summary>
public sealed class PopupPrestigeKey : Popup
{
    public static Box Build() => Kit.PicturePopup(new PopupPrestigeKey(), Hue.Pink, "world/island-frost", Kit.DarkPanel("Next", NextKey.Build().Growing()));
}
