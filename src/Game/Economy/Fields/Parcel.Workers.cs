namespace Brimvale;

public sealed partial class Parcel
{
    private bool _isDrummed;

    public List<Worker> workerList { get; } = [];

    /// <summary>After the field's popup has closed: those whom the new levels pay for join in, and all begin together.</summary>
    public void AddNewWorker()
    {
        if (workerList.Count >= data.workerCount) return;
        foreach (var worker in workerList) worker.SetToStartPoint();
        CreateWorkers(areNew: true);
        foreach (var worker in workerList) worker.Restart();
    }

    /// <summary>In the tutorial they come when they are needed.</summary>
    public void ShowWorkers(bool areShown) => _workers.Active = areShown;

    /// <summary>A drummer plays at this field.</summary>
    public void OnTrommlerBoostEnabled() => SetDrummed(true);

    public void OnTrommlerBoostDisabled() => SetDrummed(false);

    private void SetDrummed(bool isDrummed)
    {
        _isDrummed = isDrummed;
        foreach (var worker in workerList) worker.BoostedEffect.Active = isDrummed;
    }

    private void CreateWorkers(bool areNew)
    {
        while (workerList.Count < data.workerCount)
        {
            var worker = new Worker { parentParcel = this, id = workerList.Count };
            workerList.Add(worker);
            _workers.Add(worker.Build());
            worker.BoostedEffect.Active = _isDrummed;
            if (areNew) FadeInItem(worker.Object, 0);
        }
    }
}
