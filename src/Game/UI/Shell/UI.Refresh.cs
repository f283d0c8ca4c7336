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

    public static void CheckIsSomethingNewPurchasable()
    {
    }

    public static void UpdateAchievements(bool isInit, bool callInstant)
    {
    }

    public static void UpdateBoosterAffectedPopup()
    {
    }

    public static void SetCurrentKing(King king)
    {
    }

    public static void ShowBlurImage(bool isBlue)
    {
    }

    public static void HideBlurImage()
    {
    }

    /// <summary>Every registered item shows itself anew, after any change of money or progress.</summary>
    public static void UpdateActivatableItems(bool saveDataOnly)
    {
        Items.Refresh();
        if (!saveDataOnly) QuestService.UpdateValues(true);
        CheckIsSomethingNewPurchasable();
    }

    public static void AddActivatableItem(ActivatableItem item) => Items.Add(item);

    private static ItemList Items => Runtime.Current.Services.Get<ItemList>();

    private sealed class ItemList
    {
        private readonly List<ActivatableItem> _items = [];

        public void Add(ActivatableItem item)
        {
            if (!_items.Contains(item)) _items.Add(item);
        }

        // Refreshing one item may create others, and may refresh all again.
        public void Refresh()
        {
            for (var i = 0; i < _items.Count; i++)
                if (!_items[i].IsDestroyed) _items[i].UpdateValues();
        }
    }
}
