namespace Brimvale;

/// <summary>Leads the collectors that carry the gold to the bank.</summary>
public sealed partial class CollectorManager : Component
{
    [field: ThreadStatic]
    public static CollectorManager? instance { get; private set; }

    protected override void OnCreated() => instance = this;

    public double CapacityTotal => throw new NotImplementedException();

    public double WalkTimeAllFieldsBackAndForth => throw new NotImplementedException();

    public double WalkTimeAllFieldsBackAndForth_NoManagerBoost => throw new NotImplementedException();

    public void Init() => throw new NotImplementedException();

    public void StartManager() => throw new NotImplementedException();

    public void UpdateCollectorList(bool add) => throw new NotImplementedException();

    public void SetBooster() => throw new NotImplementedException();

    public double GetNextAbholerPrice(int levelsAhead) => throw new NotImplementedException();
}
