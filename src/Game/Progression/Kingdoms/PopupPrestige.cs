namespace Brimvale;

/// <summary>Leads into the next kingdom.</summary>
public sealed class PopupPrestige : Popup
{
    public static Box Build() => Kit.PicturePopup(new PopupPrestige(), Hue.Blue, "icons/map", Kit.DarkPanel("Next", NextKey.Build().Growing()));
}
