namespace Brimvale.Developer;

/// <summary>What a part of the fully grown kingdom has cost, and how long a player earns for it. The fields are the table's columns.</summary>
public sealed class MaxOutCsvExport
{
    public const string FileName = "Export_MAX.csv";

    public double TotalCostCoins;
    public double TotalCostSuperCash;
    public double TotalCostCrowns;
    public string TotalTime = "";
    public string TotalTimeWithIdleCashMax = "";
    public string TotalTimeWithIdleCashMaxPrestige = "";
    public string Action = "";
    public double IdleCashMax;
    public double IdleCashMaxPrestigeMax;
    public double BossHP;
    public double BossHPPerSecond;
    public double TotalDPS;
    public double KnightDPS;
    public double SpecialFighterDPS;
    public double DPSNeeded;
    public string BossBeatable = "";
}
