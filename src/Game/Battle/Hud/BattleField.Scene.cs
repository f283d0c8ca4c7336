using Brimvale.Controls.Views;
using SkiaSharp;

namespace Brimvale;

public sealed partial class BattleField
{
    /// <summary>Beyond what the widest window shows.</summary>
    private const float Wide = 4000;

    /// <summary>From the middle of the battlefield up to the foot of the wall, in design pixels.</summary>
    private const float Top = -983;

    /// <summary>From the middle to the buttons of the towers, in units.</summary>
    private const float FighterButtons = 4.8f;

    /// <summary>The drawing of the ground is made for a lower picture.</summary>
    private const float GroundScale = 1.6f;

    private static readonly SKColor ground = new(0xff84545e);

    /// <summary>What lies about, from back to front.</summary>
    private static readonly (string Picture, float X, float Y)[] litter =
    [
        ("ruin", -250, -800), ("ork-banner", 190, -790), ("skull-pole", 310, -770), ("arrow", -60, -745), ("tent", 430, -730),
        ("dead-tree", -476, -640), ("crater", 60, -480), ("bones", -460, -270),
        ("crater", -300, 40), ("lost-weapons", 370, 20), ("arrow", 150, 60), ("ruin", 290, 200), ("barricade", -330, 270),
        ("cauldron", 330, 400), ("crater", 110, 500), ("arrow", -190, 440), ("bones", -400, 480),
    ];

    /// <summary>What flies about at a blow.</summary>
    public Particles? Effects => BattlefieldView.Current.Live()?.Effects;

    /// <summary>Hangs on the wall with its origin in the middle of the battlefield.</summary>
    public static SceneObject Build(Weapon weapon)
    {
        var button = new ButtonCasern();
        var panel = BattlePanel.Build();
        var left = new SceneObject("SpecialFighterLeft") { Position = new(-FighterButtons, 0.1f), ChildSpace = Space.Canvas };
        var right = new SceneObject("SpecialFighterRight") { Position = new(FighterButtons, 0.1f), ChildSpace = Space.Canvas };
        return new SceneObject("BattleField",
            BattlefieldView.Build(),
            LostChest.Build(),
            button.Build(new Vector2(-5.3f, 1.95f)),
            left,
            right,
            weapon.Build(new Vector2(-0.2f, -3.3f)),
            AutoTapper.Build(new Vector2(2.3f, -3.1f)),
            new SceneObject("Panel", panel) { Position = new(0, -4.9f) },
            new BattleField { battlePanel = panel.Get<BattlePanel>(), buttonCasern = button, SpecialFighterButtonLeft = left, SpecialFighterButtonRight = right });
    }

    /// <summary>The earth lies under the forest, which stays where it is when the wall moves on.</summary>
    public static SceneObject BuildGround()
    {
        var land = new SceneObject("Ground",
            new BattleGround(SKRect.Create(-Wide / 2, Top, Wide, Wide), ground),
            new SceneObject("Earth", new Tiles("world/battle-ground", new(1080, 0))) { Position = new(-540 * GroundScale, Top), Scale = new(GroundScale) })
        { ChildSpace = Space.Canvas };
        for (var row = 0; row < BattlefieldView.Rows; row++)
        {
            var height = -BattlefieldView.HeightOf(row) * SceneObject.PixelsPerUnit;
            land.Add(new SceneObject("Lane", new Tiles("world/battle-lane", new(1080, 0))) { Position = new(-540, height), Alpha = 0.6f });
        }
        foreach (var (picture, x, y) in litter)
            land.Add(new SceneObject(picture, new Sprite("world/" + picture)) { Position = new(x, y), Scale = new(1.2f) });
        land.Add(new SceneObject("Campfire", new Figure("campfire")) { Position = new(440, 190), Scale = new(1.2f) });
        return land;
    }
}

/// <summary>Earth as far as the eye reaches, always below the wall.</summary>
public sealed class BattleGround(SKRect area, SKColor color) : Component
{
    protected override void OnAfterFrame()
    {
        if (BattleField.instance.Live() is { } field) Object.WorldPosition = field.Object.WorldPosition;
    }

    protected override void Draw(Painter painter) => painter.Canvas.DrawRect(area, painter.Plain(color));
}
