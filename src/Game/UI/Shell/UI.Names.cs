namespace Brimvale;

public sealed partial class UI
{
    /// <summary>Names under which play scripts open layers and popups.</summary>
    private static void RegisterScreens()
    {
        var screens = Runtime.Current.Services.Get<ScreenDirectory>();
        foreach (var layer in Enum.GetValues<State>())
            if (TemplateOf(layer) != null) screens.Register(layer.ToString(), () => SetState(layer));
        screens.Register(nameof(State.parcelSelectView), () => OpenParcelSelectView(ParcelService.GetParcelSlot(0)!));
        screens.Register(nameof(State.managerSelectView), () => OpenManagerSelectView(ParcelService.GetParcelSlot(0)));
        screens.Register(nameof(State.abholerSelectView), OpenAbholerSelectView);
        screens.Register(nameof(State.BoostResearch), OpenBoostResearch);
        screens.Register("casernLeft", () => OpenCasern(-1));
        screens.Register("casernRight", () => OpenCasern(1));
        screens.Register("boosts", () => OpenGlobalBoosts(BoosterType.GoldIncome));
        screens.Register("PopupBooster", OpenBoosterPopup);
        screens.Register("PopupCollector", OpenCollectorPopup);
        screens.Register("PopupAbholler", OpenAbhollerPopup);
        screens.Register("PopupBalloon", OpenBalloonPopup);
        screens.Register("PopupJoker", OpenJokerPopup);
        screens.Register("PopupPrison", OpenPrison);
        screens.Register("PopupPrestigeKey", () => PopupOf<PopupPrestigeKey>().Open());
        screens.Register("PopupPrestige", () => OpenPrestigePopupPopup((PrestigeService.GetNext() ?? PrestigeService.GetHome()).WorldId));
        screens.Register("PopupUnlockKingdom", () => OpenUnlockKingdomPopup((PrestigeService.GetNext() ?? PrestigeService.GetHome()).WorldId));
        screens.Register("PopupEvent", () => PopupOf<PopupEvent>().Open(EventService.Running ?? GameContent.Balance.GetFestivals(TimeService.Current.UTCTime.Year).Events![^1]));
        screens.Register("Outro", OutroAnimation.Play);
        screens.Register("PopupStartAnew", () => PopupOf<PopupStartAnew>().Open());
        screens.Register("PopupCloudSaveSync", () => PopupOf<PopupCloudSaveSync>().Open(GameDataService.PlayerData));
        screens.Register("PopupProfile", OpenProfile);
        screens.Register("PopupLoginReward", () => PopupOf<PopupLoginReward>().Open());
        screens.Register("PopupShareWithFriends", OpenShareWithFriends);
        screens.Register("PopupRating", () => OpenRatingPopup(null));
        screens.Register("PopupFeedback", OpenFeedbackPopup);
        screens.Register("PopupFeedbackCollect", OpenFeedbackCollectPopup);
        screens.Register("PopupKingdomWon", () => PopupOf<PopupKingdomWon>().Open());
        screens.Register("PopupNotice", () => PopupOf<PopupNotice>().Open(ContentData.getLabelText("Save_Damaged", "Kingdom.json")));
        screens.Register("ShopBugReport", () => PopupOf<ShopBugReport>().Open());
        screens.Register("PopupTrommler", () =>
        {
            ShopPlayerDataService.OnItemPurchased("TrommlerSupport", true, freePurchase: true);
            OpenTrommlerPopup(World.instance.Object.GetInChildren<Trommler>()!);
        });
        screens.Register("PopupParcel", () => OpenParcelPopup(World.instance.parcelList[0]));
        screens.Register("PopupManager", () => OpenManagerPopup(World.instance.parcelList[0]));
        screens.Register("PopupRitter", () => OpenRitterPopup(_ => { }, 1));
        screens.Register("PopupAutoTapper", OpenAutoTapperPopup);
        screens.Register("PopupAdConfirm", () => OpenAdConfirm(World.instance.Object.GetInChildren<OpenAdButton>()!));
        screens.Register("PopupBackAgain", () =>
        {
            DataService.data.welcomeBackBonus = TimeSpan.FromHours(8);
            PopupOf<PopupBackAgain>().Open(1_240_000);
        });
        screens.Register("PopupChest", () => OpenChestPopup(1000, null, ChestSkin.golden));
        screens.Register("PopupShop", () => OpenShopPopup(_ => { }, new ContextParameter(DailyGift.ProductId), DailyGift.ProductId, true));
    }
}
