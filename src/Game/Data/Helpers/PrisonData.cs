namespace Brimvale.DTO;

public class PrisonConfig
{
    public int MaxAmountThiefs { get; set; }
    public int MaxAmcountSC { get; set; }
    public float BaseSpeed { get; set; }
    /// <summary>Diamonds that each prisoner is worth.</summary>
    public float OneSCPerThief { get; set; }
}

public class ThiefData
{
    public int ThiefsInPrison { get; set; }
}
