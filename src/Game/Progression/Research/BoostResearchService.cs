namespace Brimvale;

/// <summary>What the player's research is worth to whoever asks for it.</summary>
public static class BoostResearchService
{
    private static BoostResearchCollectionConfig Catalogue => GameDataService.GameConfig.BoostResearchCollectionConfig;

    /// <summary>
    /// The default plus the researched part of the bonus. The default is 1 where the power is a factor, 0 where it is added.
    /// </summary>
    public static float GetEffectPower(BoostResearchType type, float defaultValue)
    {
        var power = defaultValue;
        if (Catalogue.Get(type) is not { } item)
            return power;
        foreach (var progress in GameDataService.PlayerData.BoostResearchDataCollection.BoostResearchDatas)
        {
            if (progress.BoostResearchDefId == item.ItemID && item.FindTier(progress.TierIndex) is { } tier)
                power += tier.TotalEffectBonus * Math.Clamp((float)progress.Value / tier.AmountClicks, 0, 1) / 100;
        }
        return power;
    }

    /// <summary>The whole bonus, all researched.</summary>
    public static float GetMaxEffectPower(BoostResearchType type) =>
        Catalogue.Get(type)?.Tiers.Sum(tier => tier.TotalEffectBonus / 100) ?? 0;
}
