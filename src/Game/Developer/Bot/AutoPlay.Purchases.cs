namespace Brimvale.Developer;

public sealed partial class AutoPlay
{
    /// <summary>Chests and notices lie over the game until somebody looks into them.</summary>
    private static void OpenWhatWaits()
    {
        if (!UI.IsAnyPopupOpen || UI.currentPopup.Live() is not { } popup) return;
        if (popup is PopupChest { IsOpen: false } chest) chest.OpenChest();
        popup.Exit();
    }

    /// <summary>Without managers nobody works while the bot looks elsewhere.</summary>
    private static void HireForFree()
    {
        var world = Brimvale.World.instance;
        world.collectorManager.StartManager();
        foreach (var field in world.parcelList.ToArray())
        {
            if (field.data.parcelState == ParcelData.ParcelState.construction) field.ConstructionSiteUI.CompleteConstruction();
            if (field.data.parcelState == ParcelData.ParcelState.available) field.OpenParcel();
            if (field.data.parcelState == ParcelData.ParcelState.active) field.ActivateManager();
        }
    }

    /// <summary>The next knight comes as soon as the gold reaches, whatever else may cost less.</summary>
    private static bool HireKnight(CSVEfficiencyData row) =>
        World.Battlefield.knights?.Find(knight => knight.type != KnightData.Type.finger && knight.state != KnightData.State.active) is { } next && BuyKnight(next, row);

    /// <summary>Of equal prices the first counts; what can't be paid is waited for.</summary>
    private bool BuyCheapest(CSVEfficiencyData row)
    {
        var worked = Brimvale.World.instance.parcelList.FindAll(field => field.data.parcelState == ParcelData.ParcelState.active);
        if (worked.Count == 0) return false;
        var field = worked.MinBy(item => item.GetLevelPrice(0))!;
        var collectors = Brimvale.World.instance.collectorManager;
        var offers = new List<(Price Price, Func<bool> Buy)>
        {
            (new(field.GetLevelPrice(0), CurrencyType.Gold), () => BuyField(field, row)),
            (new(collectors.GetNextAbholerPrice(0), CurrencyType.Gold), () => BuyCollector(collectors, row)),
            (new(ManagerService.GetNewManagerPrice(CurrencyType.Gold), CurrencyType.Gold), () => BuyManager(row)),
        };
        if (World.Battlefield.knights?.MinBy(item => KnightService.GetKnightPrice(item.id, 0)) is { } knight)
            offers.Add((new(KnightService.GetKnightPrice(knight.id, 0), CurrencyType.Gold), () => BuyKnight(knight, row)));
        if (!IgnoreResearch)
        {
            foreach (var currency in (ReadOnlySpan<CurrencyType>)[CurrencyType.Gold, CurrencyType.Diamonds, CurrencyType.Crowns])
            {
                var research = GetCheapestResearch(currency != CurrencyType.Gold, currency);
                var price = new Price(research.Price, currency);
                if (research.IsValid && (currency == CurrencyType.Gold || CurrenciesService.CanPurchase(price))) offers.Add((price, () => BuyResearch(research, price, row)));
            }
        }
        var best = offers.MinBy(offer => offer.Price.Amount);
        return CurrenciesService.CanPurchase(best.Price) && best.Buy();
    }

    private static CheapestResearchData GetCheapestResearch(bool isEpic, CurrencyType currency)
    {
        var clicks = BoostResearchService.GetAmountResearchDone(isEpic);
        return CheapestResearchData.Find(isEpic, (tier, result, price) => price.Type == currency && clicks >= (isEpic ? tier.MinUnlockAmountEpic : tier.MinUnlockAmount)
            && result.GameConfigResearchItem is { IsHidden: false } and not BoostResearchResourceConfig && result.IsUnlockConditionComplete);
    }

