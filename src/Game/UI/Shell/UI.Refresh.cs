namespace Brimvale;

/// <summary>What other features ask of the main screen. Without one in the scene nothing is shown.</summary>
public sealed partial class UI
{
    public static void SetBankBalance(bool anim)
    {
    }

    public static void SetSuperCash()
    {
    }

    public static void SetIdleCash()
    {
    }

    public static void ShowBankbalanceHolder()
    {
    }

    public static void ShowIdleCashHolder()
    {
    }

    public static void ShowSuperCashHolder()
    {
    }

    public static void ShowBooster()
    {
    }

    public static void ShowShop()
    {
    }

    public static void ShowBattleProgressBar()
    {
    }

    public static void UnlockUIFull()
    {
    }

    public static void UpdateActivatableItems(bool saveDataOnly)
    {
    }

    public static void AddActivatableItem(ActivatableItem item)
    {
    }

    public static void CheckIsSomethingNewPurchasable()
    {
    }

    public static void UpdateAchievements(bool isInit, bool callInstant)
    {
    }

    public static void UpdateBoosterAffectedPopup()
    {
    }

    public static void SetPressedUIElement(bool press)
    {
    }

    public static void SetCurrentKing(King king)
    {
    }

    public static void SetupTrommler(ITrommlerCallbacks callbacks)
    {
    }

    public static void SetPopupJoker(Joker joker)
    {
    }

    public static void ShowBlurImage(bool isBlue)
    {
    }

    public static void HideBlurImage()
    {
    }

    public static void OnOutroPlayed()
    {
    }

    public static void FadeOffBlack()
    {
    }

    public static void FadeIn()
    {
    }

    public static void InitUI()
    {
    }

    public static void OnFocusOwn(bool focus)
    {
    }

    public static void SetState(State newState)
    {
    }

    public static void ExitLayer()
    {
    }

    public static void ShowPrincessDialog()
    {
    }

    public static void SetPopupState(PopupState newState, Popup? popup, bool isblueBlur)
    {
    }
}
