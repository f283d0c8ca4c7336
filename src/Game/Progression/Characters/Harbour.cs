using SkiaSharp;

namespace Brimvale;

/// <summary>
/// The gate to the sea. Its lock falls and its doors open when the next kingdom's key is won; in a festival they stand open. Then a tap
/// leads to the map, before it tells what opens the gate.
/// </summary>
public sealed class Harbour : ActivatableItem, IPointerTarget
{
    private const float Size = 0.86f;
    private const float Hinge = 62;
    private const float Rattle = 18;

    private static readonly SKRect gate = new(-110, -150, 110, 14);

    private readonly SceneObject _left = new("Left", new Sprite("world/harbour-door-left")) { Position = new(-Hinge, 0) };
    private readonly SceneObject _right = new("Right", new Sprite("world/harbour-door-right")) { Position = new(Hinge, 0) };
    private readonly SceneObject _lock = new("Lock", new Sprite("world/harbour-lock"));
    private bool _isOpen;

    Vector2 IPointerTarget.Centre => new(0, -60);

    public bool Contains(Vector2 point) => gate.Contains(point.X, point.Y);

    public void OnClick(Vector2 position)
    {
        if (UI.pressUIElement || !UI.IsGameFree) return;
        if (_isOpen || !PrestigeService.LeadsOn || PrestigeService.GetNext() is not { } next)
        {
            UI.OpenMap();
            return;
        }
        Motion.Cancel(_lock);
        _lock.Rotation = Rattle;
        _lock.Turn(0, 0.5f).With(Ease.OutBounce);
        Alert.SetAlert(ContentData.getLabelText("Harbour_Locked", PrestigeService.NameOf(next), ToolCollection.GetNumberString(next.NeededIdleCash)));
    }

    public override void UpdateValues()
    {
        if (_isOpen || !(PrestigeService.HasKeyForNextPrestige() || EventService.IsPlayingEvent)) return;
        _isOpen = true;
        if (!UI.HasLoadedCompletely)
        {
            _lock.Active = false;
            _left.Scale = _right.Scale = new(0.2f, 1);
            return;
        }
        SoundFX.PlaySound("HarbourGate");
        _lock.Turn(75, 0.5f).With(Ease.InQuad);
        _lock.Move(new(26, 46), 0.5f).With(Ease.OutBounce);
        _lock.Fade(0, 0.4f).After(1.2f);
        foreach (var door in new[] { _left, _right }) door.Resize(new Vector2(0.2f, 1), 0.9f).With(Ease.OutBounce).After(0.5f);
    }

    public static SceneObject Build(KingdomTheme theme, Vector2 place)
    {
        var harbour = new Harbour();
        return new SceneObject("Harbour", harbour,
            new SceneObject("Bay", new Sprite(theme.World("harbour-bay"))) { Position = new(-10, -6) },
            new SceneObject("Jetty", new Sprite("world/harbour-jetty")) { Position = new(-20, -44), Scale = new(0.7f) },
            new SceneObject("Ship", new Sprite("world/harbour-ship"), new Bobbing(3, 3)) { Position = new(-64, -30), Scale = new(0.8f) },
            harbour._left, harbour._right, harbour._lock,
            new SceneObject("Gate", new Sprite("world/harbour-gate")))
        { Position = place, ChildSpace = Space.Canvas, Scale = new(Size) };
    }
}
