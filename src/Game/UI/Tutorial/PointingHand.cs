namespace Brimvale;

/// <summary>A hand that taps at what the player shall tap, wherever that goes.</summary>
public sealed class PointingHand : Component
{
    private const float TapsPerSecond = 1.1f;
    private const float Reach = 26;

    /// <summary>From the tip of the finger to the middle of the drawing.</summary>
    private static readonly Vector2 fingertip = new(26, 56);

    private Component? _aim;

    /// <summary>Where it points, in pixels of the window.</summary>
    public Vector2 Place { get; private set; }

    /// <summary>Points at something; hides when there is nothing, or it isn't seen.</summary>
    public void PointAt(Component? aim)
    {
        _aim = aim is { IsActive: true } ? aim : null;
        Active = _aim != null;
        if (_aim != null) Follow();
    }

    protected override void OnAfterFrame()
    {
        if (_aim is { IsActive: true }) Follow();
    }

    /// <summary>The middle of a thing that can be touched, in pixels of the window.</summary>
    public static Vector2 PlaceOf(Component aim) => Vector2.Transform(aim is IPointerTarget target ? target.Centre : default, aim.Object.ScreenMatrix);

    private void Follow()
    {
        Place = PlaceOf(_aim!);
        Matrix3x2.Invert(Object.Parent!.ScreenMatrix, out var toCanvas);
        TapAt(Object, Vector2.Transform(Place, toCanvas));
    }

    /// <summary>Lays the hand's finger on a place, from which it lifts again and again.</summary>
    internal static void TapAt(SceneObject hand, Vector2 place)
    {
        var lift = MathF.Abs(MathF.Sin((float)(Time.Real % 1000) * MathF.PI * TapsPerSecond));
        hand.Scale = new Vector2(0.94f + 0.12f * lift);
        hand.Position = place + fingertip + new Vector2(lift * Reach * 0.5f, lift * Reach);
    }

    public static SceneObject Build() => new Box("Hand", new PointingHand(), new SceneObject("Picture", new Sprite("icons/hand"))) { Active = false };
}
