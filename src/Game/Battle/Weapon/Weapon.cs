namespace Brimvale;

/// <summary>The player's own weapon: it strikes where the finger taps, and flies back to its place when the finger rests.</summary>
public sealed partial class Weapon : Component, IPointerTarget
{
    private const double RestAfter = 0.4;
    private const double Burst = 0.5;

    private readonly List<double> _taps = [];
    private Vector2 _home;
    private WeaponData.State? _saved;
    private bool _isSingleHit;
    private double _lastTap;
    private int _strikes;

    public static Weapon? instance
    {
        get => Session.Current.Weapon;
        private set => Session.Current.Weapon = value;
    }

    /// <summary>Missing until the weapon is loaded.</summary>
    public static WeaponData? data
    {
        get => Session.Current.WeaponData;
        private set => Session.Current.WeaponData = value;
    }

    /// <summary>The place to which it flies back.</summary>
    public Vector2 DefaultPosition { get; private set; }

    /// <summary>Set around each tap that the game makes for the player.</summary>
    public bool DoNotCountAsTap { get; set; }

    /// <summary>Taps of the last half second.</summary>
    public int tapsPerSecond { get; private set; }

    /// <summary>It has been tapped and hasn't flown back yet.</summary>
    public bool activated { get; private set; }

    private static bool IsGameFree => UI.instance.Live() is { state: UI.State.game };

    private static BattleData Battle => DataService.data.Battlefield;

    public void Init()
    {
        data = WeaponFile.Read();
        _home = DefaultPosition = Object.Position;
        if (!GameDataService.IsTutorialDone && DataService.data.ParcelDataCollection.ParcelDatas is [{ levelCount: <= 25 }, ..])
            data.state = WeaponData.State.inactive;
        SetState(data.state);
        Controls.Battlefield.OnBattlefieldFightEnd -= HideHand;
        Controls.Battlefield.OnBattlefieldFightEnd += HideHand;
        if (data.state == WeaponData.State.pause) ShowHand();
    }

    public void SetState(WeaponData.State newState)
    {
        Active = newState is not (WeaponData.State.inactive or WeaponData.State.freeze);
        hand.Active = false;
        switch (newState)
        {
            case WeaponData.State.startFight:
                Figure.Play("idle");
                ShowHand();
                if (!activated) break;
                activated = false;
                UI.SetPressedUIElement(false);
                FlyBack();
                break;
            case WeaponData.State.pause:
                Figure.Play("idle");
                FlyBack();
                break;
            case WeaponData.State.freeze:
                Object.Position = DefaultPosition;
                UI.SetPressedUIElement(false);
                break;
        }
        if (data == null) return;
        data.state = newState;
        // Between taps it comes and goes; only its rest is worth a write.
        if (newState == WeaponData.State.active || newState == _saved) return;
        _saved = newState;
        WeaponFile.Write(data);
    }

    public void Show()
    {
        SetHandToDefaultPosition();
        if (Active) ShowHand();
    }

    public void Hide() => Active = false;

    /// <summary>Back to its place at once, when another screen opens or closes.</summary>
    public void SetHandToDefaultPosition()
    {
        if (data is null or { state: WeaponData.State.inactive }) return;
        Motion.Cancel(Object);
        Object.Position = DefaultPosition;
        Figure.Play("idle");
        Active = true;
    }

    /// <summary>Flies to a place and stays there between the player's taps; without one, back to its own.</summary>
    public void Stay(Vector2? place)
    {
        DefaultPosition = place ?? _home;
        if (!activated && data is not (null or { state: WeaponData.State.inactive or WeaponData.State.freeze })) SetState(WeaponData.State.pause);
    }

    public bool Contains(Vector2 point) => Vector2.Distance(point, middle) < Reach;

    Vector2 IPointerTarget.Centre => middle;

    void IPointerTarget.OnPointerDown(Vector2 position) => OnWeaponClickDown();

    void IPointerTarget.OnPointerUp(Vector2 position) => OnWeaponClickUp();

    public void OnWeaponClickDown()
    {
        if (!IsGameFree || UI.IsAnyPopupOpen || data is null or { state: WeaponData.State.freeze }) return;
        if (UI.pressUIElement && data.state == WeaponData.State.pause) UI.SetPressedUIElement(false);
        if (UI.pressUIElement && data.state != WeaponData.State.active)
        {
            SetState(WeaponData.State.pause);
            return;
        }
        _isSingleHit = true;
        Battle.activated = true;
        if (data.state is WeaponData.State.startFight or WeaponData.State.pause)
        {
            // A helper strikes from the place that it has.
            if (!DoNotCountAsTap) Motion.Cancel(Object);
            SetState(WeaponData.State.active);
        }
        if (data.state == WeaponData.State.active) Strike();
    }

    public void OnWeaponClickUp()
    {
        if (!IsGameFree || data is null or { state: WeaponData.State.freeze }) return;
        if (UI.pressUIElement && data.state != WeaponData.State.active) SetState(WeaponData.State.pause);
        else if (data.state == WeaponData.State.active && !DoNotCountAsTap) _taps.Add(Time.Now);
    }

    protected override void OnCreated() => instance = this;

    /// <summary>Another screen covers the battle, or another window the game: nobody taps any more.</summary>
    protected override void OnDisabled() => EndTaps();

    protected override void OnPlayed(bool isPlayed) => EndTaps();

    protected override void OnDestroyed()
    {
        Controls.Battlefield.OnBattlefieldFightEnd -= HideHand;
        if (instance == this) (instance, data) = (null, null);
    }

    protected override void OnFrame()
    {
        if (data is not { state: WeaponData.State.active } || !IsGameFree) return;
        tapsPerSecond = CountTaps();
        Swing();
        if (tapsPerSecond > 0)
        {
            activated = true;
            FollowFinger();
        }
        if (!activated) return;
        // While the player hammers, the view must not move along.
        if (tapsPerSecond > 1) UI.SetPressedUIElement(true);
        if (Time.Now - _lastTap < RestAfter) return;
        SetState(WeaponData.State.pause);
        EndTaps();
    }

    private void EndTaps()
    {
        _taps.Clear();
        tapsPerSecond = 0;
        Controls.Battlefield.UnhitWithWeapon();
        if (!activated) return;
        activated = false;
        UI.SetPressedUIElement(false);
    }

    private int CountTaps()
    {
        while (_taps.Count > 0 && Time.Now - Burst >= _taps[0]) _taps.RemoveAt(0);
        return _taps.Count;
    }
}

public sealed partial class Session
{
    internal Weapon? Weapon;
    internal WeaponData? WeaponData;
}
