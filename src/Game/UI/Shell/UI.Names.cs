namespace Brimvale;

public sealed partial class UI
{
    /// <summary>Screens that only show what is known so far. Players don't meet them yet; whoever completes one takes it out here.</summary>
    private static readonly string[] frames =
    [
        nameof(State.map), nameof(State.achievements), nameof(State.socialCenter), nameof(State.PrincessDialog),
        nameof(PopupPrestigeKey), nameof(HelpToolTipService),
    ];

    public static bool IsBuilt(State layer) => IsBuilt(layer.ToString());

    public static bool IsBuilt(string name) => !frames.Contains(name);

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
        screens.Register("boosts", () => OpenGlobalBoosts(BoosterType.GoldIncome));
        screens.Register("PopupBooster", OpenBoosterPopup);
        screens.Register("PopupCollector", OpenCollectorPopup);
        screens.Register("PopupAbholler", OpenAbhollerPopup);
        screens.Register("PopupBalloon", OpenBalloonPopup);
        screens.Register("PopupJoker", OpenJokerPopup);
        screens.Register("PopupPrison", OpenPrison);
        screens.Register("PopupPrestigeKey", () => PopupOf<PopupPrestigeKey>().Open());
        screens.Register("PopupPrestige", OpenPrestigePopupPopup);
        screens.Register("PopupCloudSaveSync", OpenPopupCloudSaveSync);
        screens.Register("PopupShareWithFriends", OpenShareWithFriends);
        screens.Register("PopupRating", () => OpenRatingPopup(null));
        screens.Register("PopupTrommler", () => OpenTrommlerPopup(0));
        screens.Register("PopupParcel", () => OpenParcelPopup(World.instance.parcelList[0]));
        screens.Register("PopupManager", () => OpenManagerPopup(World.instance.parcelList[0]));
        screens.Register("PopupRitter", () => OpenRitterPopup(_ => { }, 1));
        screens.Register("PopupAutoTapper", () => PopupOf<PopupAutoTapper>().Open());
        screens.Register("PopupMagusBooster", () => PopupOf<PopupMagusBooster>().Open());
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
