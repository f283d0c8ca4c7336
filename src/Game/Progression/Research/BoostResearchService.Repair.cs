namespace Brimvale;

/// <summary>Mends what older games left in a save.</summary>
public static partial class BoostResearchService
{
    /// <summary>At each start of a kingdom.</summary>
    public static void Init()
    {
        InvalidateCache();
        // The fighters' research has one tier, the first.
        foreach (var data in Progress.BoostResearchDatas)
            if (Catalogue.Get(data.BoostResearchDefId) is { } item && IsFighterUnlock(item.ResearchType))
                data.TierIndex = 0;
    }

    /// <summary>Who has more collectors than research gives, gets the research.</summary>
    public static void PatchCollectorCount()
    {
        if (Catalogue.Get(BoostResearchType.CollectorAmountIncrease) is not { } item) return;
        var missing = DataService.data.collectorCount - 1 - GetCollectorCount();
        foreach (var tier in item.Tiers)
        {
            if (missing <= 0) return;
            if (Progress.GetByDefinition(item.ItemID, tier.TierIndex, tier.IsEpic) != null) continue;
            Progress.Create(item.ItemID, tier.TierIndex, tier.IsEpic).Value = 1;
            missing--;
        }
    }

    private static bool IsFighterUnlock(BoostResearchType type) => type
        is BoostResearchType.WizardUnlock or BoostResearchType.DruidUnlock or BoostResearchType.DragonUnlock or BoostResearchType.ShamaneUnlock
        or BoostResearchType.GiantUnlock or BoostResearchType.MusketeerUnlock or BoostResearchType.CanonUnlock or BoostResearchType.DragonLUnlock;
}
