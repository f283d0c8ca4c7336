namespace Brimvale;

/// <summary>One field of the kingdom.</summary>
public sealed partial class Parcel : ActivatableItem
{
    public ParcelData data { get; set; } = null!;

    public bool isAvailable { get; set; }

    public double GetYield(int levelsAhead) => throw new NotImplementedException();

    public double GetLevelPrice(int levelsAhead) => throw new NotImplementedException();

    public double GetNextParcelPrice(int levelsAhead) => throw new NotImplementedException();

    public double CashPerSecondTotal() => throw new NotImplementedException();

    public double CashPerSecondTotal_NoManagerBoost() => throw new NotImplementedException();

    public void LevelUp(int levels) => throw new NotImplementedException();

    public void Refresh() => throw new NotImplementedException();

    public void ActivateManager() => throw new NotImplementedException();

    public void OnTrommlerBoostEnabled() => throw new NotImplementedException();

    public void OnTrommlerBoostDisabled() => throw new NotImplementedException();

    public void OnManagerBoostActivated() => throw new NotImplementedException();

    public void ReduceCredit(double amount, float seconds) => throw new NotImplementedException();

    public void ClearBox(float seconds) => throw new NotImplementedException();

    public void SetBooster() => throw new NotImplementedException();
}
