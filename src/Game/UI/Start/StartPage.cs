using System.Globalization;

namespace Brimvale;

/// <summary>
/// What a player sees first: the kingdom in the morning sun and a bar that fills. Asks for consent at the first start, then loads
/// the game behind the page, which the game's fade-in removes.
/// </summary>
public sealed class StartPage : Component
{
    public const string AcceptPrivacy = "AcceptPrivacy";

    private const float BarSeconds = 2.5f;
    private const float BarStop = 45;

    private bool _isLoading;

    public static StartPage? Current
    {
        get => Session.Current.StartPage;
        private set => Session.Current.StartPage = value;
    }

    public required PrivacyPanel PrivacyPanel { get; init; }

    public required Box Loading { get; init; }

    public required Bar Bar { get; init; }

    public required Box Coin { get; init; }

    protected override void OnCreated()
    {
        Current = this;
        GameSettings.Init();
        SetProgress(0);
    }

    protected override void OnStarted()
    {
        // The game's start finds the content read and checked. The first picture has the processor for itself.
        Delay(0.05f, () => _ = GameContent.Prepare());
        if (Preferences.GetInt(AcceptPrivacy) == 1) StartLoadGame();
        else PrivacyPanel.Show();
        GameSettings.Boot();
    }

    protected override void OnDestroyed()
    {
        if (Current == this) Current = null;
    }

    /// <summary>From 0 to 100.</summary>
    private void SetProgress(float percent)
    {
        var shown = (int)MathF.Round(percent);
        if (Bar.Value == percent / 100 && Bar.Text.Length > 0) return;
        Bar.Value = percent / 100;
        Bar.Text = shown.ToString(CultureInfo.InvariantCulture) + "%";
        Coin.Position = new Vector2((percent / 100 - 0.5f) * (Bar.Area.Width - Coin.Width / 2), 0);
    }

    public void StartLoadGame()
    {
        Loading.Active = true;
        PictureLibrary.Current.Expect(PictureLibrary.Current.Names.Where(IsSeenFirst));
        Object.Value(0, 100, BarSeconds, value => SetProgress(MathF.Min(value, BarStop))).Then(LoadGame);
    }

    /// <summary>The land and its fields appear when the bar is full.</summary>
    private static bool IsSeenFirst(string picture) => picture.Split('/') is ["world" or "fields", _];

    private void LoadGame()
    {
        if (_isLoading) return;
        _isLoading = true;
        StartRoutine(Load());
    }

    private IEnumerator<Wait> Load()
    {
        Preferences.Set(AcceptPrivacy, 1);
        // The bar never runs backwards, whatever the steps behind it say.
        var boot = TimeService.Current.Boot();
        while (!boot.IsCompleted) yield return Wait.NextFrame;
        var load = Runtime.Current.Scenes.LoadBeside(GameScenes.Game);
        while (!load.IsDone)
        {
            SetProgress(BarStop + load.Progress * (100 - BarStop));
            yield return Wait.NextFrame;
        }
        SetProgress(100);
    }

    public static void DestroyPage() => Current.Live()?.DestroyObject();

    public static Box Build()
    {
        ContentData.loadData();
        var bar = Kit.Bar("Bar", Hue.Orange);
        bar.Height = 84;
        bar.Anchor = Anchor.FillBottom;
        bar.Margin = new Margin(0, 0, 0, 60);
        bar.Label.Label.Size = 46;
        bar.Label.Anchor = Anchor.MiddleLeft;
        bar.Label.Margin = new Margin(44, 0, 0, 0);
        var coin = new Box("Coin", new Image("icons/coin")) { Size = new(100), Floats = true };
        bar.Add(coin);
        var hint = Kit.Title("Hint", ContentData.getLabelText("StartPage_Loading"), 36, TextAlign.Centre, Tone.Gold);
        hint.Anchor = Anchor.Bottom;
        var loading = new Box("Loading", bar, hint) { Size = new(844, 160), Anchor = Anchor.Bottom, Margin = new Margin(0, 0, 0, 60), Active = false };
        var privacy = new PrivacyPanel();
        return new Box("StartPage",
            new Canvas(),
            new FirstStrokes(),
            StartScene.BuildLand(),
            new Box("Dusk", new Dusk()) { Anchor = Anchor.FillBottom, Height = 440 },
            StartScene.BuildPeople(),
            new Box("Title", new Image("interface/title"), new Swaying()) { Size = new(980, 330), Anchor = Anchor.At(0.5f, 0.165f), Hold = new(0.5f) },
            loading,
            PrivacyPanel.Build(privacy),
            new StartPage { PrivacyPanel = privacy, Loading = loading, Bar = bar, Coin = coin })
        {
            Order = 100,
        };
    }

    /// <summary>The title breathes a little.</summary>
    private sealed class Swaying : Component
    {
        protected override void OnFrame()
        {
            var t = (float)Time.Now;
            Object.Rotation = 0.8f * MathF.Sin(t * 0.9f);
            Object.Scale = new Vector2(1 + 0.012f * MathF.Sin(t * 1.7f));
        }
    }
}

public sealed partial class Session
{
    internal StartPage? StartPage;
}
