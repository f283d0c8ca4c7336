namespace Brimvale.Bots;

/// <summary>Buys through the popups and screens, as a player does. Each purchase tells whether anything was bought.</summary>
internal sealed class Buyer(Finger finger, Timeline timeline)
{
    private const int MostTaps = 12;

    private double _spent;

    private static double Gold => (double)DataService.data.bankBalance;

    /// <summary>Gold spent on levels, managers and research.</summary>
    public double ForEconomy { get; private set; }

    public double ForArmy { get; private set; }

    public bool Field(Parcel field) => ForTheEconomy(() =>
    {
        if (Open<PopupParcel>(field.buttonLevelUp) is { } popup) BuyLevels(popup, "Confirm", () => field.GetLevelPrice(0));
    });

    public bool Collectors() => ForTheEconomy(() =>
    {
        var collectors = CollectorManager.instance!;
        if (Open<PopupCollector>(collectors.buttonLevelUp) is { } popup) BuyLevels(popup, "LevelUp", () => collectors.GetNextAbholerPrice(0));
    });

    public bool Manager(Parcel field) => ForTheEconomy(() => Hire(field.manager));

    public bool CollectorsManager() => ForTheEconomy(() => Hire(CollectorManager.instance!));

    public bool Research(BoostResearchItemConfig item, BoostResearchTierItem tier, double price) => ForTheEconomy(() =>
    {
        if (!finger.Tap(UI.instance!.boostResearchButton.Button)) return;
        finger.Settle();
        if (UI.Layer<BoostResearch>() is not { } laboratory) return;
        var title = ContentData.getLabelText(item.TitleKey);
        var row = laboratory.Tiers.Children[tier.TierIndex].All<BoostResearchItemPanel>()
            .FirstOrDefault(panel => panel.Object.Find("Texts/Title") is LabelBox label && label.Text == title);
        Pay(row?.BuyButton.Get<ButtonBase>(), price);
        finger.Settle();
        Leave();
    });

    public bool Knight(KnightData knight)
    {
        _spent = 0;
        if (!finger.Tap(BattleField.instance!.buttonCasern)) return false;
        finger.Settle();
        if (UI.Layer<CasernLayer>() is not { } layer) return false;
        var button = layer.knightPanels[knight.id].buttonLevelUp;
        if (knight.state != KnightData.State.active)
        {
            Pay(button, KnightService.GetKnightPrice(knight.id, 0));
        }
        else
        {
            Choose(layer, KnightTraining.CountAffordable(knight, 40));
            for (var taps = 0; taps < MostTaps && Pay(button, KnightService.GetKnightPrice(knight.id, 0)); taps++) { }
        }
        finger.Settle();
        Learn(layer);
        Leave();
        ForArmy += _spent;
        return IsBought();
    }

    /// <summary>Goes to the barracks when a knight can learn something.</summary>
    public bool Lessons()
    {
        if (DataService.data.Battlefield.knights?.Exists(knight => NextLesson(knight) >= 0) != true || !finger.Tap(BattleField.instance!.buttonCasern)) return false;
        finger.Settle();
        if (UI.Layer<CasernLayer>() is { } layer) Learn(layer);
        Leave();
        return true;
    }

    /// <summary>Leaves the screen that covers the game.</summary>
    public void Leave()
    {
        if (UI.Layer<LayerBase>() is not { } layer) return;
        if (!finger.Tap(layer, "Close")) UI.ExitLayer();
        finger.Settle();
    }

    public void Close(Popup popup)
    {
        finger.Tap(popup, "Close");
        finger.Settle();
    }

    private static int NextLesson(KnightData knight) =>
        knight.skills.FindIndex(skill => KnightSkills.CanStart(knight, skill) || (skill.state == KnightSkillData.State.available && skill.price <= Gold));

    /// <summary>Starts and takes the skills that wait.</summary>
    private void Learn(CasernLayer layer)
    {
        foreach (var panel in layer.knightPanels)
        {
            var index = NextLesson(panel.data);
            if (index < 0 || !finger.Tap(panel, "Skill")) continue;
            finger.Settle();
            var button = panel.data.skills[index].state == KnightSkillData.State.available ? "Claim" : "Start";
            finger.Tap(layer.skillPanel.Object.Find($"Skills/Skill{index}/{button}")?.Get<ButtonBase>());
            finger.Settle();
            finger.Tap(layer, "Close");
            finger.Settle();
        }
    }

    private void Hire(Component manager)
    {
        if (Open<PopupManager>(manager) is { } popup) Pay(Finger.Find(popup, "Hire"), DataService.data.managerPrice);
        finger.Settle();
    }

    private TPopup? Open<TPopup>(Component button) where TPopup : Popup
    {
        if (!finger.Tap(button)) return null;
        finger.Settle();
        return UI.IsAnyPopupOpen ? UI.currentPopup as TPopup : null;
    }

    private void BuyLevels(LevelPopup popup, string button, Func<double> price)
    {
        Choose(popup, (int)Math.Min(40, Gold / price()));
        for (var taps = 0; taps < MostTaps && Pay(Finger.Find(popup, button), price()); taps++) { }
        Close(popup);
    }

    /// <summary>One level a touch, ten, or all that the gold pays.</summary>
    private void Choose(Component screen, int affordable)
    {
        if (Finger.Find(screen, "LevelUpFactor")?.Object is not Switch choice) return;
        var index = affordable > 30 ? 2 : affordable > 4 ? 1 : 0;
        if (choice.Index != index) finger.Tap(choice.Find($"Choices/{index}")?.Get<TouchArea>());
    }

    /// <summary>Taps a button that costs so much or, with several levels a touch, more.</summary>
    private bool Pay(Component? button, double price)
    {
        var before = Gold;
        if (price > before || !finger.Tap(button)) return false;
        _spent += Math.Max(price, before - Gold);
        return true;
    }

    private bool ForTheEconomy(Action buy)
    {
        _spent = 0;
        buy();
        ForEconomy += _spent;
        return IsBought();
    }

    private bool IsBought()
    {
        if (_spent == 0) return false;
        timeline.Purchase();
        return true;
    }
}
