namespace Brimvale;

/// <summary>
/// What a player sees first: the kingdom in the morning sun and a bar that fills. Asks for consent at the first start, tells how it all
/// began, and loads the game behind the page, which the game's fade-in removes.
/// </summary>
public sealed class StartPage : Component, ICover
{
    public const string AcceptPrivacy = "AcceptPrivacy";
    public const string HasSeenIntro = "HasSeenIntro";

    private const float BarSeconds = 2.5f;
    private const float BarStop = 45;
    private const float FadeSeconds = 0.4f;

    private static readonly string[] seenLater = ["start-", "chest-", "island-", "prison-crowd-", "sunrays"];

    private readonly StartProgress _progress;
    private StoryScene? _intro;

    public StartPage() => _progress = new StartProgress(this);

    public static StartPage? Current
    {
        get => Session.Current.StartPage;
        private set => Session.Current.StartPage = value;
    }

    bool ICover.CoversAll => true;

    public required PrivacyPanel PrivacyPanel { get; init; }

    public required Box Loading { get; init; }

    public required Bar Bar { get; init; }

    public required Box Coin { get; init; }

    /// <summary>The game is on its way.</summary>
    public bool IntroDone { get; private set; }

    protected override void OnCreated()
    {
        Current = this;
        Runtime.Current.Screen.IsCalm = true;
        GameSettings.Init();
        _ = _progress.Boot([]);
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

    protected override void OnFrame() => _progress.MoveOn();

    protected override void OnDestroyed()
    {
        Runtime.Current.Screen.IsCalm = false;
        _ = _progress.Destroy();
        _ = _intro?.Destroy();
        if (Current == this) Current = null;
    }

    /// <summary>From 0 to 100.</summary>
    internal void SetProgress(float percent)
    {
        var shown = (int)MathF.Round(percent);
        if (Bar.Value == percent / 100 && Bar.Text.Length > 0) return;
        Bar.Value = percent / 100;
        Bar.Text = ToolCollection.GetPercentString(shown);
        Coin.Position = new Vector2((percent / 100 - 0.5f) * (Bar.Area.Width - Coin.Width / 2), 0);
        // Where the coin isn't.
        Bar.Label.Label.Align = percent < 55 ? TextAlign.Right : TextAlign.Left;
        LoadingScreen.Current?.Follow(percent);
    }

    public void StartLoadGame()
    {
        Preferences.Set(AcceptPrivacy, 1);
        Runtime.Current.Screen.IsCalm = false;
        _progress.Service.TriggerEnterLoadingScreen();
        Loading.ArrangeNow();
        PictureLibrary.Current.Expect(PictureLibrary.Current.Names.Where(IsSeenFirst));
        if (LoadingScreen.Current != null)
        {
            // Who comes from another kingdom knows the story, and doesn't see this page.
            FadeOut();
            return;
        }
        Object.Value(0, 100, BarSeconds, value => SetProgress(MathF.Min(value, BarStop))).Then(() =>
        {
            if (Preferences.GetString(HasSeenIntro) == "1") FadeOut();
            else _ = ShowIntro();
        });
    }

    /// <summary>The land and its first field appear when the bar is full; what stands on this page is there already.</summary>
    private static bool IsSeenFirst(string picture) => picture is "fields/plot-wheat" ||
        (picture.Split('/') is ["world", var thing] && !seenLater.Any(kind => thing.StartsWith(kind, StringComparison.Ordinal)));

    private async Task ShowIntro()
    {
        Preferences.Set(HasSeenIntro, "1");
        Loading.Active = false;
        _intro = new StoryScene(GameScenes.Intro);
        await _intro.Boot([]);
        if (!IsDestroyed) _intro.Story.Ended += OnIntroDone;
    }

    private void OnIntroDone()
    {
        FirebaseManager.GoNextPrestige(0, TimeSpan.Zero, TimeSpan.Zero);
        FirebaseManager.TierUnlocked(0);
        // The last picture stays until the kingdom takes its place.
        _intro!.Story.Object.Add(Loading);
        Loading.Active = true;
        FadeOut();
    }

    /// <summary>Loads the game, once.</summary>
    private void FadeOut()
    {
        if (IntroDone) return;
        IntroDone = true;
        StartRoutine(Load());
    }

    private IEnumerator<Wait> Load()
    {
        var progress = _progress.Service;
        progress.TriggerLoadStarted();
        var boot = TimeService.Current.Boot();
        while (!boot.IsCompleted) yield return Wait.NextFrame;
        var load = Runtime.Current.Scenes.LoadBeside(GameScenes.Game);
        while (!load.IsDone)
        {
            progress.ReportProgressLoading(StartProgress.SceneFrom + load.Progress * (StartProgress.SceneTo - StartProgress.SceneFrom));
            yield return Wait.NextFrame;
        }
    }

    /// <summary>Page and story are gone; the game shines through their last picture.</summary>
    internal void Leave()
    {
        if (LoadingScreen.Current is { } cover) cover.Arrive();
        else Afterimage.Leave(_intro?.Story.Object ?? Object, FadeSeconds);
        DestroyPage();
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
        bar.Label.Margin = new Margin(44, 0);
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
