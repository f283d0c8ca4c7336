using SkiaSharp;

namespace Brimvale;

/// <summary>A jester who juggles by the pond until somebody taps him for his gift.</summary>
public sealed class Joker : Visitor
{
    private const float Size = 0.76f;

    /// <summary>Into the smoke that hides him, and until it has gone.</summary>
    private const float JumpSeconds = 0.25f;
    private const float SmokeSeconds = 0.55f;

    /// <summary>Whole seconds between two tricks, from and to.</summary>
    private const int ShortestPause = 1;
    private const int LongestPause = 5;

    private readonly Figure _figure = new("jester");
    private readonly Figure _puff = new("puff");
    private readonly SceneObject _jester;
    private readonly SceneObject _smoke;
    private readonly JugglingBalls _balls = new();
    private readonly Sound _loop = new("JokerLoop");

    private Joker()
    {
        _figure.Size = Size / _figure.SizeInPlay;
        _jester = new SceneObject("Jester", _figure) { Active = false };
        _smoke = new SceneObject("Smoke", _puff) { Position = new(0, -80), Active = false };
    }

    public static Joker? Current
    {
        get => Session.Current.Joker;
        private set => Session.Current.Joker = value;
    }

    protected override SKRect Body { get; } = new(-70, -210, 70, 14);

    protected override void OnCreated() => Current = this;

    protected override bool WantsToCome()
    {
        if (JokerDataService.IsJockerUnlocked())
        {
            QuestService.UnlockCooldown(Quest.QuestType.JokerUsed);
            JokerDataService.OnJokerActivated(true);
        }
        // Who earns nothing would get nothing.
        return JokerDataService.IsJokerEnabled() && JokerDataService.GetJokerRestTime() <= 0 && DataService.data.simlpeIdleCash > 0;
    }

    protected override void Come()
    {
        JokerDataService.OnJokerIsVisible();
        Puff();
        _jester.Active = true;
        _loop.FadeIn();
        _figure.Play("appear").Then(() =>
        {
            _balls.Throw();
            BeIdle();
        });
    }

    private void BeIdle()
    {
        _figure.Play("idle");
        Delay(Runtime.Current.Random.Next(ShortestPause, LongestPause + 1), () => _figure.Play(Runtime.Current.Random.Next(2) == 0 ? "flip" : "wave", loop: false).Then(BeIdle));
    }

    protected override void OnTapped()
    {
        JokerDataService.OnJokerActivated(false);
        Motion.Cancel(Object);
        SoundFX.PlaySound("ItemPop");
        _loop.FadeOut();
        _balls.Catch();
        _figure.Play("disappear").Then(() => _jester.Active = false);
        Delay(JumpSeconds, Puff);
        Delay(JumpSeconds + SmokeSeconds, () => OpenWhenFree(UI.OpenJokerPopup));
    }

    private void Puff()
    {
        _smoke.Active = true;
        _puff.Play("burst").Then(() => _smoke.Active = false);
    }

    public static SceneObject Build(Vector2 place)
    {
        var joker = new Joker();
        return new SceneObject("Joker", joker, joker._jester, joker._balls.Build(new(0, -228)), joker._smoke, new SceneObject("Loop", joker._loop))
        { Position = place, ChildSpace = Space.Canvas };
    }
}

public sealed partial class Session
{
    internal Joker? Joker;
}
