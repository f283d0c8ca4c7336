using Brimvale.Controls.Views;

namespace Brimvale;

/// <summary>The rows in which orks and knights fight: a tap there strikes with the weapon, as one on the weapon does.</summary>
public sealed class TapArea : Component, IPointerTarget
{
    /// <summary>Half the width of the picture.</summary>
    private const float Side = 540;

    /// <summary>From above the first row to below the last one: a boss stands before all of them.</summary>
    private static readonly (float Top, float Bottom) rows =
        (-(BattlefieldView.HeightOf(0) + 2) * SceneObject.PixelsPerUnit, -(BattlefieldView.HeightOf(BattlefieldView.Rows - 1) - 0.3f) * SceneObject.PixelsPerUnit);

    private static Weapon? Weapon => Weapon.instance.Live() is { IsActive: true } weapon ? weapon : null;

    Vector2 IPointerTarget.Centre => new(0, (rows.Top + rows.Bottom) / 2);

    public bool Contains(Vector2 point) =>
        MathF.Abs(point.X) < Side && point.Y > rows.Top && point.Y < rows.Bottom && Weapon != null && Controls.Battlefield.IsBattlefieldFighting();

    public void OnClick(Vector2 position)
    {
        if (!UI.IsGameFree) return;
        Weapon?.OnWeaponClickDown();
        Weapon?.OnWeaponClickUp();
    }
}
