namespace Brimvale;

/// <summary>A short message over everything that goes by itself.</summary>
public sealed class Alert : Component
{
    private const float FadeSeconds = 0.4f;
    private const float Stay = 1.1f;
    private const float StayForLetter = 0.03f;

    public static Alert? instance
    {
        get => Session.Current.Alert;
        private set => Session.Current.Alert = value;
    }

    private const float Swell = 1.08f;

    public required TextLabel label { get; init; }

    /// <summary>Swells as a whole when the text changes while it is seen.</summary>
    public required Box Message { get; init; }

    /// <summary>The one that <see cref="SetAlert"/> speaks through.</summary>
    public bool isGlobal { get; init; }

    public static void SetAlert(string labelText)
    {
        if (instance.Live() is not { } alert) return;
        SoundFX.PlaySound("Alert");
        alert.ShowAlert(labelText);
    }

    public static void SayTooDear(CurrencyType currency) => SetAlert(ContentData.getLabelText(currency switch
    {
        CurrencyType.Gold => "errorGold",
        CurrencyType.Crowns => "errorCrowns",
        CurrencyType.RealMoney => "Shop_Gift_Text",
        _ => "errorSupercash",
    }));

    public void ShowAlert(string labelText)
    {
        if (Object.Alpha > 0 && label.Text != labelText)
        {
            Motion.Cancel(Message);
            Message.Scale = new Vector2(Swell);
            Message.Resize(1, FadeSeconds).With(Ease.OutCubic).Unscaled();
        }
        label.Text = labelText;
        // An older message's fading out must not take this one along.
        Motion.Cancel(Object);
        Object.Fade(1, FadeSeconds).Unscaled().Then(() => Object.Fade(0, FadeSeconds).Unscaled().After(MathF.Max(Stay, StayForLetter * labelText.Length)));
    }

    protected override void OnCreated()
    {
        if (isGlobal) instance = this;
        Object.Alpha = 0;
    }

    protected override void OnDestroyed()
    {
        if (instance == this) instance = null;
    }

    public static Box Build()
    {
        var label = new TextLabel("", 40) { Wraps = true };
        var message = new Row("Message", new Image("interface/dark-panel"), new LabelBox("Text", label)) { Anchor = Anchor.At(0.5f, 0.3f), Padding = new Margin(36, 22), MaxSize = new(900, 400) };
        return new Box("Alert", new Canvas(), new Group { TakesTouches = false }, message, new Alert { label = label, Message = message, isGlobal = true })
        { Order = Depth.Alert };
    }
}

public sealed partial class Session
{
    internal Alert? Alert;
}
