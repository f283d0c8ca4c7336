namespace Brimvale;

/// <summary>The player's own weapon: a tap on an ork.</summary>
public sealed partial class Weapon : Component
{
    public void Init()
    {
    }

    public void Show()
    {
    }

    public void Hide()
    {
    }
}
