namespace Brimvale;

/// <summary>Lets a special fighter fight harder for a while.</summary>
public sealed class PopupMagusBooster : Popup
{
    public Magus? Target { get; private set; }

    public void Init(Magus magus)
    {
        Target = magus;
        Open();
    }

    public static Box Build() => Kit.PicturePopup(new PopupMagusBooster(), Hue.Blue, "characters/wizard");
}
