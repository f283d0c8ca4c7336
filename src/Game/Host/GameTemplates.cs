namespace Brimvale;

/// <summary>Every screen and figure that is built by path.</summary>
public static class GameTemplates
{
    public static void Register(Templates templates)
    {
        templates.Register("World", World.Build);
        templates.Register(ThiefService.Runner, ThiefService.BuildRunner);
        templates.Register(Parcel.Template, Parcel.Build);
        RegisterLayers(templates);
        RegisterPopups(templates);
    }

    private static void RegisterLayers(Templates templates)
    {
        templates.Register("Application/Map", Map.Build);
        templates.Register("Application/Shop", Shop.Build);
        templates.Register("Application/Quests", QuestLayer.Build);
        templates.Register("Application/Casern", CasernLayer.Build);
        templates.Register("Application/Achievements", AchievementLayer.Build);
        templates.Register("Application/GlobalBoosts", GlobalBoosts.Build);
        templates.Register("Application/ParcelSelectView", ParcelSelectView.Build);
        templates.Register("Application/ManagerSelectView", ManagerSelectView.Build);
        templates.Register("Application/AbholerSelectView", AbholerSelectView.Build);
        templates.Register("Application/SocialCenter", SocialCenter.Build);
        templates.Register("Application/BoostResearch", BoostResearch.Build);
        templates.Register("Application/PrincessDialogView", PrincessDialogView.Build);
        templates.Register("Application/Settings", SettingLayer.Build);
    }

    /// <summary>"Popups/" and the name of the class.</summary>
    private static void RegisterPopups(Templates templates)
    {
        templates.Register("Popups/PopupParcel", PopupParcel.Build);
        templates.Register("Popups/PopupManager", PopupManager.Build);
        templates.Register("Popups/PopupCollector", PopupCollector.Build);
        templates.Register("Popups/PopupAbholler", PopupAbholler.Build);
        templates.Register("Popups/PopupTrommler", PopupTrommler.Build);
        templates.Register("Popups/PopupChest", PopupChest.Build);
        templates.Register("Popups/PopupRitter", PopupRitter.Build);
        templates.Register("Popups/PopupKingdomWon", PopupKingdomWon.Build);
        templates.Register("Popups/PopupMagusBooster", PopupMagusBooster.Build);
        templates.Register("Popups/PopupBooster", PopupBooster.Build);
        templates.Register("Popups/PopupBalloon", PopupBalloon.Build);
        templates.Register("Popups/PopupJoker", PopupJoker.Build);
        templates.Register("Popups/PopupAutoTapper", PopupAutoTapper.Build);
        templates.Register("Popups/PopupPrison", PopupPrison.Build);
        templates.Register("Popups/PopupPrestige", PopupPrestige.Build);
        templates.Register("Popups/PopupPrestigeKey", PopupPrestigeKey.Build);
        templates.Register("Popups/PopupEvent", PopupEvent.Build);
        templates.Register("Popups/PopupEventOver", PopupEventOver.Build);
        templates.Register("Popups/PopupUnlockKingdom", PopupUnlockKingdom.Build);
        templates.Register("Popups/PopupStartAnew", PopupStartAnew.Build);
        templates.Register("Popups/PopupShop", PopupShop.Build);
        templates.Register("Popups/ShopBugReport", ShopBugReport.Build);
        templates.Register("Popups/PopupAdConfirm", PopupAdConfirm.Build);
        templates.Register("Popups/PopupRating", PopupRating.Build);
        templates.Register("Popups/PopupFeedback", PopupFeedback.Build);
        templates.Register("Popups/PopupProfile", PopupProfile.Build);
        templates.Register("Popups/PopupLoginReward", PopupLoginReward.Build);
        templates.Register("Popups/PopupShareWithFriends", PopupShareWithFriends.Build);
        templates.Register("Popups/PopupCloudSaveSync", PopupCloudSaveSync.Build);
        templates.Register("Popups/PopupBackAgain", PopupBackAgain.Build);
        templates.Register("Popups/SellPopup", SellPopup.Build);
        templates.Register("Popups/UsePopup", UsePopup.Build);
        templates.Register("Popups/PopupNotice", PopupNotice.Build);
    }
}
