using Brimvale.Entities;

namespace Brimvale.Controls;

/// <summary>A knight of the army: joins his record to his figure on the battlefield.</summary>
public sealed class Knight : BattleEntity, IKnight, IKnightEvents
{
    private IOrkProviderQuery? _orks;
    private IBossQuery? _boss;
    private KnightConfig? _config;
    private KnightData? _data;
    private bool _isBossFight;
    private bool _hasMetEnemy;
    private bool _isBattleOver;

    public KnightConfig KnightConfig => _config!;

    public KnightData KnightData => _data ??= GameDataService.CurrentWorld!.Battlefield.knights!.Find(knight => knight.id == KnightConfig.ID)
        ?? throw new InvalidOperationException($"The roster has no knight {KnightConfig.ID}.");

    public GridCell GridPosition => new((int)KnightConfig.GridPosition.X, (int)KnightConfig.GridPosition.Y);

    public bool IsFighting => KnightData.state == KnightData.State.active;

    private IOrkProviderQuery? Enemies => _isBossFight
        ? (_boss ??= Find<IBossQuery, IBoss>())?.OrkProviderQuery
        : _orks ??= Find<IOrkProviderQuery, IOrkProvider>();

    /// <summary>Takes his line of the catalogue.</summary>
    public override async Task Boot(IReadOnlyList<object> arguments)
    {
        if (arguments is not [KnightConfig config])
        {
            Log.Error("Knight could not be build, init insufficient");
            return;
        }
        _config = config;
        await base.Boot(arguments);
        await SetupServices<IKnightEventsService>();
        await SetupServices<IKnightStateService>();
    }

    public void OnLevelUp(int amount)
    {
        var knight = KnightData;
        var isHired = knight.levelCount == 2 && amount > 0;
        knight.state = KnightData.State.active;
        knight.attack = FormulaService.GetKnightDPS(knight, amount);
        knight.currentPrice = FormulaService.GetKnightPrice(knight, amount);
        knight.levelCount += amount;
        if (isHired) Service<IKnightEventsService>().TriggerKnightUnlocked(knight.id);
        Service<IKnightEventsService>().TriggerKnightLevelUp(knight.id);
    }

    public void OnKnightUnlocked(int id)
    {
        if (id != KnightData.id) return;
        Service<IKnightStateService>().UnlockKnight();
        Events.TriggerBattlefieldUnlocked();
        if (BattlefieldQuery.IsFighting()) Service<IKnightStateService>().StartFighting();
    }

    /// <summary>His blow falls on the foremost enemy of his row.</summary>
    public void OnHit(double damage) => Enemies?.ShowBlow(_isBossFight ? 0 : GridPosition.y, damage);

    public override void OnBattleStart(bool isBossFight)
    {
        _isBossFight = isBossFight;
        _hasMetEnemy = _isBattleOver = false;
        Service<IKnightStateService>().StopFighting();
    }

    /// <summary>Once an enemy has come near he fights until the battle ends.</summary>
    public override void OnBattleTick(BattleFieldState state)
    {
        if (_isBattleOver) return;
        _hasMetEnemy = _hasMetEnemy || Enemies?.HasOrkAt(_isBossFight ? default : GridPosition) == true;
        if (_hasMetEnemy) Service<IKnightStateService>().StartFighting();
        else Service<IKnightStateService>().StopFighting();
    }

    public override void OnBattleFinish()
    {
        _hasMetEnemy = false;
        if (!_isBattleOver) Service<IKnightStateService>().StopFighting();
    }

    public override void OnBattleLost()
    {
        _hasMetEnemy = false;
        _isBattleOver = true;
        Service<IKnightStateService>().StopFighting();
    }

    public override void OnBattleWon()
    {
        _hasMetEnemy = false;
        _isBattleOver = true;
        Service<IKnightStateService>().Win();
    }
}
