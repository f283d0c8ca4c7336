namespace Brimvale;

/// <summary>The box at the road: workers fill it, collectors empty it. The number over it runs after what is really in it.</summary>
public sealed partial class Parcel
{
    private const float CountSeconds = 0.66f;
    private const float Tilt = -25;

    private readonly HashSet<int> _collectors = [];
    private readonly Figure _box = new("credit-box");
    private readonly CreditLabel _creditLabel = new() { Size = 38 };
    private float _countSeconds = CountSeconds;
    private float _counted = CountSeconds;

    public IParcelListener? Listener { get; set; }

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
        Listener?.OnAddCredits(amount, index);
        ShowCredit();
        PassTutorial(WorldData.TurorialState.waitForCollector);
        if (CollectorOnParcelCount > 0) return;
        CountFor(CountSeconds);
        _box.Play("fill");
        _box.Queue("full");
        Effects.Fly("icons/coin", workerList[index].PlaceOnField, BoxPlace, 3, size: 0.5f);
    }

    /// <summary>A collector takes everything, which takes him so many seconds.</summary>
    public void ClearBox(float seconds) => ReduceCredit(data.credit, seconds);

    /// <summary>A collector takes what he can carry, which takes him so many seconds.</summary>
    public void ReduceCredit(double amount, float seconds)
    {
        LastCredit = data.credit;
        data.credit = TargetCredit = Math.Max(0, data.credit - amount);
        Listener?.OnCreditsCollected();
        if (seconds > _countSeconds) CountFor(seconds);
        Lean(Tilt, 0.13f, 0.02f);
    }

    public void OnCollectorEnter(int id) => _collectors.Add(id);

    public void OnCollectorLeft(int id)
    {
        if (!_collectors.Remove(id) || _collectors.Count > 0) return;
        LastCredit = TargetCredit = data.credit;
        ShowCredit();
        ShowRest();
    }

    protected override void OnFrame()
    {
        if (_counted >= _countSeconds) return;
        _counted += Time.Delta;
        if (_counted >= _countSeconds) ShowCredit();
        else if (LastCredit != TargetCredit) _creditLabel.Count(ShownCredit);
    }

    private Vector2 BoxPlace => _box.Object.Position - new Vector2(0, 40);

    private void CountFor(float seconds) => (_countSeconds, _counted) = (seconds, 0);

    private void ShowCredit() => _creditLabel.Show(ShownCredit);

    private void ShowRest()
    {
        Lean(0, 0.167f, 0.4f);
        _box.Keep(data.credit > 0 ? "full" : "empty");
    }

    /// <summary>The box is tilted to pour out its gold, and its number leans with it.</summary>
    private void Lean(float degrees, float seconds, float delay)
    {
        foreach (var part in (ReadOnlySpan<SceneObject>)[_box.Object, _creditLabel.Object])
        {
            Motion.Cancel(part);
            part.Turn(degrees, seconds).With(degrees == 0 ? Ease.OutBounce : Ease.OutQuad).After(delay);
        }
    }
}
