using System.Globalization;

namespace Brimvale;

/// <summary>The fighter on a tower rests. A film ends his rest; for diamonds, fewer the longer he has rested, he strikes again at once.</summary>
public sealed class PopupMagusBooster : HelperPopup
{
    /// <summary>The part of the rest after which the usual price counts; it is a little higher before, and 1 at the end.</summary>
    private const float UsualPriceAt = 0.1f;

    private readonly LabelBox _time = Kit.Title("Time", "", 62, TextAlign.Centre);
    private readonly LabelBox _effect = Kit.Paragraph("Effect", "", 32, color: Tone.Tan);
    private readonly LabelBox _rest = Kit.Paragraph("Text", "", 38);
    private readonly SceneObject _place = new("Place") { Position = new(0, 170) };
    private int _second;

    public Magus Target { get; private set; } = null!;

    protected override string Context => Target.IsLeft ? "Wizard" : "Druid";

    protected override (string Film, string Diamonds) Reports => ("ADComplete_Cooldown_" + Context.ToLowerInvariant(), "Supercash_Magus_" + Context.ToLowerInvariant());

    protected override bool IsResting => Target.IsInCoolDown;

    protected override int Price => PriceAt(1 - (float)(Target.TimeLeft / Target.WholeTime), ValueLibrary.Instance!.IdleCashBoosterSupercashPrice);

    /// <summary>Diamonds after so much of the rest, from 0 to 1.</summary>
    public static int PriceAt(float rested, int usual) =>
        Math.Max((int)MathF.Floor((float)((double)(rested - UsualPriceAt) / (1 - UsualPriceAt) * (1 - usual) + usual)), 1);

    public void Init(Magus magus)
    {
        Target = magus;
        var fighter = magus.Config!;
        _place.DestroyChildren();
        _place.Add(new SceneObject("Hero", new Figure(fighter.AssetRef) { Size = 2.2f }));
        _effect.Text = StringFormatter.Create(ContentData.getLabelText("PopupMagusBooster_Effect"), new()
        {
            ["{DPS}"] = MathF.Round(100 * fighter.Power).ToString(CultureInfo.InvariantCulture),
            ["{Seconds}"] = ((int)fighter.FinalBoostDuration).ToString(CultureInfo.InvariantCulture),
        }).ToString();
        _rest.Text = ContentData.getLabelText("PopupMagusBooster_Rest", MagusLooks.NameOf(fighter));
        ShowRest();
        Open();
    }

    public override void OnVideoComplete(bool videoComplete)
    {
        Exit();
        if (!videoComplete) return;
        FirebaseManager.SetCustomEvent(Reports.Film);
        if (Target.IsInCoolDown) Target.ReduceCooldown();
        else Give(); // He has rested by now: the film wasn't in vain.
    }

    protected override void OnTooDear()
    {
        FirebaseManager.SetCustomEvent($"Popup{Context}_supercash_not_sufficient");
        base.OnTooDear();
    }

    protected override void Give() => Target.OnMagusActivated();

    protected override void OnFrame()
    {
        if (IsResting) ShowRest();
        base.OnFrame();
    }

    private void ShowRest()
    {
        var rest = Target.TimeLeft;
        if (_second == (int)rest.TotalSeconds) return;
        _second = (int)rest.TotalSeconds;
        _time.Text = $"{_second / 60:D2}:{_second % 60:D2}";
        ShowPrice();
    }

    public static Box Build()
    {
        var popup = new PopupMagusBooster();
        var zs = Rising.Snores(new(130, -90));
        zs.Active = true;
        return popup.BuildTree(ContentData.getLabelText("PopupMagusBooster_Title"),
            new Box("Picture", new Ground(Hue.Purple), popup._place, zs,
                new Row("Rest", new Image("interface/counter"), Kit.Icon("Clock", "icons/hourglass", 62), popup._time)
                { Anchor = Anchor.Bottom, Margin = new Margin(0, 0, 0, 14), Height = 88, Padding = new Margin(34, 0), Spacing = 14, Floats = true })
            { Height = 480 },
            popup._rest, popup._effect);
    }
}
