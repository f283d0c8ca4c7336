using SkiaSharp;

namespace Brimvale;

/// <summary>A tap on a tower leads to its page in the barracks. An empty one asks for that as soon as the player has the crowns for somebody.</summary>
public sealed class SpecialFighterOpenButton(Magus magus) : ActivatableItem, IPointerTarget
{
    /// <summary>The tower and who stands on it, in design pixels: fields have their buttons above.</summary>
    private static readonly SKRect area = new(-65, -180, 65, 120);

    public required Box Sign { get; init; }

    public Vector2 Centre => new(area.MidX, area.MidY);

    public bool Contains(Vector2 point) => area.Contains(point.X, point.Y);

    public void OnClick(Vector2 position)
    {
        if (!Tutorial.HasReached(WorldData.TurorialState.enableArmy)) return;
        SoundFX.PlaySound("ButtonClick");
        UI.OpenCasern(magus.IsLeft ? -1 : 1);
    }

    public override void UpdateValues() => Sign.Active = magus.data == null && GameDataService.GameConfig.MagusConfigCollection.MagusConfigs
        .Find(magus.magusType, static (fighter, side) => fighter.type == side && BoostResearchService.CanPurchaseAny(fighter.ResearchType)) != null;

    public static SceneObject Build(Magus magus)
    {
        var sign = Kit.RoundButton("Sign", Hue.Blue, "icons/crown");
        (sign.Position, sign.Scale) = (new(0, -50), new(0.8f));
        return new SceneObject("Top", new SpecialFighterOpenButton(magus) { Sign = sign }, sign) { ChildSpace = Space.Canvas };
    }
}
