namespace Brimvale;

/// <summary>The box at the road: workers fill it, collectors empty it. The number over it runs after what is really in it.</summary>
public sealed partial class Parcel
{
    private const float CountSeconds = 0.66f;

    private readonly HashSet<int> _collectors = [];
    private float _countSeconds = CountSeconds;
    private float _counted = CountSeconds;

    public int CollectorOnParcelCount => _collectors.Count;

    /// <summary>The number runs from here to <see cref="TargetCredit"/>.</summary>
    public double LastCredit { get; private set; }

    public double TargetCredit { get; private set; }

    /// <summary>What the number shows.</summary>
    public double ShownCredit => LastCredit + (TargetCredit - LastCredit) * Math.Clamp(_counted / _countSeconds, 0, 1);

    /// <summary>A worker has come home with his share.</summary>
    public void AddCredit(int index)
    {
        var amount = WorkerErtrag;
        data.credit += amount;
        LastCredit += amount;
        TargetCredit += amount;
        if (CollectorOnParcelCount > 0) return;
        CountFor(CountSeconds);
        ShowFilling();
    }

    /// <summary>A collector takes everything, which takes him so many seconds.</summary>
    public void ClearBox(float seconds) => ReduceCredit(data.credit, seconds);

    /// <summary>A collector takes what he can carry, which takes him so many seconds.</summary>
    public void ReduceCredit(double amount, float seconds)
    {
        LastCredit = data.credit;
        data.credit = TargetCredit = Math.Max(0, data.credit - amount);
        if (seconds > _countSeconds) CountFor(seconds);
        ShowEmptying();
    }

    public void OnCollectorEnter(int id) => _collectors.Add(id);

    public void OnCollectorLeft(int id)
    {
        if (!_collectors.Remove(id) || _collectors.Count > 0) return;
        LastCredit = TargetCredit = data.credit;
        ShowRest();
    }

    private void CountFor(float seconds) => (_countSeconds, _counted) = (seconds, 0);
}
