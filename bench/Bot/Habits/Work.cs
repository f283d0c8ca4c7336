namespace Brimvale.Bots.Habits;

/// <summary>Whoever has no manager needs a tap for each trip, and a sleeping king pays for being woken.</summary>
internal sealed class Work(Hands hands) : IHabit
{
    private static PlayerWorldData Data => DataService.data;

    public bool Act()
    {
        var hasTapped = King.Current is { state: King.State.sleeping } king && Wake(king);
        foreach (var field in World.instance.parcelList.ToList())
        {
            if (field.data.hasManager || field.data.parcelState != ParcelData.ParcelState.active) continue;
            foreach (var worker in field.workerList)
                if (worker.workingState == Worker.WorkingState.waiting) hasTapped |= hands.Finger.Tap(worker);
        }
        if (Data.hasCollectorManager || World.instance.parcelList.TrueForAll(field => field.data.credit <= 0)) return hasTapped;
        foreach (var collector in CollectorManager.instance!.collectorList)
            if (collector.collectorState == Collector.CollectorState.waiting) hasTapped |= hands.Finger.Tap(collector);
        return hasTapped;
    }

    private bool Wake(King king)
    {
        hands.Timeline.Look();
        return hands.Finger.Tap(king);
    }
}
