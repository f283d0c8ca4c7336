namespace Brimvale;

/// <summary>The jester's gift.</summary>
public sealed class PopupJoker : Popup
{
    public Joker? Joker { get; set; }

    public static Box Build() => Kit.Popup(new PopupJoker(), ContentData.getLabelText("PopupJoker_Title"));
}
