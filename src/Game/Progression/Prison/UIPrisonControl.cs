using SkiaSharp;

namespace Brimvale;

/// <summary>The prison beside the castle: its gate lets runners in, faces fill its window, and a plate counts the diamonds they are worth.</summary>
public sealed class UIPrisonControl : Component, IPointerTarget
{
    private const float Size = 0.56f;

    /// <summary>Rows of faces in the full window.</summary>
    private const int Rows = 5;

    private static readonly SKRect body = new(-75, -270, 75, 10);

    private readonly Figure _gate = new("prison");
    private readonly Sprite _crowd = new("");
    private readonly Particles _effects = new();
    private readonly LabelBox _value = Kit.Title("Value", "", 34);
    private readonly Row _plate;
    private readonly Stack<Action> _thievesOnGate = [];
    private bool _isOpening;

    public UIPrisonControl()
    {
        _gate.Size = Size / _gate.SizeInPlay;
        _gate.Play("closed");
        _plate = new Row("Plate", new Image("interface/counter"), Kit.Icon("Icon", "icons/diamond", 44), _value)
        { Padding = new Margin(12, 4, 20, 4), Spacing = 6, Height = 52, Hold = new(0.5f), Active = false };
    }

    Vector2 IPointerTarget.Centre => new(0, -110);

    public bool Contains(Vector2 point) => _plate.Active && body.Contains(point.X, point.Y);

    public void OnClick(Vector2 position)
    {
        if (!UI.pressUIElement && UI.IsGameFree) UI.OpenPrison();
    }

    /// <summary>Shows how many sit there and what they are worth.</summary>
    public void Recheck(bool animateChange)
    {
        _plate.Active = ThiefService.AllowedToShowPrisonControls();
        var rows = _plate.Active ? Math.Min(Rows, (int)MathF.Ceiling(ThiefService.GetPrisonFullIndicator() * Rows)) : 0;
        _crowd.Picture = rows > 0 ? $"world/prison-crowd-{rows}" : "";
        _value.Text = $"{ThiefService.GetPiggyBank()}";
        if (animateChange) _value.Label.ForceAnimation();
    }

    /// <summary>Somebody stands before the gate. All who come while it opens go in together.</summary>
    public void OnPrisonEnter(Action enter)
    {
        _thievesOnGate.Push(enter);
        if (_isOpening) return;
        _isOpening = true;
        SoundFX.PlaySound("PrisonGate");
        _gate.Play("open").Then(() =>
        {
            while (_thievesOnGate.TryPop(out var next)) LetIn(next);
            _isOpening = false;
            _gate.Play("opened");
            Delay(0.6f, () =>
            {
                if (_isOpening) return;
                _gate.Play("close");
                _gate.Queue("closed");
            });
        });
    }

    private void LetIn(Action enter)
    {
        ThiefService.CountTief(true);
        _effects.Fly("icons/diamond", new(0, -40), _effects.PlaceOf(_plate), 1, () =>
        {
            SoundFX.PlaySound("PiggyBank");
            Recheck(true);
        });
        enter();
    }

    public SceneObject Build(Vector2 place) =>
        new("Prison", this, _gate,
            new SceneObject("Crowd", _crowd) { Scale = new(Size) },
            new SceneObject("Sign", _plate) { Position = new(0, -206) },
            new SceneObject("Effects", _effects)) { Position = place, ChildSpace = Space.Canvas };
}
