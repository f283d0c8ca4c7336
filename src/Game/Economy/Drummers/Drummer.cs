using SkiaSharp;

namespace Brimvale;

/// <summary>What both drummers do: they come when they are bought, rest, call for a tap, and drum. Each follows his record.</summary>
public abstract class Drummer : Component, IPointerTarget
{
    private static readonly SKRect body = new(-52, -185, 56, 14);

    private readonly ButtonCooldownBooster _booster = new();
    private readonly SceneObject _notes = Rising.Notes(new(-50, -150), new(-30, -110));
    private readonly SceneObject _moreNotes = Rising.Notes(new(56, -60), new(20, -90));
    private readonly SceneObject _figure;
    private readonly BoostFace _button;
    private readonly int _id;
    private TrommlerState _shown;

    protected Drummer(int id, string skin)
    {
        _id = id;
        Figure = new Figure("drummer", skin);
        _figure = new SceneObject("Figure", Figure) { Active = false };
        _button = new BoostFace("Booster", "icons/music", _booster) { Position = new(0, -246), Scale = new(0.8f), Active = false };
        _booster.OnBoosterClick += BeTapped;
    }

    /// <summary>Missing until he is bought.</summary>
    public TrommlerPlayerData? Record { get; private set; }

    protected Figure Figure { get; }

    Vector2 IPointerTarget.Centre => new(0, -70);

    protected SceneObject Build(string name, Vector2 place) =>
        new(name, this, _figure, _notes, _moreNotes, _button) { Position = place, ChildSpace = Space.Canvas };

    public bool Contains(Vector2 point) => _figure.Active && body.Contains(point.X, point.Y);

    public void OnClick(Vector2 position)
    {
        if (!UI.pressUIElement) BeTapped();
    }

    /// <summary>He sets to work, rested or not.</summary>
    public void Work()
    {
        TrommlerDataService.OnTrommlerWorking(Record!);
        _figure.Resize(new Vector2(1.1f, 0.9f), 0.08f).Then(() => _figure.Resize(1, 0.2f).With(Ease.OutBack));
    }

    protected override void OnStarted()
    {
        // A kingdom that can't be loaded has nobody to drum for.
        if (!DataService.HasData) return;
        ShopPlayerDataService.OnAnyPurchased += Come;
        Record = TrommlerDataService.GetTrommlerById(_id);
        Come();
        // Whoever was at work when the game was closed is found there.
        if (Record?.TrommlerState == TrommlerState.active) Return();
    }

    protected override void OnDestroyed() => ShopPlayerDataService.OnAnyPurchased -= Come;

    /// <summary>The button counts only the time of the game.</summary>
    protected override void OnFocus(bool hasFocus)
    {
        if (hasFocus && Record != null) ShowTime(Record);
    }

    protected override void OnFrame()
    {
        if (Record == null) return;
        TrommlerDataService.Follow(Record);
        if (Record.TrommlerState == _shown) return;
        var hasWorked = _shown == TrommlerState.active;
        _shown = Record.TrommlerState;
        _figure.Active = _shown != TrommlerState.inactive;
        ShowTime(Record);
        if (_shown == TrommlerState.active) BeginWork();
        else if (hasWorked) EndWork();
    }

    protected abstract void BeginWork();

    protected abstract void EndWork();

    /// <summary>He is at work since before the game was opened.</summary>
    protected virtual void Return() { }

    protected void Drum(bool isDrumming)
    {
        Figure.Keep(isDrumming ? "drum" : "idle");
        _notes.Active = _moreNotes.Active = isDrumming;
    }

    private void Come()
    {
        if (!TrommlerDataService.IsTrommlerUnlocked(_id)) return;
        Record = TrommlerDataService.ActivateTrommler(_id);
        _figure.Scale = Vector2.Zero;
        _figure.Resize(1, 0.4f).With(Ease.OutBack);
    }

    private void BeTapped()
    {
        if (Record == null || !UI.IsGameFree) return;
        if (_shown == TrommlerState.wait) Work();
        else if (_shown == TrommlerState.cooldown) UI.OpenTrommlerPopup(this);
    }

    private void ShowTime(TrommlerPlayerData record)
    {
        switch (record.TrommlerState)
        {
            case TrommlerState.cooldown: _booster.Reload(TrommlerDataService.GetTrommlerRestTime(record)); break;
            case TrommlerState.active: _booster.Boost(TrommlerDataService.GetTrommlerWorkingTime(record)); break;
            case TrommlerState.wait: _booster.SetBoosterState(CountdownButton.BoosterState.available); break;
        }
    }
}
