namespace Brimvale;

/// <summary>A hand that taps at a fixed place: within a scene, or at the lower edge of the button in which it stands.</summary>
public sealed class TappingHand(Func<SceneObject, Vector2> place) : Component
{
    private const float Grip = 26;

    protected override void OnFrame()
    {
        var parent = Object.Parent!;
        PointingHand.TapAt(Object, place(parent), new Vector2(PointingHand.HasRoomAtRight(parent, place(parent)) ? 1 : -1, 1));
    }

    /// <summary>Hidden until somebody needs it.</summary>
    /// <param name="aside">So far to the right of the button's middle.</param>
    public static Box AtEdge(float aside = 0) => Make(button => new Vector2(((Box)button).Area.MidX + aside, ((Box)button).Area.Bottom - Grip));

    /// <summary>In design pixels of what it stands in. Hidden until somebody needs it.</summary>
    public static Box Build(Vector2 place) => Make(_ => place);

    private static Box Make(Func<SceneObject, Vector2> place) =>
        new("Hand", new TappingHand(place), new SceneObject("Picture", new Sprite("icons/hand"))) { Floats = true, Active = false };
}
