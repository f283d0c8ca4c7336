namespace Brimvale;

/// <summary>Opens layers and popups; a request at the wrong moment is dropped.</summary>
public sealed partial class UI
{
    public static void OpenMap()
    {
    }

    public static void OpenShop()
    {
    }

    public static void OpenQuests()
    {
    }

    public static void OpenAchievements()
    {
    }

    public static void OpenSettings()
    {
    }

    public static void OpenGlobalBoosts(BoosterType boosterType)
    {
    }

    public static void OpenSocialCenter()
    {
    }

    public static void OpenBoostResearch()
    {
    }

    public static void OpenParcelSelectView(ParcelSlot slot)
    {
    }

    public static void OpenManagerSelectView(ParcelSlot? slot)
    {
    }

    public static void OpenAbholerSelectView()
    {
    }

    public static void OpenCasern(int specialfighter)
    {
    }

    public static void OpenBoosterPopup()
    {
    }

    public static void OpenMagusBoosterPopup(Magus magus)
    {
    }

    public static void OpenCollectorPopup()
    {
    }

    public static void OpenParcelPopup(Parcel parcel)
    {
    }

    public static void OpenManagerPopup(Parcel parcel)
    {
    }

    public static void OpenManagerPopup(CollectorManager collectorManager)
    {
    }

    public static void OpenJokerPopup()
    {
    }

    public static void OpenAutoTapperPopup(IAutoTapperCallbacks callbacks)
    {
    }

    public static void OpenBalloonPopup()
    {
    }

    public static void OpenAbhollerPopup()
    {
    }

    public static void OpenTrommlerPopup(int id)
    {
    }

    public static void OpenPrison()
    {
    }

    public static void OpenShopPopup(Action<bool> callback, ContextParameter context, string itemKey, bool allowBuy)
    {
    }

    public static void OpenChestPopup(double reward, Action? callback, ChestSkin skin, bool forceCoins = false, bool noBackground = false)
    {
    }

    public static void OpenChestPopup(string itemId, Action? callback, ChestSkin skin, bool noBackground = false)
    {
    }

    public static void OpenChestPopupCrowns(double reward, Action? callback, ChestSkin skin)
    {
    }

    public static void OpenRatingPopup(Action? callback)
    {
    }

    public static void OpenAdConfirm(IAdRitterConfirmCallback callbacks)
    {
    }

    public static void OpenAdConfirm(IAdConfirmCallback callbacks)
    {
    }

    public static void OpenRitterPopup(Action<bool> callback, int ritterID)
    {
    }

    public static void OpenPrestigePopupPopup(int targetWorldId)
    {
    }

    public static void OpenPrestigeKeyPopup()
    {
    }

    public static void OpenPopupCloudSaveSync()
    {
    }

    public static void OpenShareWithFriends()
    {
    }

    public static void OpenLoadingScreen()
    {
    }

    public static void OpenBackAgainPopup()
    {
    }

    public static bool IsWelcomeBackOpen() => IsAnyPopupOpen && currentPopup is PopupBackAgain;
}
