/*
 * Listens to a field and writes two lines: what its workers bring, and how well the collector
 * keeps up with it. Worker events renew the first, collections the second, and both are kept as
 * text so that either event can write the pair. The previous measure links the fields into a
 * chain, along which the sum of their rates is passed on.
 */
using Brimvale.Utils;

namespace Brimvale.Developer;

/// <summary>What a field really earns, measured at the workers' and collectors' trips.</summary>
public sealed class ParcelDebug(Parcel field, ParcelDebug? previous) : Measure, IParcelListener
{
    private readonly Dictionary<int, DateTime> _workersStartTime = [];
    private readonly CircularList<double> _collectedVolume = Latest(10);
    private readonly CircularList<double> _avgCollectTime = Latest(20);
    private DateTime _lastWorkerStart = Now;
    private DateTime _lastTimeCollector = Now;
    private double _workerCashPerSecond;
    private double _cashPerSecondAdditive;
    private string _work = "";
    private string _collected = "";

    protected override void OnCreated() => field.Listener = this;

    protected override void OnDestroyed()
    {
        if (field.Listener == this) field.Listener = null;
    }

    void IParcelListener.OnWorkerStart(int index) => _lastWorkerStart = _workersStartTime[index] = Now;

    void IParcelListener.OnAddCredits(double amount, int index)
    {
        // Taken before both start times are renewed below. A worker whose start was not seen, as
        // one already under way when the overlay was opened, is timed from the field's last start.
        var (trip, between) = (SecondsSince(_workersStartTime.GetValueOrDefault(index, _lastWorkerStart)), SecondsSince(_lastWorkerStart));
        _cashPerSecondAdditive = _workerCashPerSecond + (previous?._cashPerSecondAdditive ?? 0);
        _lastWorkerStart = _workersStartTime[index] = Now;
        // One worker's trip stands for them all: 60 gold in 3 s with 4 workers make 80 a second.
        _workerCashPerSecond = amount / trip * field.workerList.Count;
        _work = $"worker {Rate(amount / trip)} in {Seconds(trip)}, every {Seconds(between)}<br>field {Rate(_workerCashPerSecond)}, down to here {Rate(_cashPerSecondAdditive)}";
        Write(_work, _collected);
    }

    void IParcelListener.OnCreditsCollected()
    {
        // Read before the new value is added, for it decides between rising and falling; an
        // unchanged average counts as falling.
        var before = _collectedVolume.Average();
        _collectedVolume.Add(field.data.credit);
        _avgCollectTime.Add(SecondsSince(_lastTimeCollector));
        _lastTimeCollector = Now;
        var (rest, every) = (_collectedVolume.Average(), _avgCollectTime.Average());
        // Trips needed times the average gap: 300 left, 100 a trip and 8 s between trips make 24
        // s. Without a manager the capacity counts as 1.
        var left = field.data.credit / (CollectorManager.instance?.CapacityOneCollector ?? 1) * every;
        _collected = $"left {ToolCollection.GetNumberString(rest)} {(rest > before ? "rising" : "falling")}, empty in {Seconds(left)}, collected every {Seconds(every)}";
        Write(_work, _collected);
    }
}
