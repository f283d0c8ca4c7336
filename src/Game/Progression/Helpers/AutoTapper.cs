namespace Brimvale;

using Phase = CountdownButton.BoosterState;

/// <summary>A helping hand that takes the player's weapon and strikes for him, wave after wave. Bosses are his own affair.</summary>
public sealed class AutoTapper : Component
{
    private const float FlySeconds = 0.5f;
    private const float ButtonSize = 1.3f;

    /// <summary>Where the weapon strikes for it, before the orks, and where the hand stands beside it.</summary>
    private static readonly Vector2 front = new(0.5f, 2.2f);
    private static readonly Vector2 besideWeapon = new(0.9f, 0.5f);

    private readonly ButtonCooldownBooster _booster = new();
    private readonly Figure _figure = new("helping-hand");
    private readonly SceneObject _hand;
    private readonly BoostFace _button;
    private readonly Vector2 _place;
    private Phase _shown;
    private bool _isBought;
    private double _nextTap;

    private AutoTapper(Vector2 place)
    {
        _place = place;
        _button = new BoostFace("Booster", "characters/helping-hand", _booster) { Scale = new(ButtonSize), Active = false };
        _hand = new SceneObject("Hand", _figure) { Position = place, Active = false };
        _booster.OnBoosterClick += BeTapped;
    }

    public static AutoTapper? Current
    {
        get => Session.Current.AutoTapper;
        private set => Session.Current.AutoTapper = value;
    }

    /// <summary>It holds the weapon.</summary>
    public bool IsTapping { get; private set; }

    /// <summary>Orks, and no boss.</summary>
    private static bool IsWaveFighting => Controls.Battlefield.Current is { IsFighting: true, BattlefieldFightStateService.HasDefeatedOrks: false };

    private static Phase CurrentPhase =>
        AutoTapperDataService.GetRestRunTime() > 0 ? Phase.boost
        : AutoTapperDataService.GetRestCoolTime() > 0 ? Phase.reload
        : Phase.available;

    public static SceneObject Build(Vector2 place)
    {
        var tapper = new AutoTapper(place);
        return new SceneObject("AutoTapper", tapper, new SceneObject("Place", tapper._button) { Position = place, ChildSpace = Space.Canvas }, tapper._hand);
    }

    /// <summary>Begins to strike, rested or not.</summary>
    public void Work()
    {
        AutoTapperDataService.OnAutoTapperStart();
        ShowPhase();
    }

    protected override void OnCreated() => Current = this;

    protected override void OnStarted()
    {
        ShopPlayerDataService.OnAnyPurchased += Come;
        Come();
    }

    protected override void OnDestroyed()
    {
        ShopPlayerDataService.OnAnyPurchased -= Come;
        if (Current == this) Current = null;
    }

    /// <summary>The button counts only the time of the game.</summary>
    protected override void OnFocus(bool hasFocus)
    {
        if (!hasFocus || !_isBought) return;
        FollowBattle();
        ShowPhase();
    }

    protected override void OnFrame()
    {
        if (!_isBought) return;
        AutoTapperDataService.Follow();
        FollowBattle();
        if (_shown != CurrentPhase || IsTapping != AutoTapperDataService.IsAutoTapperRunning()) ShowPhase();
        if (IsTapping && Time.Now >= _nextTap) Tap();
    }

    private static void FollowBattle()
    {
        if (IsWaveFighting) AutoTapperDataService.ContinueAutoTapper();
        else AutoTapperDataService.OnAutoTapperPause();
    }

    private void Come()
    {
        if (_isBought || !AutoTapperDataService.IsAutoTapperUnlocked()) return;
        _isBought = true;
        QuestService.UnlockCooldown(Quest.QuestType.Autotapper);
    }

    private void BeTapped()
    {
        if (!UI.IsGameFree) return;
        if (CurrentPhase == Phase.available) Work();
        else if (CurrentPhase == Phase.reload) UI.OpenAutoTapperPopup();
    }

    private void ShowPhase()
    {
        _shown = CurrentPhase;
        switch (_shown)
        {
            case Phase.boost: _booster.Boost(AutoTapperDataService.GetRestRunTime()); break;
            case Phase.reload: _booster.Reload(AutoTapperDataService.GetRestCoolTime()); break;
            default: _booster.SetBoosterState(Phase.available); break;
        }
        var isRunning = AutoTapperDataService.IsAutoTapperRunning();
        if (_shown == Phase.boost && !isRunning) _booster.Pause();
        if (IsTapping == isRunning) return;
        IsTapping = isRunning;
        if (isRunning) TakeWeapon();
        else GiveWeaponBack();
    }

    private void TakeWeapon()
    {
        Weapon.instance.Live()?.Stay(front);
        _nextTap = Time.Now + FlySeconds;
        _hand.Active = true;
        Motion.Cancel(_hand);
        _hand.Move(front + besideWeapon, FlySeconds).With(Ease.InOutSine)
            .Then(() =>
            {
                var tap = _figure.Play("tap");
                tap.Speed = tap.Length / AutoTapperDataService.GetTapsPerSecs();
            });
    }

    private void GiveWeaponBack()
    {
        Weapon.instance.Live()?.Stay(null);
        _figure.Play("idle");
        Motion.Cancel(_hand);
        _hand.Move(_place, FlySeconds).With(Ease.InOutSine).Then(() => _hand.Active = false);
    }

    private void Tap()
    {
        _nextTap = Math.Max(_nextTap + AutoTapperDataService.GetTapsPerSecs(), Time.Now);
        // The player's own finger comes first.
        if (Weapon.instance.Live() is not { activated: false } weapon || UI.pressUIElement) return;
        weapon.DoNotCountAsTap = true;
        weapon.OnWeaponClickDown();
        weapon.OnWeaponClickUp();
        weapon.DoNotCountAsTap = false;
    }
}

public sealed partial class Session
{
    internal AutoTapper? AutoTapper;
}
