namespace Brimvale;

/// <summary>What other features ask of the main screen. Without one in the scene only the rules' part is done.</summary>
public sealed partial class UI
{
    /// <summary>Shows the kingdom as it stands. Only <see cref="News"/> calls this, at most once a frame.</summary>
    /// <param name="hasProgressed">More than money changed: what waits is marked anew, too.</param>
    public static void Refresh(bool hasProgressed)
    {
        if (instance.Live() is not { } ui) return;
        ui.ShowCash();
        Items.Refresh();
        CheckIsSomethingNewPurchasable();
        if (hasProgressed) UpdateAchievements();
    }

    private void ShowCash()
    {
        GoldCash.SetValue(CurrenciesService.Get(CurrencyType.Gold));
        DiamondsCash.SetValue(CurrenciesService.Get(CurrencyType.Diamonds));
        var income = DataService.data.idleCash;
        // In a new kingdom nothing earns yet.
        idleCashHolder.Alpha = income > 0 ? 1 : 0;
        idleCashHolder.Label.SetLabelAndAnimateOnlyWithChange(IncomeText(income));
    }

    public static string IncomeText(double income) =>
        (income < 1 ? ToolCollection.GetDecimalString(income, "F2") : ToolCollection.GetNumberString(income)) + "/s";

    /// <summary>Marks shop and laboratory while something there can be paid.</summary>
    public static void CheckIsSomethingNewPurchasable()
    {
        if (instance.Live() is not { } ui || !DataService.HasData) return;
        ui.shopButton.Alert.Active = ShopPlayerDataService.IsSomethingNewPurchasable(CurrencyType.Gold)
            || ShopPlayerDataService.IsSomethingNewPurchasable(CurrencyType.Diamonds)
            || NextTargetService.IsNextTargetNewPurchasable()
            || ShopPlayerDataService.NeedsDailyRewardNew();
        ui.boostResearchButton.Alert.Active = BoostResearchService.CanPurchaseAny(true, false);
    }

    /// <summary>Renews the marks of what waits: awards, the way to the next kingdom.</summary>
    public static void UpdateAchievements()
    {
        if (instance.Live() is not { } ui || !DataService.HasData) return;
        ui.achievementsButton.Alert.Active = AchievementService.HasClaimableTasks() || AchievementService.HasNewUnlocks();
        ui.mapButton.Alert.Active = PrestigeService.HasCompleteIdleCash() || PrestigeService.HasKeyForNextPrestige();
        ui.SetMapProgress();
        ui.leftUI.Boot();
        if (World.Exists) World.instance.PrisonControl.Live()?.Recheck(false);
    }

    public static void UpdateBoosterAffectedPopup()
    {
        if (currentPopup.Live() is LevelPopup popup) popup.UpdateLabel();
    }

    private static void OnBoostersUpdated()
    {
        if (instance.Live() is not { } ui) return;
        var power = BoosterService.GetRunningPower(BoosterType.GoldIncome);
        ui.idleCashHolder.Color = power > 0 ? Tone.Gold : Tone.White;
        ui.idleCashHolder.Find("Boost")!.Active = power > 0;
    }

    private void SetMapProgress()
    {
        var way = PrestigeService.GetKeyProgress();
        MapProgressBar.Active = way > 0.01;
        MapProgressBar.SetProgessFillAmount(100 * Ease.OutQuad((float)way));
    }

    public static void AddActivatableItem(ActivatableItem item) => Items.Add(item);

    private static ItemList Items => Runtime.Current.Services.Get<ItemList>();

    private sealed class ItemList
    {
        private readonly List<ActivatableItem> _items = [];
        private int _depth;

        public void Add(ActivatableItem item)
        {
            if (!_items.Contains(item)) _items.Add(item);
        }

        // Refreshing one item may create others, and may refresh all again: only the outermost forgets those that are gone.
        public void Refresh()
        {
            _depth++;
            try
            {
                for (var i = 0; i < _items.Count; i++)
                    if (!_items[i].IsDestroyed) _items[i].UpdateValues();
            }
            finally
            {
                if (--_depth == 0) _items.RemoveAll(static item => item.IsDestroyed);
            }
        }
    }
}
