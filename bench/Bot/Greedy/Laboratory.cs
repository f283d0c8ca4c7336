namespace Brimvale.Bots.Greedy;

/// <summary>What a click in the laboratory is worth to a player.</summary>
internal static class Laboratory
{
    /// <summary>Of what helps neither fields nor collectors nor knights.</summary>
    private const double Curiosity = 0.1;

    /// <summary>The click that pays back soonest.</summary>
    public static Wish? Best(Buyer buyer, double income)
    {
        Wish? best = null;
        foreach (var item in BoostResearchService.GetAllResearch().ResearchConfigs)
        {
            if (item.IsHidden) continue;
            foreach (var tier in item.Tiers)
            {
                if (tier.IsEpic || !BoostResearchService.CanPurchaseUpgrade(tier, false)) continue;
                var clicks = BoostResearchService.GetClicks(item, tier);
                if (clicks >= tier.AmountClicks || !BoostResearchService.GetBoostResearchProgress(item.ItemID, tier.TierIndex, false).IsUnlockConditionComplete) continue;
                var price = BoostResearchService.GetNewPrice(tier, clicks).Amount;
                var payback = price / (income * ShareOf(item, income) * Math.Clamp(tier.EffectBonusPerClick, 1, 10) / 100);
                if (best == null || payback < best.Value.Payback) best = new("research", price, payback, () => buyer.Research(item, tier, price));
            }
        }
        return best;
    }

    /// <summary>The part of the income that the research raises.</summary>
    private static double ShareOf(BoostResearchItemConfig item, double income) => item switch
    {
        BoostResearchParcelConfig { ParcelID: var id } => World.instance.parcelList.Find(field => field.data.id == id)?.CashPerSecondTotal_NoManagerBoost() / income ?? 0,
        { ResearchType: BoostResearchType.AllParcelCapacityIncrease or BoostResearchType.ArbeiterLaden or BoostResearchType.ArbeiterLaufen
            or BoostResearchType.AbholerCapacityIncrease or BoostResearchType.AbholerLaufen or BoostResearchType.ParcelLevelPriceDecrease
            or BoostResearchType.KnightDPSIncrease or BoostResearchType.KnightPriceDecrease or BoostResearchType.BossHPReduction } => 1,
        _ => Curiosity,
    };
}
