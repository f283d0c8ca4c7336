namespace Brimvale;

/// <summary>One of the researches that belong to a special fighter: each has a single tier, is paid in crowns, and sold in the barracks.</summary>
public readonly struct MagusResearch(BoostResearchType type)
{
    private BoostResearchItemConfig Item { get; } = BoostResearchService.Get(type)!;

    private BoostResearchTierItem Tier => Item.Tiers[0];

    private int Clicks => BoostResearchService.GetBoostResearchProgress(Item.ItemID, Tier.TierIndex, Tier.IsEpic).PlayerResearchProgress?.Value ?? 0;

    public bool IsComplete => Clicks >= Tier.AmountClicks;

    /// <summary>What the bought clicks add, as a part of a whole.</summary>
    public float Done => Math.Min((float)Clicks / Tier.AmountClicks, 1) * Total;

    /// <summary>What the next click adds.</summary>
    public float Step => Tier.EffectBonusPerClick / 100;

    /// <summary>What all clicks add.</summary>
    public float Total => Tier.TotalEffectBonus / 100;

    /// <summary>Of the next click.</summary>
    public Price Price => BoostResearchService.GetNewPrice(Tier, Clicks);

    public bool CanBuy => !IsComplete && CurrenciesService.CanPurchase(Price);

    public bool Buy()
    {
        if (!CanBuy || !CurrenciesService.Purchase(Price)) return false;
        BoostResearchService.BuyProgress(Item, Tier, Tier.IsEpic);
        return true;
    }
}
