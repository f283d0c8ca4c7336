namespace Brimvale;

/// <summary>The key to the next kingdom was found.</summary>
public sealed class PopupPrestigeKey : Popup
{
    public static Box Build() => Kit.Popup(new PopupPrestigeKey(), ContentData.getLabelText("PopupPrestigeKey_Title"));
}
