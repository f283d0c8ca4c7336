using Brimvale.Controls.Views;

namespace Brimvale;

/// <summary>The rows in which orks and knights fight: a tap there strikes with the weapon, as one on the weapon does.</summary>
public sealed class TapArea(BattlefieldView fight) : Component, IPointerTarget
{
    /// <summary>Half the width of the picture.</summary>
    private const float Side = 540;

    private static Weapon? Weapon => Weapon.instance.Live() is { IsActive: true } weapon ? weapon : null;

    Vector2 IPointerTarget.Centre => new(0, (fight.Extent.Top + fight.Extent.Bottom) / 2);

    public bool Contains(Vector2 point) =>
        MathF.Abs(point.X) < Side && fight.Extent is var (top, bottom) && point.Y > top && point.Y < bottom && Weapon != null && Controls.Battlefield.IsBattlefieldFighting();

    public void OnClick(Vector2 position)
    {
        if (!UI.IsGameFree) return;
        Weapon?.OnWeaponClickDown();
        Weapon?.OnWeaponClickUp();
    }
}
