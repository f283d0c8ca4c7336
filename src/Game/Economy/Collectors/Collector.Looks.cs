using SkiaSharp;

namespace Brimvale;

public sealed partial class Collector
{
    private const float ShortestShown = 0.15f;

    private const float CoinInterval = 0.16f;

    /// <summary>From the collector to the box that he empties, and to his sack.</summary>
    private static readonly Vector2 box = new(122, -66);
    private static readonly Vector2 sack = new(-26, -62);

    private static readonly SKRect body = new(-58, -170, 58, 14);

    private readonly Figure _figure = new("collector");
    private readonly ProgressBar _progress = new() { totalSize = new(84, 18) };
    private readonly CreditLabel _label = new();
    private string _skin = "1";
    private double _shownFrom;
    private double _shownTo;
    private double _nextCoin;

    /// <summary>Shown while a drummer plays for the collectors.</summary>
    public SceneObject BoostedEffect { get; } = new("Boosted", new Sprite("icons/music") { Size = new(44) }) { Position = new(-56, -150), Active = false };

    Vector2 IPointerTarget.Centre => new(0, -70);

    public SceneObject Build() => new($"Collector{id}",
        this,
        _figure,
        BoostedEffect,
        new SceneObject("Credit", _label) { Position = new(0, -210) },
        new SceneObject("Progress", _progress) { Position = new(0, -176), Active = false })
    { ChildSpace = Space.Canvas, Extent = new SKRect(-200, -260, 200, 40) };

    public bool Contains(Vector2 point) => body.Contains(point.X, point.Y);

    public void OnClick(Vector2 position)
    {
        if (collectorState != CollectorState.waiting || UI.pressUIElement) return;
        SoundFX.PlaySound("ButtonClick");
        StartTrip();
    }

    /// <summary>Wears the look of the card in use.</summary>
    public void ShowCard()
    {
        if (AbholerService.GetAbholer() is { } card && AbholerService.GetAbholerDefinition(card.AbholerDefinitionID) is { } definition) _skin = definition.SlotID;
        ShowSkin();
    }

    public void FadeIn()
    {
        Active = true;
        Object.Scale = Vector2.Zero;
        Object.Resize(1, 0.4f).With(Ease.OutBack);
    }

    private void ShowPlace()
    {
        if (!_isResting && collectorState is CollectorState.moveDown or CollectorState.moveUp) Position = Vector2.Lerp(_from, _to, (float)_done);
        if (!_progress.Active || _duration <= 0) return;
        _progress.SetProgessFillAmount((float)_done * 100);
        if (collectorState == CollectorState.load) ShowFilling();
    }

    private void ShowFilling()
    {
        _label.Count(_shownFrom + (_shownTo - _shownFrom) * _done);
        if (Time.Now < _nextCoin) return;
        _nextCoin = Time.Now + CoinInterval;
        var effects = collectorManager.Effects;
        var place = effects.PlaceOf(Object);
        effects.Fly("icons/coin", place + box, place + sack, 1, size: 0.45f);
    }

    private void ShowSkin()
    {
        var view = collectorState == CollectorState.moveUp ? "back" : credit > 0 ? "full" : "empty";
        _figure.Skin = $"{_skin}-{view}";
    }

    private void ShowWalking()
    {
        _progress.Active = false;
        _label.Show(credit);
        ShowSkin();
        _figure.Keep(collectorState == CollectorState.moveUp ? "walk_up" : "walk_down");
    }

    private void ShowLoading(double from, double to, float seconds)
    {
        (_shownFrom, _shownTo) = (from, to);
        _progress.Active = seconds > ShortestShown;
        if (!_progress.Active) _label.Show(to);
        _figure.Skin = $"{_skin}-full";
        _figure.Play("load", loop: true);
    }

    private void ShowResting(double seconds)
    {
        _progress.Active = seconds > ShortestShown && finalCredit > 0;
        _label.Show(0);
        ShowSkin();
        _figure.Keep("idle");
    }
}
