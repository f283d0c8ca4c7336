using Brimvale.Controls.Views;
using SkiaSharp;

namespace Brimvale;

public sealed partial class BattleField
{
    /// <summary>Beyond what the widest window shows.</summary>
    private const float Wide = 4000;

    /// <summary>From the middle of the battlefield up to the foot of the wall, in design pixels.</summary>
    private const float Top = -983;

    /// <summary>The drawing of the ground is made for a lower picture.</summary>
    private const float GroundScale = 1.6f;

    private static readonly SKColor ground = new(0xff84545e);

    /// <summary>What lies about, from back to front.</summary>
    private static readonly (string Picture, float X, float Y)[] litter =
    [
        ("tent", 436, -560), ("skull-pole", 330, -610), ("dead-tree", -476, -600), ("ork-banner", 190, -590),
        ("ruin", -250, -640), ("crater", 60, -480), ("arrow", -60, -560), ("bones", 470, -380),
        ("crater", -330, 170), ("lost-weapons", 380, 150), ("arrow", 130, 172), ("ruin", 300, 300), ("barricade", -330, 350),
        ("cauldron", 330, 470), ("bones", -420, 520), ("crater", 110, 560), ("arrow", -200, 480),
    ];

    /// <summary>What flies about at a blow.</summary>
    public Particles? Effects => BattlefieldView.Current.Live()?.Effects;

    /// <summary>Hangs on the wall with its origin in the middle of the battlefield.</summary>
    public static SceneObject Build(Weapon weapon)
    {
        var button = new ButtonCasern();
        var panel = BattlePanel.Build();
        var (left, right) = (new SceneObject("SpecialFighterLeft"), new SceneObject("SpecialFighterRight"));
        return new SceneObject("BattleField",
            BattlefieldView.Build(),
            button.Build(new Vector2(-5.3f, 1.1f)),
            left,
            right,
            weapon.Build(new Vector2(-0.2f, -3.9f)),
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
        land.Add(new SceneObject("Campfire", new Figure("campfire")) { Position = new(440, 290), Scale = new(1.2f) });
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
