namespace Brimvale.DTO;

/// <summary>The formulas' numbers for one field; start values and productivity are derived.</summary>
public sealed class FeldStartInfo
{
    public int ID;
    public double PriceStartMultiplier;
    public double PriceIncrease;
    public double CapacityStartMultiplier;
    public double PriceStart;
    public double CapacityStart;
    public double WorkerLoadTime;
    public double WorkerWalkTime;
    public double Productivity;

    public FeldStartInfo Clone() => (FeldStartInfo)MemberwiseClone();
}

public sealed class FeldInfo
{
    public int ParcelID;
    public double ParcelPriceStart;
    public double ParcelCapacityStart;
}

/// <summary>The formulas' numbers for one knight; start values and damage increase are derived.</summary>
public sealed class KnightIncreaseInfo
{
    public int KnightId;
    public double PriceStartMultiplier;
    public double PriceIncrease;
    public double DPSStartMultiplier;
    public double DPSIncreaseMultiplier;
    public double PriceStart;
    public double DPSStart;
    public double DPSIncrease;

    public KnightIncreaseInfo Clone() => (KnightIncreaseInfo)MemberwiseClone();
}

public sealed class KnightStartInfo
{
    public int KnightId;
    public double PriceStart;
    public double DPSStart;
}
