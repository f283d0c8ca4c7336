namespace Brimvale;

/// <summary>
/// Walks down the road from field to field, takes their gold up to his share, and brings it to the treasury. Without the
/// collectors' manager each trip needs a tap.
/// </summary>
public sealed partial class Collector : Component, IPointerTarget
{
    /// <summary>The way that counts as one field's on the way up, in units.</summary>
    private const float AbstandFeld = 8.75f;

    /// <summary>Each sets off so much after the one before.</summary>
    private const float StartStep = 0.5f;

    /// <summary>The part of his share with which he turns back: sums are never quite exact.</summary>
    private const double Full = 1 - 1e-9;

    /// <summary>While no field is open he looks again after so long.</summary>
    private const float Patience = 1;

    private bool _isResting;
    private int _nextField;
    private double _duration;
    private double _done;
    private Vector2 _from;
    private Vector2 _to;
    private Parcel? _field;

    public enum CollectorState
    {
        waiting,
        moveDown,
        load,
        moveUp,
    }

    public required CollectorManager collectorManager { get; init; }

    /// <summary>Place among the collectors, from 0.</summary>
    public required int id { get; init; }

    public ICollectorListener? Listener { get; set; }

    public CollectorState collectorState { get; private set; }

    /// <summary>Gold that he carries.</summary>
    public double credit { get; private set; }

    /// <summary>Gold that he paid in last.</summary>
    public double finalCredit { get; private set; }

    private static bool HasManager => DataService.data.hasCollectorManager;

    protected override void OnCreated()
    {
        ShowCard();
        if (HasManager) SetOff();
    }

    /// <summary>The manager is hired or the world is loaded: all set off one after the other.</summary>
    public void SetOff()
    {
        if (collectorState == CollectorState.waiting) Rest(id * StartStep);
    }

    /// <summary>A boost began or ended: the rest of the leg goes at the new speed.</summary>
    public void AdjustWalkingSpeed()
    {
        if (_isResting || collectorState is not (CollectorState.moveDown or CollectorState.moveUp)) return;
        _duration = LegTime(collectorState);
    }

    protected override void OnFrame()
    {
        if (collectorState == CollectorState.waiting) return;
        var left = (double)Time.Delta;
        // What a frame takes too long belongs to the next leg: trips don't grow by their frames.
        while (collectorState != CollectorState.waiting && left >= _duration * (1 - _done))
        {
            left -= _duration * (1 - _done);
            _done = 1;
            Next();
        }
        if (_duration > 0) _done += left / _duration;
        ShowPlace();
    }

    private void Next()
    {
        ShowPlace();
        switch (collectorState)
        {
            case CollectorState.moveDown when _isResting: MoveDown(); break;
            case CollectorState.moveDown: Arrive(); break;
            case CollectorState.load: Leave(); break;
            case CollectorState.moveUp: UnloadMoney(); break;
        }
    }

    private void Begin(CollectorState state, double seconds)
    {
        collectorState = state;
        _isResting = false;
        _done = 0;
        _duration = seconds;
    }

    /// <summary>Waits at the treasury before the next trip.</summary>
    private void Rest(double seconds)
    {
        Begin(CollectorState.moveDown, seconds);
        _isResting = true;
        _nextField = 0;
        _from = _to = Position;
        ShowResting(seconds);
    }

    private void StartTrip()
    {
        Listener?.OnCollectorRun(id);
        var isUnloading = HasManager && finalCredit > 0;
        finalCredit = 0;
        Rest(isUnloading ? collectorManager.AbladeZeitSchatzkammer : 0);
        if (DataService.data.turorialState == WorldData.TurorialState.collector) Tutorial.SetNextState();
    }

    private void MoveDown()
    {
        _field = NextField();
        if (_field == null)
        {
            if (_isResting) Rest(Patience);
            else MoveUp();
            return;
        }
        _nextField = _field.data.id + 1;
        (_from, _to) = (Position, collectorManager.StationOf(_field, id));
        Begin(CollectorState.moveDown, LegTime(CollectorState.moveDown));
        ShowWalking();
    }

    /// <summary>Another kind of field may have been placed here meanwhile. Until that is open he passes by.</summary>
    private void Arrive()
    {
        _field = ParcelService.GetParcel(_field!.data.id);
        if (_field is { isAvailable: true }) LoadMoney(_field);
        else MoveDown();
    }

    private void MoveUp()
    {
        (_from, _to) = (Position, collectorManager.TopOf(id));
        Begin(CollectorState.moveUp, LegTime(CollectorState.moveUp));
        ShowWalking();
    }

    /// <summary>Every leg down takes the same time; the way up counts by its length.</summary>
    private double LegTime(CollectorState direction)
    {
        var field = collectorManager.WalkTimeSingleField;
        return direction == CollectorState.moveUp ? field * Vector2.Distance(_from, _to) / AbstandFeld : field;
    }

    /// <summary>Sites and fields that aren't open yet are passed by.</summary>
    private Parcel? NextField()
    {
        Parcel? next = null;
        foreach (var field in World.instance.parcelList)
        {
            if (field.data.id < _nextField || !field.isAvailable || field.data.parcelState != ParcelData.ParcelState.active) continue;
            if (next == null || field.data.id < next.data.id) next = field;
        }
        return next;
    }

    private void Leave()
    {
        _field.Live()?.OnCollectorLeft(id);
        if (credit >= collectorManager.CapacityOneCollector * Full) MoveUp();
        else MoveDown();
    }
}
