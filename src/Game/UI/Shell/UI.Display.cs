namespace Brimvale;

/// <summary>What of the display the player has earned so far.</summary>
public sealed partial class UI
{
    private const int DiamondsFromLevel = 25;

    /// <summary>Sets the display up for the loaded kingdom.</summary>
    public static void InitUI()
    {
        if (instance.Live() is not { } ui) return;
        Time.Scale = 1;
        ui.HideEverything();
        ui.buttonSettings.Show();
        ui.ShowCash();
        OpenBackAgainPopup();
        ShowBankbalanceHolder();
        ui.UnlockByProgress();
        if (GameDataService.PlayerData.EventConfig is { } festival) ui.Display.Add(new FestivalSign(festival).Build());
        News.Tell();
        OnBoostersUpdated();
        if (World.Exists) World.instance.PrisonControl.Live()?.Recheck(false);
    }

    private void HideEverything()
    {
        foreach (var part in (ReadOnlySpan<Box>)[bankbalanceHolder, supercashHolder, idleCashHolder, shopButton, mapButton, boosterButton, boostResearchButton, achievementsButton])
            part.Active = false;
        BattleBarPlace.Active = bottomUI.Active = false;
        buttonSettings.Hide();
        shopButtonRuby.Hide();
        leftUI.Hide();
        popupState = PopupState.close;
    }

    private void UnlockByProgress()
    {
        var (world, isDone) = (DataService.data, GameDataService.IsTutorialDone);
        if (isDone || (world.hasCollectorManager && world.firstParcelData is { hasManager: true })) ShowIdleCashHolder();
        if (isDone || world.firstParcelData?.levelCount > DiamondsFromLevel) ShowSuperCashHolder();
        if (Tutorial.HasReached(WorldData.TurorialState.enableArmy)) ShowBooster();
        if (Tutorial.HasReached(WorldData.TurorialState.ArmyReady)) ShowBattleProgressBar();
        if (!Tutorial.HasReached(WorldData.TurorialState.BuyNextTarget)) return;
        ShowUnlocked();
        UnlockUIFull();
    }

    /// <summary>What the first steps unlock, as far as the player has been told of it.</summary>
    public static void ShowUnlocked()
    {
        ShowShop();
        if (!Introduction.IsAwaited(Newcomer.Diamonds)) ShowSuperCashHolder();
        if (DataService.data.firstShopClicked || Tutorial.HasReached(WorldData.TurorialState.NextTargetPurchased) || PrestigeService.HasKeyForNextPrestige()) UnlockUIFull();
        instance.Live()?.leftUI.Show();
    }

    public static void ShowBankbalanceHolder() => instance.Live()?.bankbalanceHolder.Active = true;

    public static void ShowIdleCashHolder()
    {
        instance.Live()?.idleCashHolder.Active = true;
        if (HasLoadedCompletely) HelpToolTipService.CheckToolTips();
    }

    public static void ShowSuperCashHolder() => instance.Live()?.supercashHolder.Active = true;

    public static void ShowBooster()
    {
        if (instance.Live() is not { } ui) return;
        ui.bottomUI.Active = ui.boosterButton.Active = true;
    }

    public static void ShowShop()
    {
        if (instance.Live() is not { } ui) return;
        ui.bottomUI.Active = ui.shopButtonRuby.Active = true;
        ui.shopButton.Active = !Introduction.IsAwaited(Newcomer.Shop);
    }

    public static void ShowBattleProgressBar()
    {
        if (instance.Live() is { } ui) ui.BattleBarPlace.Active = ui.bottomUI.Active = true;
    }

    public static void UnlockUIFull()
    {
        if (instance.Live() is not { } ui) return;
        ui.bottomUI.Active = true;
        ui.boostResearchButton.Active = !Introduction.IsAwaited(Newcomer.Research);
        ui.mapButton.Active = !Introduction.IsAwaited(Newcomer.Map);
        ui.achievementsButton.Active = !Introduction.IsAwaited(Newcomer.Awards);
    }
}
