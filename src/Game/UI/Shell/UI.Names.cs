namespace Brimvale;

public sealed partial class UI
{
    /// <summary>Play scripts open layers and popups by their names. Only what has to be told more, or is opened otherwise, stands here by itself.</summary>
    private static void RegisterScreens()
    {
        var screens = Runtime.Current.Services.Get<ScreenDirectory>();
        foreach (var layer in Enum.GetValues<State>())
            if (TemplateOf(layer) != null) screens.Register(layer.ToString(), () => SetState(layer));
        foreach (var path in Runtime.Current.Services.Get<Templates>().Paths)
        {
            // A fighter's rest closes by itself while nobody rests.
            if (!path.StartsWith(PopupPath, StringComparison.Ordinal) || path == PopupPath + nameof(PopupMagusBooster)) continue;
            var name = path[PopupPath.Length..];
            screens.Register(name, () => PopupOf(name).Open());
        }
        screens.Register(nameof(State.parcelSelectView), () => OpenParcelSelectView(ParcelService.GetParcelSlot(0)!));
        screens.Register(nameof(State.managerSelectView), () => OpenManagerSelectView(ParcelService.GetParcelSlot(0)));
        screens.Register(nameof(State.abholerSelectView), OpenAbholerSelectView);
        screens.Register(nameof(State.BoostResearch), OpenBoostResearch);
        screens.Register("casernLeft", () => OpenCasern(-1));
        screens.Register("casernRight", () => OpenCasern(1));
        screens.Register("boosts", () => OpenGlobalBoosts(BoosterType.GoldIncome));
        screens.Register("PopupPrestige", () => OpenPrestigePopupPopup((PrestigeService.GetNext() ?? PrestigeService.GetHome()).WorldId));
        screens.Register("PopupUnlockKingdom", () => OpenUnlockKingdomPopup((PrestigeService.GetNext() ?? PrestigeService.GetHome()).WorldId));
        screens.Register("PopupEvent", () => PopupOf<PopupEvent>().Open(EventService.Running ?? GameContent.Balance.GetFestivals(TimeService.Current.UTCTime.Year).Events![^1]));
        screens.Register("Outro", OutroAnimation.Play);
        screens.Register("PopupCloudSaveSync", () => PopupOf<PopupCloudSaveSync>().Open(GameDataService.PlayerData));
        screens.Register("PopupRating", () => OpenRatingPopup(null));
        screens.Register("PopupFeedbackCollect", OpenFeedbackCollectPopup);
        screens.Register("PopupNotice", () => PopupOf<PopupNotice>().Open(ContentData.getLabelText("Save_Damaged", "Kingdom.json")));
        screens.Register("PopupTrommler", () =>
        {
            ShopPlayerDataService.OnItemPurchased("TrommlerSupport", true, freePurchase: true);
            OpenTrommlerPopup(World.instance.Object.GetInChildren<Trommler>()!);
        });
        screens.Register("PopupParcel", () => OpenParcelPopup(World.instance.parcelList[0]));
        screens.Register("PopupManager", () => OpenManagerPopup(World.instance.parcelList[0]));
        screens.Register("PopupRitter", () => OpenRitterPopup(_ => { }, 1));
        screens.Register("UsePopup", () => PopupOf<UsePopup>().Open(SampleCard(), World.instance.parcelList[0], () => { }));
        screens.Register("SellPopup", () => PopupOf<SellPopup>().Open(SampleCard(), _ => { }));
        screens.Register("PopupAdConfirm", () => OpenAdConfirm(World.instance.Object.GetInChildren<OpenAdButton>()!));
        screens.Register("PopupBackAgain", () =>
        {
            DataService.data.welcomeBackBonus = TimeSpan.FromHours(8);
            PopupOf<PopupBackAgain>().Open(1_240_000);
        });
        screens.Register("PopupChest", () => OpenChestPopup(1000, null, ChestSkin.golden));
        screens.Register("PopupShop", () => OpenShopPopup(_ => { }, new ContextParameter(DailyGift.ProductId), DailyGift.ProductId, true));
    }

    private static CardFace SampleCard()
    {
        var kind = ParcelService.GetNextKind();
        return new(ContentData.getLabelText(kind.ParcelHeadlineKey), () => CardPortraits.OfField($"{kind.ParcelIcon}"),
            [new("icons/gold-sack", ContentData.getLabelText("ParcelSelectEffect_Capacity"), kind.BestRoll, 1)])
        { IsUsed = false, IsBought = true, Paid = new(1000, CurrencyType.Gold) };
    }
}
