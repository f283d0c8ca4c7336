namespace Brimvale;

public sealed partial class Parcel
{
    public List<Worker> workerList { get; } = [];

    /// <summary>After the field's popup has closed: those whom the new levels pay for join in, and all begin together.</summary>
    public void AddNewWorker()
    {
        if (workerList.Count >= data.workerCount) return;
        foreach (var worker in workerList) worker.SetToStartPoint();
        CreateWorkers(areNew: true);
        if (data.hasManager) workerList.ForEach(worker => worker.Restart());
    }

    public void HideWorker() => ShowPeople(false);

    public void ShowWorker() => ShowPeople(true);

    private void CreateWorkers(bool areNew)
    {
        while (workerList.Count < data.workerCount)
        {
            var worker = workerHolder.Add(Worker.Build(this, workerList.Count));
            workerList.Add(worker.Get<Worker>()!);
            if (areNew) FadeInItem(worker, 0);
        }
    }

    private void ShowPeople(bool areShown)
    {
        workerHolder.Active = areShown;
        manager?.Active = areShown;
    }
}
