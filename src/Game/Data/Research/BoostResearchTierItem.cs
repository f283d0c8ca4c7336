namespace Brimvale.DTO;

/// <summary>One tier of a research item, bought click by click; each click costs a little more.</summary>
public sealed class BoostResearchTierItem
{
    /// <summary>Epic research survives the move to another kingdom.</summary>
    public bool IsEpic { get; set; }
    public Price StartPrice { get; set; }
    /// <summary>Where the prices head for; the last click costs a little less.</summary>
    public double EndPrice { get; set; }
    public int AmountClicks { get; set; }
    /// <summary>Percent, when all clicks are bought.</summary>
    public float TotalEffectBonus { get; set; }
    public int TierIndex { get; set; }

    public float EffectBonusPerClick => TotalEffectBonus / AmountClicks;

    /// <summary>The price after so many clicks, in the currency of the start price; there is none above the last click's.</summary>
    public double GetPrice(int clicks)
    {
        var last = AmountClicks - 1;
        var click = clicks < 0 || clicks > last ? last : clicks;
        return StartPrice.Amount * Math.Pow(EndPrice / StartPrice.Amount, (double)click / AmountClicks);
    }
}
