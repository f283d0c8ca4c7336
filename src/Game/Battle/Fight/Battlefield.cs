using Brimvale.Entities;
using Halcyforge.Controls.Entities;

namespace Brimvale.Controls;

/// <summary>The battle of the kingdom: calls the fighters and leads from the wave to the boss to the next field.</summary>
public sealed partial class Battlefield : BattleEntity, IBattlefield, IBattlefieldFightState, IBattleFieldIdleFight, IEngineFocusHelper
{
    /// <summary>One boss in so many is a special one.</summary>
    private const int BossesPerGuest = 14;

    private IOrkProviderQuery? _orks;
    private IBossQuery? _boss;

    public override IReadOnlyList<Guid> Layers { get; } = [BrimvaleConstants.Queries.World, BrimvaleConstants.Queries.Battlefield];

    public bool IsFighting { get; private set; }

    public IOrkProviderQuery OrkProviderQuery => _orks ??= Find<IOrkProviderQuery, IOrkProvider>()!;

    public IBossQuery BossQuery => _boss ??= Find<IBossQuery, IBoss>()!;

    public IBattleFieldEventsService BattleFieldEventsService => Events;

    public IBattlefieldFightStateService BattlefieldFightStateService => Service<IBattlefieldFightStateService>();

    private static BattleData Battle => GameDataService.CurrentWorld!.Battlefield;

    public override async Task Boot(IReadOnlyList<object> arguments)
    {
        await base.Boot(arguments);
        await SetupServices<IEngineFocusHelperService>();
        await SetupServices<IBattlefieldService>();
        var fight = await SetupServices<IBattlefieldFightStateService>();
        var idleFight = await SetupServices<IBattleFieldIdleFightService>();
        var pool = Service<IQueryableService>().FindPool();
        foreach (var knight in GameDataService.GameConfig.KnightsCollection.GetKnights()) await pool.CreateKnight(knight);
        await pool.CreateOrks();
        await pool.CreateBoss();
        Current = this;
        if (fight.IsUnlocked) idleFight.ApplyIdleFightDamage();
        fight.LaunchBattle();
    }

    public override Task Destroy()
    {
        if (Current == this) Current = null;
        return base.Destroy();
    }

    public override void OnBattleStart(bool isBossFight)
    {
        IsFighting = true;
        Battle.battleState = BattleData.BattleState.fight;
        if (isBossFight)
        {
            SoundFX.PlaySound("BattleHorn");
            SoundFX.SetBattleMusic(true);
        }
        ShowFight();
        _onBattlefieldFightStart.Raise();
    }

    public override void OnBattleFinish()
    {
        EndFight();
        var fight = BattlefieldFightStateService;
        if (fight.HasDefeatedBoss)
        {
            Events.TriggerBattleWon();
        }
        else if (fight.HasDefeatedOrks)
        {
            GameDataService.PlayerData.BossPlayerData.BossType = Chance.Random.Next(BossesPerGuest) == 0 ? 1 : 0;
            fight.StopBattle();
            fight.LaunchBattle();
        }
        _onBattlefieldFightEnd.Raise();
    }

    public override void OnBattleLost()
    {
        EndFight();
        Battle.totalLossesBoss++;
        SoundFX.PlaySound("LoseBattle");
        ShowDefeat();
        BattlefieldFightStateService.StopBattle();
        BattlefieldFightStateService.LaunchBattle();
    }

    public override void OnBattleWon()
    {
        EndFight();
        BattlefieldFightStateService.StopBattle();
        BattlefieldFightStateService.SetNextBattleState();
        ShowVictory();
    }

    public override void OnBattleUnlocked()
    {
        if (Battle.IsUnlocked) return;
        Battle.battleState = BattleData.BattleState.fight;
        Battle.IsUnlocked = true;
        BattlefieldFightStateService.SetNextBattleState();
        BattlefieldFightStateService.LaunchBattle();
    }

    public override void OnBattleTick(BattleFieldState state) => UI.instance.Live()?.battleProgressBar.UpdateBattleStatus(state);

    private void EndFight()
    {
        if (IsFighting) SoundFX.SetBattleMusic(false);
        IsFighting = false;
    }

    void IEngineFocusHelper.OnFocus()
    {
    }

    void IEngineFocusHelper.OnPauseOrQuit()
    {
        // The boss isn't fought without the player.
        var fight = BattlefieldFightStateService;
        if (!fight.HasDefeatedOrks && fight.GetBattleDuration() is { } rest) PushNotificationsService.CreateOrksDefeatedPush(rest);
        var skill = KnightService.GetNextUnlockableTimespan();
        if (skill > TimeSpan.Zero) PushNotificationsService.CreateSkillPush(skill);
    }
}
