/*
 * Two listeners turn the collectors' trips into gold per second. AbholerDebug times its collector
 * from the run to the unloading and keeps the rate in CashPerSecondValue; AllCollectorDebug adds
 * these rates up when the manager reports an unloading. Both set themselves as Listener when
 * created and withdraw when destroyed, unless another has taken the place by then.
 */
using Brimvale.Utils;

namespace Brimvale.Developer;

/// <summary>What a collector brings a second.</summary>
public sealed class AbholerDebug(Collector collector) : Measure, ICollectorListener
{
    private DateTime _start = Now;

    public double CashPerSecondValue { get; private set; }

    protected override void OnCreated() => collector.Listener = this;

    protected override void OnDestroyed()
    {
        if (collector.Listener == this) collector.Listener = null;
    }

    void ICollectorListener.OnCollectorRun(int id) => _start = Now;

    void ICollectorListener.OnCollectorUnload(int id, double amount)
    {
        // Whole seconds and at least 1, so a trip of 0.3 s does not divide by 0: 600 gold after
        // 2.6 s count as 600 / 3, 200 a second.
        CashPerSecondValue = amount / Math.Max(1, Math.Round(SecondsSince(_start)));
        Write(Rate(CashPerSecondValue));
    }
}

/// <summary>What all collectors bring together.</summary>
public sealed class AllCollectorDebug(CollectorManager manager, IReadOnlyList<AbholerDebug> collectors) : Measure, ICollectorManagerListener
{
    private readonly CircularList<double> _unloadCircle = Latest(10);
    private DateTime _last = Now;

    protected override void OnCreated() => manager.Listener = this;

    protected override void OnDestroyed()
    {
        if (manager.Listener == this) manager.Listener = null;
    }

    void ICollectorManagerListener.OnCreditsUnload()
    {
        _unloadCircle.Add(SecondsSince(_last));
        _last = Now;
        var sum = collectors.Sum(collector => collector.CashPerSecondValue);
        Write($"{collectors.Count} collectors {Rate(sum)}, each {Rate(sum / Math.Max(1, collectors.Count))}", $"one comes every {Seconds(_unloadCircle.Average())}");
    }
}
