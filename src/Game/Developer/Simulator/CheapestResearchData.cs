/*
 * Picks the next research click by its price and carries what is needed to make it. The simulator
 * calls Find with a filter of its own, weighs the price against its other offers, takes the gold
 * itself and only then calls Buy. Both methods work on the progress of the open session, so a
 * result is good only until the next click.
 */
namespace Brimvale.DTO;

/// <summary>The research click that costs least, if there is one.</summary>
public readonly record struct CheapestResearchData(
    CurrencyType CurrencyType, double Price, BoostResearchData? PlayerData, BoostResearchTierItem TierData, BoostResearchItemConfig Config, bool IsEpicMode, bool IsValid)
{
    /// <summary>
    /// The price is the highest there is, so that a real one beats it. TierData and Config are null
    /// here, so IsValid must be asked before Buy.
    /// </summary>
    public static CheapestResearchData None => new(CurrencyType.Gold, double.MaxValue, null, null!, null!, false, false);

    /// <summary>Adds the click. Who calls it has it paid.</summary>
    public BoostResearchResult Buy()
    {
        var progress = GameDataService.PlayerData.BoostResearchDataCollection;
        var data = progress.GetByDefinition(Config.ItemID, TierData.TierIndex, IsEpicMode) ?? progress.Create(Config.ItemID, TierData.TierIndex, IsEpicMode);
        // Never above the tier's clicks: of 5, a value of 4 becomes 5, and 5 stays 5.
        data.Value = Math.Clamp(data.Value + 1, 0, TierData.AmountClicks);
        BoostResearchService.OnPurchaseCompleted(Config);
        return new(data, Config);
    }

    /// <summary>Searches tier by tier; of equal prices the first counts.</summary>
    /// <param name="isWanted">Asked for each tier and item that isn't complete, with its price.</param>
    public static CheapestResearchData Find(bool isEpicMode, Func<BoostResearchTierConfig, BoostResearchResult, Price, bool> isWanted)
    {
        var best = None;
        var catalogue = BoostResearchService.GetAllResearch();
        foreach (var tier in catalogue.ResearchTiers)
        {
            foreach (var item in catalogue.ResearchConfigs)
            {
                if (item.Tiers.Find(part => part.TierIndex == tier.TierIndex && part.IsEpic == isEpicMode) is not { } part) continue;
                var result = BoostResearchService.GetBoostResearchProgress(item.ItemID, tier.TierIndex, isEpicMode);
                if (result.IsCompleted(part)) continue;
                // The price depends on the clicks already made, which are 0 where the player's
                // progress belongs to another tier.
                var clicks = result.IsCompletedTier(part) ? part.AmountClicks : result.IsCorrectTier(part) ? result.PlayerResearchProgress!.Value : 0;
                var price = BoostResearchService.GetNewPrice(part, clicks);
                if (best.Price != 0 && best.Price <= price.Amount || !isWanted(tier, result, price)) continue;
                best = new(price.Type, price.Amount, result.PlayerResearchProgress, part, item, isEpicMode, true);
            }
        }
        return best;
    }
}
