using Halcyforge;
using Halcyforge.Controls.Entities;

namespace Brimvale;

/// <summary>From the start page into the game.</summary>
public sealed partial class UI
{
    private const float ZoomSeconds = 0.8f;
    private const float ZoomDelay = 0.25f;
    private const float FadeSeconds = 0.4f;

    private static ref bool _hideWelcomeBack => ref Session.Current.HidesWelcomeBack;

    public static bool showWelcomeBack { get => !_hideWelcomeBack; set => _hideWelcomeBack = !value; }

    private static IGameProgressLoaderService Progress => IoCContainer.Current.Resolve<IGameProgressLoaderService>();

    /// <summary>The game is ready: the picture fades in.</summary>
    public static void FadeOffBlack()
    {
        Time.Scale = 1;
        SoundFX.StartMusic();
        if (instance.Live() is not { } ui) return;
        if (StartPage.Current.Live() != null)
        {
            ui.Black.Active = false;
            Progress.TriggerLeavingLoadingScreen();
        }
        else ui.Black.Fade(0, FadeSeconds).Then(() => ui.Black.Active = false);
        ui.ZoomIn();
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
        Progress.TriggerUserLaunch();
        var crowns = PrestigeService.GetCurrent().CrownsReward;
        if (crowns >= 1 && !GameDataService.PlayerData.HasCollectedNewPrestigeReward) OpenChestPopupCrowns(crowns, null, ChestSkin.crown);
        ShopPlayerDataService.CheckOffers();
        UpdateAchievements();
        Controls.CloudPlayerData.OnGameLoaded();
        Obstacle.TellEarnedEnd();
    }
}

public sealed partial class Session
{
    internal bool HidesWelcomeBack;
}
