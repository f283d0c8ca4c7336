namespace Brimvale;

/// <summary>Moves a <see cref="Bar"/> of the kit, on whose object it stands, and celebrates when it is full. Counts from 0 to 100.</summary>
public sealed class LevelProgressBar : Component
{
    private const float Seconds = 0.4f;
    private const float PreviewSeconds = 0.3f;

    private float _preview;
    private bool _isFilling;

    /// <summary>The level popup that the bar belongs to.</summary>
    public LevelPopup? parentPopup { get; set; }

    /// <summary>Shown while completing the segment pays a diamond; that one flies from here.</summary>
    public Box? BonusContainer { get; set; }

    /// <summary>Shows the level: sparks fly there when it rises.</summary>
    public Box? Badge { get; set; }

    private Bar Bar => (Bar)Object;

    public void SetProgessFillAmount(float percent) => Bar.Value = Math.Min(percent, 100) / 100;

    public void SetProgessPreview(float percent)
    {
        _preview = Math.Min(percent, 100) / 100;
        if (!_isFilling) Bar.Preview = _preview;
    }

    /// <summary>Fills the bar, then lets the preview grow out of the fill.</summary>
    public void TweenToValue(float percent, Action? completed = null, bool isComplete = false, bool particles = false)
    {
        Motion.Cancel(Object);
        _isFilling = true;
        Bar.Preview = 0;
        if (Badge != null && Get<Particles>() is { } sparks) sparks.Sparks(sparks.PlaceOf(Badge));
        Object.Value(Bar.Value, Math.Min(percent, 100) / 100, Seconds, value => Bar.Value = value).With(Ease.OutCubic).Then(() =>
        {
            _isFilling = false;
            if (isComplete || percent >= 100) Complete(completed, particles);
            if (!_isFilling) Object.Value(Bar.Value, _preview, PreviewSeconds, value => Bar.Preview = value).With(Ease.OutCubic);
        });
    }

    private void Complete(Action? completed, bool particles)
    {
        completed?.Invoke();
        if (particles) Get<Particles>()?.Glint(new Vector2(Bar.Area.Right, Bar.Area.MidY));
        if (BonusContainer is { Active: true }) CoinBlast.SetQuestCoinBlast(BonusContainer, CoinBlast.CoinType.ruby, 1, true);
        SoundFX.PlaySound("SegmentComplete");
        parentPopup?.UpdateProgressAfterBooster();
    }
}
