using Brimvale.Controls.Views;
using Brimvale.Entities;
using Halcyforge;

namespace Brimvale.Controller;

public sealed class BattlefieldFightStateController : APIController<IBattlefieldFightState>, IBattlefieldFightStateService
{
    private static readonly TimeSpan soon = TimeSpan.FromSeconds(30);

    private BattlefieldFightStateView _view = null!;
    private BattleFieldState _state;
    private bool _isBossFight;
    private bool _hasShownBattlePanel;

    public bool IsUnlocked => Battle.IsUnlocked;

    public bool HasDefeatedOrks => Config.AmountOrks <= Battle.DefeatedOrks;

    public bool HasDefeatedBoss => HasDefeatedOrks && Boss is { HasUnlocked: true, RestHP: <= 0 };

    public float OrkSpeed
    {
        get
        {
            var speed = (float)(_state.FinalDPS / _state.SingleOrkHP);
            // Before the first frame there is nothing to divide, and the result is no number.
            return speed > 1 ? MathF.Min(speed, GameDataService.GameConfig.BossCollection.MaxOrksSpeed) : 1;
        }
    }

    private BattlefieldFightConfig Config => Owner.BattlefieldQuery.GetCurrentConfig();

    private static BattleData Battle => GameDataService.CurrentWorld!.Battlefield;

    private static BossPlayerData Boss => GameDataService.PlayerData.BossPlayerData;

    private static double BossSeconds => ((TimeSpan)GameDataService.GameConfig.BattlefieldConfigCollection.BossFightDuration).TotalSeconds;

    public void LaunchBattle()
    {
        if (!IsUnlocked)
        {
            Owner.OnBattlefieldInactive();
        }
        else if (!HasDefeatedOrks)
        {
            Owner.OrkProviderQuery.BootOrks(Config.AmountOrks - Battle.DefeatedOrks, Config.SingleOrkHP);
            StartFight(isBossFight: false);
        }
        else if (HasDefeatedBoss)
        {
            Owner.BattleFieldEventsService.TriggerBattleFinish();
        }
        else
        {
            Owner.BossQuery.BootFight();
            _isBossFight = true;
            if (_hasShownBattlePanel)
            {
                StartFight(isBossFight: true);
                return;
            }
            _hasShownBattlePanel = true;
            Owner.ShowBattlePanel();
        }
    }

    private void StartFight(bool isBossFight)
    {
        _isBossFight = isBossFight;
        Owner.BattleFieldEventsService.TriggerBattleStart(isBossFight);
        _state.IsFightRuning = true;
        _view.OnFightStart();
    }

    public void StopBattle()
    {
        _state.IsFightRuning = false;
        _hasShownBattlePanel = false;
        _view.OnFightEnd();
    }

    public void ProcessFight() => Owner.BattleFieldEventsService.TriggerBattleTick(GetCurrentState());

    public void SetNextBattleState()
    {
        Battle.DefeatedOrks = 0;
        Boss.HasUnlocked = false;
        Boss.RestHP = Config.BossTotalHP;
        Boss.RestTime = BossSeconds;
    }

    public void ProcessWeaponHit(int tapsPerSecond)
    {
        var damage = KnightService.GetTapDamage();
        _state.WeaponDPS = damage * tapsPerSecond;
        for (var row = 0; row < BattlefieldView.Rows; row++)
            (_isBossFight ? Owner.BossQuery.OrkProviderQuery : Owner.OrkProviderQuery).Damage(new(0, row), damage, playHit: true);
    }

    public void UnHitWeapon() => _state.WeaponDPS = 0;

    public void OnWizardAttack(float attackValue) => _state.WizardDPS = SpecialDamage(attackValue);

    public void OnDruidAttack(float attackValue) => _state.DruidDPS = SpecialDamage(attackValue);

    public void StopWizardAttack() => _state.WizardDPS = 0;

    public void StopDruidAttack() => _state.DruidDPS = 0;

    private double SpecialDamage(float attackValue) =>
        _state.KnightAndWeaponDPS * attackValue * BoostResearchService.GetEffectPower(BoostResearchType.SpecialFightersDPSIncrease, 1);

    public BattleFieldState GetCurrentState()
    {
        var config = Config;
        _state.DPS = KnightService.GetDPS() * KnightService.Strength;
        _state.Tick = Time.Delta;
        _state.IsBossFight = _isBossFight;
        if (_isBossFight)
        {
            _state.TotalAmount = 1;
            _state.RestAmount = _state.DefeatedAmount = 0;
            _state.TotalHP = config.BossTotalHP / BoostResearchService.GetEffectPower(BoostResearchType.BossHPReduction, 1);
            // The lab may weaken him while he waits.
            _state.RestTotalHP = Math.Min(Boss.RestHP, _state.TotalHP);
            _state.TotalBossTime = BossSeconds;
            _state.RestBossTime = Boss.RestTime;
            _state.OrkSpeed = 1;
        }
        else
        {
            _state.TotalAmount = config.AmountOrks;
            _state.DefeatedAmount = Battle.DefeatedOrks;
            _state.RestAmount = config.AmountOrks - Battle.DefeatedOrks;
            _state.TotalHP = config.OrksTotalHP;
            _state.RestTotalHP = Owner.OrkProviderQuery.GetRestHP();
            _state.OrkSpeed = OrkSpeed;
        }
        return _state;
    }

    public TimeSpan? GetBattleDuration()
    {
        var seconds = GetCurrentState().BattleDurationInSec;
        // Without damage the orks stand for ever.
        return seconds > soon.TotalSeconds && seconds < TimeSpan.MaxValue.TotalSeconds ? TimeSpan.FromSeconds(seconds) : null;
    }

    public override Task CreateView()
    {
        _view = new BattlefieldFightStateView();
        _view.Setup(this);
        Runtime.Current.Scenes.Add(new SceneObject("IBattlefieldFightState", _view));
        return Task.CompletedTask;
    }

    protected override Task OnEntityDestroy(IBattlefieldFightState entity)
    {
        _view.DestroyObject();
        return Task.CompletedTask;
    }
}
