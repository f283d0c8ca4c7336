namespace Brimvale;

/// <summary>What the player has of a research item in one tier and mode.</summary>
public readonly record struct BoostResearchResult(BoostResearchData? PlayerResearchProgress, BoostResearchItemConfig? GameConfigResearchItem)
{
    public bool IsValid => GameConfigResearchItem != null;

    /// <summary>No other research stands before this one.</summary>
    public bool IsUnlockConditionComplete =>
        GameConfigResearchItem!.ConditionCompleteRefId.IsEmpty() || BoostResearchService.IsFullyComplete(GameConfigResearchItem.ConditionCompleteRefId);

    public bool IsCorrectTier(BoostResearchTierItem tier) => PlayerResearchProgress?.TierIndex == tier.TierIndex;

    public bool IsCompleted(BoostResearchTierItem? tier) => PlayerResearchProgress?.Value >= tier?.AmountClicks;

    public bool IsCompletedTier(BoostResearchTierItem tier) => tier.TierIndex < PlayerResearchProgress?.TierIndex;
}
