namespace Brimvale.Bots;

/// <summary>Buys through the popups and screens, as a player does.</summary>
internal sealed class Buyer(Finger finger, Timeline timeline)
{
    private const int MostTaps = 12;

    private static double Gold => (double)DataService.data.bankBalance;

    /// <summary>Gold spent on levels, managers and research.</summary>
    public double ForEconomy { get; private set; }

    public double ForArmy { get; private set; }

    public bool Field(Parcel field) => ForTheEconomy(() =>
    {
        if (!finger.Tap(field.buttonLevelUp)) return;
        finger.Settle();
        BuyLevels<PopupParcel>("Confirm", () => field.GetLevelPrice(0));
    });

    public bool Collectors() => ForTheEconomy(() =>
    {
        var collectors = CollectorManager.instance!;
        if (!finger.Tap(collectors.buttonLevelUp)) return;
        finger.Settle();
        BuyLevels<PopupCollector>("LevelUp", () => collectors.GetNextAbholerPrice(0));
    });

    public bool Manager(Parcel field) => ForTheEconomy(() => Hire(field.manager));

    public bool CollectorsManager() => ForTheEconomy(() => Hire(CollectorManager.instance!));

    public bool Research(BoostResearchItemConfig item, BoostResearchTierItem tier) => ForTheEconomy(() =>
    {
        if (!finger.Tap(UI.instance!.boostResearchButton.Button)) return;
        finger.Settle();
        if (UI.Layer<BoostResearch>() is not { } laboratory) return;
        var title = ContentData.getLabelText(item.TitleKey);
        var row = laboratory.Tiers.Children[tier.TierIndex].All<BoostResearchItemPanel>()
            .FirstOrDefault(panel => panel.Object.Find("Texts/Title") is LabelBox label && label.Text == title);
        if (row != null && finger.Tap(row.BuyButton.Get<ButtonBase>())) finger.Settle();
        Leave();
    });

    public bool Knight(KnightData knight)
    {
        var before = Gold;
        var isHire = knight.state != KnightData.State.active;
        if (!OpenBarracks()) return false;
        var layer = UI.Layer<CasernLayer>()!;
        var button = layer.knightPanels[knight.id].buttonLevelUp;
        if (!isHire) Choose(layer, KnightTraining.CountAffordable(knight, 40));
        for (var taps = 0; taps < (isHire ? 1 : MostTaps) && Gold >= KnightService.GetKnightPrice(knight.id, 0); taps++)
            if (!finger.Tap(button)) break;
        finger.Settle();
        Learn(layer);
        Leave();
        ForArmy += Math.Max(0, before - Gold);
        return Bought(before);
    }

    /// <summary>Leaves the screen that covers the game.</summary>
    public void Leave()
    {
        if (UI.Layer<LayerBase>() is not { } layer) return;
        if (!finger.Tap(layer, "Close")) UI.ExitLayer();
        finger.Settle();
    }

    private bool OpenBarracks()
    {
        if (!finger.Tap(BattleField.instance!.buttonCasern)) return false;
        finger.Settle();
        return UI.Layer<CasernLayer>() != null;
    }

    /// <summary>Starts and takes the skills that wait.</summary>
    private void Learn(CasernLayer layer)
    {
        foreach (var panel in layer.knightPanels)
        {
            var index = panel.data.skills.FindIndex(skill => KnightSkills.CanStart(panel.data, skill)
                || (skill.state == KnightSkillData.State.available && skill.price <= Gold));
            if (index < 0 || !finger.Tap(panel, "Skill")) continue;
            finger.Settle();
            var isReady = panel.data.skills[index].state == KnightSkillData.State.available;
            if (finger.Tap(layer.skillPanel.Object.Find($"Skills/Skill{index}/{(isReady ? "Claim" : "Start")}")?.Get<ButtonBase>())) finger.Settle();
            finger.Tap(layer, "Close");
            finger.Settle();
        }
    }

    private void Hire(Component manager)
    {
        if (!finger.Tap(manager)) return;
        finger.Settle();
        if (UI.currentPopup is PopupManager popup) finger.Tap(popup, "Hire");
        finger.Settle();
    }

    private void BuyLevels<TPopup>(string button, Func<double> price) where TPopup : LevelPopup
    {
        if (UI.currentPopup is not TPopup popup) return;
        Choose(popup, (int)Math.Min(40, Gold / price()));
        for (var taps = 0; taps < MostTaps && Gold >= price() && finger.Tap(popup, button); taps++) { }
        Close(popup);
    }

    public void Close(Popup popup)
    {
        finger.Tap(popup, "Close");
        finger.Settle();
    }

    /// <summary>One level a touch, ten, or all that the gold pays.</summary>
    private void Choose(Component screen, int affordable)
    {
        if (Finger.Find(screen, "LevelUpFactor")?.Object is not Switch choice) return;
        var index = affordable > 30 ? 2 : affordable > 4 ? 1 : 0;
        if (choice.Index != index) finger.Tap(choice.Find($"Choices/{index}")?.Get<TouchArea>());
    }

    private bool ForTheEconomy(Action buy)
    {
        var before = Gold;
        buy();
        ForEconomy += Math.Max(0, before - Gold);
        return Bought(before);
    }

    private bool Bought(double before)
    {
        if (Gold >= before) return false;
        timeline.Purchase();
        return true;
    }
}
