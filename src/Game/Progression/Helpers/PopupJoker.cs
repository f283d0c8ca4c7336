namespace Brimvale;

/// <summary>The jester's gift.</summary>
public sealed class PopupJoker : Popup
{
    public Joker? Joker { get; set; }

    public static Box Build() => Kit.PicturePopup(new PopupJoker(), Hue.Purple, "icons/research-joker");
}
