namespace Brimvale;

/// <summary>A hand that taps at a fixed place of a button or a thing in the world, counted in design pixels from its middle.</summary>
public sealed class TappingHand(Vector2 place) : Component
{
    protected override void OnFrame() => PointingHand.TapAt(Object, place);

    /// <summary>Hidden until somebody needs it.</summary>
    public static Box Build(Vector2 place = default) =>
        new("Hand", new TappingHand(place), new SceneObject("Picture", new Sprite("icons/hand"))) { Floats = true, Active = false };
}
