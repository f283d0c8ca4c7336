namespace Brimvale;

public sealed partial class UI
{
    [ThreadStatic]
    private static bool _hideWelcomeBack;

    public static bool showWelcomeBack { get => !_hideWelcomeBack; set => _hideWelcomeBack = !value; }

    /// <summary>The game is ready: the picture fades in.</summary>
    public static void FadeOffBlack() => FadeIn();

    public static void FadeIn()
    {
        SoundFX.StartMusic();
        StartPage.DestroyPage();
    }

    public static void InitUI()
    {
    }

    public static void OnFocusOwn(bool focus)
    {
    }

    public static void OnOutroPlayed()
    {
    }

    public static void OpenBackAgainPopup()
    {
    }

    public static void OpenLoadingScreen()
    {
    }

    public static void ShowPrincessDialog()
    {
    }

    public static Box Build() => new("UI", new Canvas(), new UI()) { Order = Depth.Hud };
}
