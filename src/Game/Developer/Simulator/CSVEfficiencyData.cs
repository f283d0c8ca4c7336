namespace Brimvale.DTO;

/// <summary>A step of a simulated or played game in which something happened. The fields are the columns of the table, in this order.</summary>
public sealed class CSVEfficiencyData
{
    public const string FileName = "GameSimulationEfficiency.csv";

    public double IterationNumber;
    public string Second = "";
    public double Cash;
    public double SuperCash;
    public double Crowns;
    public double IdleCash;
    public double SimpleIdleCash;
    public double SimpleIdleCashMax;
    public int TotalSuperCashEarned;
    public int ParcelID;
    public int ParcelLevel;
    public int KnightID;
    public int KnightLevel;
    public int ResearchProgress;
    public int ResearchTier;
    public string ResearchName = "";
    public int AbholerLevel;
    public string Action = "";
    public string ActionTimeDelta = "";
    public string Summary_TotalNeededTime = "";
    public string Summary_LastCash = "";
    public string Summary_LargestWaitTime = "";
    public float Prestige;
    public double BattleHP;
    public int RestOrkAmount;
    public double TotalDPS;
    public double KnightsDPS;
    public double SpecialFighterDPS;
    public string BattleTime = "";
    public double OrksKnightDPSRatio;
    public double OrksFinalDPSRatio;

    public CSVEfficiencyData Clone() => (CSVEfficiencyData)MemberwiseClone();

    /// <summary>To whole milliseconds.</summary>
    /// <exception cref="OverflowException">Nobody would wait so long.</exception>
    public static string Time(double seconds) => TimeSpan.FromMilliseconds(Math.Round(seconds * 1000)).ToString("c");
}
