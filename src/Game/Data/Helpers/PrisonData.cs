/*
 * Pairs the prison's authored limits, speed and worth with the player's count of thieves in it.
 */
namespace Brimvale.DTO;

public sealed class PrisonConfig
{
    public int MaxAmountThiefs { get; set; }
    public int MaxAmcountSC { get; set; }
    public float BaseSpeed { get; set; }
    /// <summary>Diamonds that each prisoner is worth.</summary>
    public float OneSCPerThief { get; set; }
}

public sealed class ThiefData
{
    public int ThiefsInPrison { get; set; }
}
