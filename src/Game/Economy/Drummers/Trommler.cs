namespace Brimvale;

/// <summary>The right drummer walks down the narrow road to a field, and to his beat it yields more.</summary>
public sealed class Trommler : Drummer
{
    /// <summary>The longest way takes him no longer than this.</summary>
    private const float MostSeconds = 6;

    /// <summary>Below the lower edge of his field, in units.</summary>
    private const float Below = 0.6f;

    /// <summary>He is heard as far as this, in units.</summary>
    private const float Earshot = 11;

    private Vector2 _home;
    private Vector2 _goal;
    private float _speed;

    private Trommler() : base(TrommlerDataService.Right, "drummer") { }

    /// <summary>On his way down, drumming, on his way back up, or waiting at home.</summary>
    public TrommlerState trommlerState { get; private set; } = TrommlerState.wait;

    private bool IsHeard => trommlerState == TrommlerState.load && CameraDrag.instance.Live() is { } view && MathF.Abs(view.Y - Position.Y) < Earshot;

    private Parcel? Field => ParcelService.GetParcel(Record!.ParcelId);

    public static SceneObject Build(Vector2 place) => new Trommler().Build("Trommler", place);

    protected override void OnStarted()
    {
        _home = Position;
        base.OnStarted();
    }

    protected override void OnFrame()
    {
        base.OnFrame();
        if (trommlerState is TrommlerState.moveDown or TrommlerState.moveUp) Walk();
        // Another kind of field may have taken the place of the one that he drums for.
        else if (trommlerState == TrommlerState.load) Boost(Record!.BoostFactor);
        SoundFX.Approach(IsHeard ? 1 : 0, "TrommlerDrum");
    }

    protected override void BeginWork()
    {
        if (trommlerState != TrommlerState.load) SetOff(TrommlerState.moveDown, Station);
    }

    protected override void EndWork()
    {
        Boost(1);
        Drum(false);
        SetOff(TrommlerState.moveUp, _home);
    }

    protected override void Return()
    {
        Position = Station;
        Arrive();
    }

    private Vector2 Station => new(_home.X, (Field?.Object.WorldPosition.Y ?? _home.Y) - Below);

    private void SetOff(TrommlerState direction, Vector2 goal)
    {
        (trommlerState, _goal) = (direction, goal);
        var pace = (float)(CollectorManager.instance.Live()?.WalkSpeed ?? 1);
        _speed = MathF.Max(pace, Vector2.Distance(Position, goal) / MostSeconds);
        Figure.Skin = goal.Y > Position.Y ? "drummer-back" : "drummer";
        Figure.Play("walk");
    }

    private void Walk()
    {
        var (way, step) = (_goal - Position, _speed * Time.Delta);
        if (way.Length() > step)
        {
            Position += Vector2.Normalize(way) * step;
            return;
        }
        Position = _goal;
        Arrive();
    }

    private void Arrive()
    {
        Figure.Skin = "drummer";
        var isAtWork = Record!.TrommlerState == TrommlerState.active;
        trommlerState = isAtWork ? TrommlerState.load : TrommlerState.wait;
        Drum(isAtWork);
    }

    private void Boost(float factor)
    {
        if (Field is not { } field || field.data.CapacityBooster == factor) return;
        field.data.CapacityBooster = factor;
        if (factor > 1) field.OnTrommlerBoostEnabled();
        else field.OnTrommlerBoostDisabled();
        News.EconomyChanged();
    }
}
