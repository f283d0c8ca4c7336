namespace Brimvale.DTO;

/// <summary>What the king's quests ask for and bring.</summary>
public sealed class QuestConfig
{
    /// <summary>Of the kingdom's income, in a quest's chest.</summary>
    public double SecondsOfIncome { get; set; }
    /// <summary>Of a helper.</summary>
    public int Uses { get; set; }
    /// <summary>So many more each time.</summary>
    public int Thieves { get; set; }
    /// <summary>Twice as many each time, up to the most.</summary>
    public int Diamonds { get; set; }
    public int MostDiamonds { get; set; }
    /// <summary>Gold: so many times what the collectors carry.</summary>
    public int CollectorsBags { get; set; }
}
