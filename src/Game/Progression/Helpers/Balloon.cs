using SkiaSharp;

namespace Brimvale;

/// <summary>An ork who floats across the kingdom, once from the left and once from the right, until somebody pops his balloon.</summary>
public sealed class Balloon : Visitor
{
    private const float FlightSeconds = 16;
    private const float FallSeconds = 0.5f;

    /// <summary>How large he is drawn, and how far from the middle of the balloon to its edge in units.</summary>
    private const float Size = 0.82f;
    private const float HalfWidth = 1.6f;

    /// <summary>From the basket down to the ground under it.</summary>
    private const float Height = 130;

    private readonly Figure _figure = new("ork-balloon");
    private readonly SceneObject _ork;
    private readonly SceneObject _shadow = new("Shadow", new GroundShadow(78, 17)) { Position = new(0, Height) };
    private readonly Particles _effects = new();
    private bool _comesFromRight;
    private float _goal;

    private Balloon()
    {
        _figure.Size = Size / _figure.SizeInPlay;
        _ork = new SceneObject("Ork", _figure) { Active = false };
        _shadow.Active = false;
    }

    public static Balloon? Current
    {
        get => Session.Current.Balloon;
        private set => Session.Current.Balloon = value;
    }

    protected override SKRect Body { get; } = new(-115, -430, 115, 20);

    protected override void OnCreated() => Current = this;

    protected override bool WantsToCome()
    {
        if (BallonDataService.IsBallonUnlocked())
        {
            QuestService.UnlockCooldown(Quest.QuestType.BallonUsed);
            BallonDataService.OnBallonActivated(true);
        }
        return BallonDataService.IsBallonEnabled() && BallonDataService.GetBallonRestTime() <= 0;
    }

    protected override void Come()
    {
        BallonDataService.OnBallonIsVisible();
        var random = Runtime.Current.Random;
        var edge = HalfWidth + CameraDrag.instance!.gameCamera.Size * Runtime.Current.Screen.Aspect;
        if (_comesFromRight) edge = -edge;
        _comesFromRight = !_comesFromRight;
        Object.Position = new Vector2(-edge, float.Lerp(DataService.data.obstaclePosition, 1, random.NextSingle()));
        _ork.Position = Vector2.Zero;
        _ork.Alpha = 1;
        _ork.Active = _shadow.Active = true;
        _figure.Play(random.Next(2) == 1 ? "laugh" : "idle");
        _goal = edge;
    }

    /// <summary>Whoever reads a popup doesn't miss him: he hangs in the air meanwhile.</summary>
    protected override void OnFrame()
    {
        if (!IsHere || !UI.IsGameFree) return;
        var (way, step) = (_goal - Object.Position.X, 2 * MathF.Abs(_goal) / FlightSeconds * Time.Delta);
        Object.Position += new Vector2(Math.Clamp(way, -step, step), 0);
        if (MathF.Abs(way) > step) return;
        IsHere = false;
        Rest();
    }

    protected override void OnTapped()
    {
        BallonDataService.OnBallonActivated(false);
        SoundFX.PlaySound("BalloonPop");
        FirebaseManager.SetCustomEvent("balloon_tap");
        _figure.Play("burst");
        _effects.Hit(new(0, -300), 3);
        _effects.Throw("icons/coin", new(0, -60), 9, 0.7f, 620);
        // For a moment he hangs in the air and wonders.
        _ork.Move(new(0, Height), FallSeconds).With(Ease.InQuad).After(FallSeconds);
        _shadow.Resize(1.3f, FallSeconds).After(FallSeconds);
        Delay(2 * FallSeconds, () =>
        {
            _effects.Dust(new(0, Height), 8, 2);
            Hide();
            OpenWhenFree(UI.OpenBalloonPopup);
        });
    }

    private void Rest()
    {
        BallonDataService.OnBallonActivated(false);
        Hide();
    }

    private void Hide()
    {
        _ork.Active = _shadow.Active = false;
        _shadow.Scale = Vector2.One;
    }

    public static SceneObject Build()
    {
        var balloon = new Balloon();
        return new SceneObject("Balloon", balloon, balloon._shadow, balloon._ork, new SceneObject("Effects", balloon._effects)) { ChildSpace = Space.Canvas };
    }
}

public sealed partial class Session
{
    internal Balloon? Balloon;
}
