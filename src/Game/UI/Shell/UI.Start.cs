namespace Brimvale;

/// <summary>From the start page into the game.</summary>
public sealed partial class UI
{
    private const float ZoomSeconds = 0.8f;
    private const float ZoomDelay = 0.25f;
    private const float FadeSeconds = 0.4f;

    private static ref bool _hideWelcomeBack => ref Session.Current.HidesWelcomeBack;

    public static bool showWelcomeBack { get => !_hideWelcomeBack; set => _hideWelcomeBack = !value; }

    /// <summary>The game is ready: the picture fades in.</summary>
    public static void FadeOffBlack()
    {
        Time.Scale = 1;
        SoundFX.StartMusic();
        if (instance.Live() is not { } ui) return;
        if (StartPage.Current.Live() is { } page) FadeOut(page);
        else ui.Black.Fade(0, FadeSeconds).Then(() => ui.Black.Active = false);
        ui.ZoomIn();
    }

    /// <summary>The game shines through the start page, which then is gone.</summary>
    private static void FadeOut(StartPage page)
    {
        instance!.Black.Active = false;
        var whole = page.Object.Add(new Group { TakesTouches = false });
        page.Object.Value(1, 0, FadeSeconds, alpha => whole.Alpha = alpha).Then(StartPage.DestroyPage);
    }

    /// <summary>The player is back.</summary>
    public static void OnFocusOwn(bool focus) => instance.Live()?.leftUI.Boot();

    private void ZoomIn()
    {
        if (Runtime.Current.Screen.Camera.Live() is not { } camera)
        {
            OnFadeInComplete();
            return;
        }
        var size = camera.Size;
        camera.Size = size + 1;
        Object.Value(size + 1, size, ZoomSeconds, value => camera.Size = value).With(Ease.OutCubic).After(ZoomDelay).Then(OnFadeInComplete);
    }

    private void OnFadeInComplete()
    {
        HasLoadedCompletely = true;
        var crowns = PrestigeService.GetCurrent().CrownsReward;
        if (crowns >= 1 && !GameDataService.PlayerData.HasCollectedNewPrestigeReward) OpenChestPopupCrowns(crowns, null, ChestSkin.crown);
        UpdateAchievements();
        ShopPlayerDataService.CheckOffers();
    }
}

public sealed partial class Session
{
    internal bool HidesWelcomeBack;
}
