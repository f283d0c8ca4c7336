namespace Brimvale;

/// <summary>
/// Two arrows that take the view to the castle and to the battlefield, or on the way there to what the tutorial's hand asks for. Each
/// is there while its end is out of sight.
/// </summary>
public sealed class CameraScroller : Component
{
    private const float Seconds = 0.5f;

    private const float Size = 0.84f;

    /// <summary>An arrow comes a little later than it goes, so that none flickers.</summary>
    private const float Slack = 1;

    /// <summary>From the window's lower edge to the lower end of the lower arrow and to the upper end of the upper one.</summary>
    private static readonly (float Bottom, float Top) place = (598, 792);

    /// <summary>Half of a tower hero's button, and some air.</summary>
    private const float HeroRoom = 104;

    private const float DodgeSpeed = 12;

    private readonly Box _up;
    private readonly Box _down;
    private readonly Box _arrows;
    private bool _isJumping;

    private CameraScroller()
    {
        _up = Arrow("ScrollUp", 0, () => Jump(isDown: false)).At(Anchor.BottomRight, new Margin(0, 0, 14, place.Bottom + 94));
        _down = Arrow("ScrollDown", 180, () => Jump(isDown: true)).At(Anchor.BottomRight, new Margin(0, 0, 14, place.Bottom));
        _arrows = new Box("Arrows", _up, _down) { Anchor = Anchor.Fill };
    }

    public static CameraScroller? Current
    {
        get => Session.Current.CameraScroller;
        private set => Session.Current.CameraScroller = value;
    }

    /// <summary>A beginner has nothing to look for at the wall.</summary>
    private static bool IsBattleKnown => Tutorial.HasReached(WorldData.TurorialState.enableArmy);

    protected override void OnCreated()
    {
        Current = this;
        _up.Active = _down.Active = false;
    }

    protected override void OnDestroyed()
    {
        if (Current == this) Current = null;
    }

    /// <summary>The arrow that leads there, while it is shown.</summary>
    public Box? FindArrow(bool isDown) => (isDown ? _down : _up) is { Active: true } arrow ? arrow : null;

    protected override void OnFrame()
    {
        if (_isJumping || !World.Exists || CameraDrag.instance.Live() is not { bottomBorder: > 0 } view) return;
        StepAside();
        Show(_up, view.Y <= (_up.Active ? -Slack : -2 * Slack));
        Show(_down, IsBattleKnown && view.Y + view.bottomBorder >= (_down.Active ? Slack : 2 * Slack));
    }

    /// <summary>The hero on the right tower is called where the arrows stand: they make room for his button, up or down.</summary>
    private void StepAside()
    {
        var goal = 0f;
        if (World.instance.druid.button is { IsActive: true } hero)
        {
            Matrix3x2.Invert(Object.ScreenMatrix, out var toCanvas);
            var height = ((Box)Object).Area.Bottom - Vector2.Transform(PointingHand.PlaceOf(hero), toCanvas).Y;
            var (up, down) = (height + HeroRoom - place.Bottom, place.Top - height + HeroRoom);
            if (up > 0 && down > 0) goal = up < down ? -up : down;
        }
        _arrows.Position = new(0, float.Lerp(_arrows.Position.Y, goal, 1 - MathF.Exp(-DodgeSpeed * Time.Delta)));
    }

    private void Jump(bool isDown)
    {
        var view = CameraDrag.instance!;
        var end = isDown ? -view.bottomBorder : view.TopPosition;
        // What is seen from the end anyway needs no stop on the way.
        if (TutorialGuide.Current.Live()?.Pointer is { IsActive: true, IsFar: true, Aim: { } aim } && view.FindSight(aim) is var sight && sight < view.Y == isDown
            && MathF.Abs(sight - end) > view.gameCamera.Size / 2) end = sight;
        _isJumping = true;
        _up.Active = _down.Active = false;
        view.TweenCamera(end, Seconds);
        Delay(Seconds, () => _isJumping = false);
    }

    private static void Show(Box arrow, bool isShown)
    {
        if (arrow.Active == isShown) return;
        arrow.Active = isShown;
        if (!isShown) return;
        arrow.Position = new Vector2(140, 0);
        arrow.Move(Vector2.Zero, 0.6f).With(Ease.OutCubic);
    }

    private static Box Arrow(string name, float turn, Action jump)
    {
        var arrow = Kit.RoundButton(name, Hue.Blue, "icons/arrow-up", new ButtonCallback(jump) { StaysEnabled = true });
        arrow.Find("Icon")!.Rotation = turn;
        arrow.Scale = new Vector2(Size);
        return arrow;
    }

    /// <summary>Below the main screen, so that its bars cover the arrows.</summary>
    public static Box Build()
    {
        var scroller = new CameraScroller();
        return new Box("CameraScroller", new Canvas(), scroller, scroller._arrows) { Order = Depth.Hud - 1 };
    }
}

public sealed partial class Session
{
    internal CameraScroller? CameraScroller;
}