    private bool BuyField(Parcel field, CSVEfficiencyData row)
    {
        if (!DataService.Buy(field.GetLevelPrice(0))) return false;
        var milestone = field.data.nextBoosterLevel;
        field.LevelUp(1);
        field.AddNewWorker();
        if (field.data.nextBoosterLevel > milestone) RewardMilestone();
        (row.ParcelID, row.ParcelLevel, row.Action) = (field.data.id, field.data.levelCount, "Parcel Upgrade");
        return true;
    }

    private bool BuyCollector(CollectorManager collectors, CSVEfficiencyData row)
    {
        if (!DataService.Buy(collectors.GetNextAbholerPrice(0))) return false;
        var milestone = World.nextCollectorLevel;
        CollectorManager.LevelUp(1);
        if (World.nextCollectorLevel > milestone) RewardMilestone();
        (row.AbholerLevel, row.Action) = (World.collectorLevelCount - 2, "Abholer Upgrade");
        return true;
    }

    private void RewardMilestone()
    {
        DataService.AddSuperCash(MilestoneDiamonds);
        _totalSuperCash += MilestoneDiamonds;
    }

    private static bool BuyKnight(KnightData knight, CSVEfficiencyData row)
    {
        var isNew = knight.state != KnightData.State.active;
        if (!KnightTraining.Buy(knight, 1)) return false;
        foreach (var skill in knight.skills)
        {
            if (skill.state == KnightSkillData.State.available) KnightSkills.Claim(knight, skill);
            else if (KnightSkills.CanStart(knight, skill)) KnightSkills.Start(skill);
        }
        (row.KnightID, row.KnightLevel, row.Action) = (knight.id, knight.levelCount, isNew ? "Knight unlock" : "Knight Upgrade");
        return true;
    }

    private static bool BuyManager(CSVEfficiencyData row)
    {
        // The service takes the price itself.
        if (ManagerService.GenerateNewManager(new(ManagerService.GetNewManagerPrice(CurrencyType.Gold), CurrencyType.Gold), ignorePrice: false, null) == null) return false;
        row.Action = "Manager purchased";
        return true;
    }

    private static bool BuyResearch(CheapestResearchData research, Price price, CSVEfficiencyData row)
    {
        if (!CurrenciesService.Purchase(price)) return false;
        var bought = research.Buy();
        (row.ResearchProgress, row.ResearchTier) = (bought.PlayerResearchProgress!.Value, research.TierData.TierIndex);
        (row.ResearchName, row.Action) = ($"Research {(research.IsEpicMode ? "Epic" : "")}'{research.Config.TitleKey}' done", research.IsEpicMode ? "Research Epic" : "Research");
        News.EconomyChanged();
        return true;
    }

    /// <summary>Whoever can cheer cheers; whoever rests gives his place to a rested one.</summary>
    private static void CheckManager()
    {
        var pool = ManagerService.GetAllExecutableManager();
        foreach (var field in Brimvale.World.instance.parcelList.ToArray().Reverse())
        {
            if (field.data.parcelState != ParcelData.ParcelState.active || ParcelService.GetParcelSlot(field.data.id) is not { } slot) continue;
            var manager = ManagerService.PatchManager(slot);
            if (!ManagerService.IsManagerExecutable(manager.BoosterInstanceID))
            {
                if (!ManagerService.IsManagerInCooldown(manager.BoosterInstanceID) || pool.Find(card => !card.IsUsed) is not { } rested) continue;
                pool.Remove(rested);
                ManagerService.UseManager(rested, slot);
                ManagerService.TriggerRerenderManager(slot);
            }
            field.OnBoosterClick();
        }
        var lead = ManagerService.PatchManagerOfCollector();
        if (!ManagerService.IsManagerExecutable(lead.BoosterInstanceID))
        {
            if (!ManagerService.IsManagerInCooldown(lead.BoosterInstanceID) || pool.Find(card => !card.IsUsed) is not { } rested) return;
            ManagerService.UseManagerCollector(rested);
            ManagerService.TriggerRerenderManager(null);
        }
        Brimvale.World.instance.collectorManager.OnBoosterClick();
    }
}
